#include "game/restaurant/sim/MapNode.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

namespace Model {

MapNode::MapNode(std::int32_t _x, std::int32_t _y, Engine::Ref<Engine::Node> _gameObject, bool _canWalk)
    : x(_x), y(_y), gameObject(std::move(_gameObject)), canWalk(_canWalk) {
  HOTFIX(this, x, y, gameObject, canWalk);
}

std::int32_t MapNode::f() const {
  HOTFIX_RETURN(std::int32_t, this);
  return g + h;
}

void MapNode::SetStatus(MapStatus _status) {
  HOTFIX(this, _status);
  status = _status;
}

std::int32_t MapNode::CompareTo(const MapNode& other) const {
  HOTFIX_RETURN(std::int32_t, this, other);
  const auto order = [](std::int32_t a, std::int32_t b) { return a < b ? -1 : a > b ? 1 : 0; };
  const std::int32_t byCost = order(f(), other.f());
  return byCost != 0 ? byCost : order(h, other.h);
}

}  // namespace Model
