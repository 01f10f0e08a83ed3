#pragma once
#include <cstdint>
#include <memory>

#include "engine/reflect/Property.hpp"
#include "engine/scene/Node.hpp"

#include "game/restaurant/sim/MapStatus.hpp"

namespace Model {

/// A place of a restaurant's grid. People stand on these places and walk from one to the next.
class MapNode {
 public:
  MapNode(std::int32_t _x, std::int32_t _y, Engine::Ref<Engine::Node> _gameObject, bool _canWalk);

  std::int32_t x;  // the row
  std::int32_t y;  // the column
  // These belong to the path search that came here last.
  std::int32_t g = 0;                    // the cost from its start
  std::int32_t h = 0;                    // the estimate to its target
  Engine::Ref<Engine::Node> gameObject;  // marks the place in the world
  bool canWalk;
  std::weak_ptr<MapNode> parent;  // the place before it on the path found
  MapStatus status = MapStatus::Empty;
  std::int32_t heapIndex = 0;
  std::uint32_t closedBy = 0;  // the number of the search that has done with it

  Engine::Property<std::int32_t> f() const;
  void SetStatus(MapStatus _status);
  /// Below 0 when this place is the more promising one for a search.
  std::int32_t CompareTo(const MapNode& other) const;
};

}  // namespace Model
