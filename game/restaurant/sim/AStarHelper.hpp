#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Model {
class MapNode;
}

namespace Control {

/// Finds ways over a restaurant's grid. They prefer straight lines and go round furniture.
class AStarHelper {
 public:
  using Nodes = std::vector<std::shared_ptr<Model::MapNode>>;
  using Grid = std::vector<Nodes>;  // by row and column

  /// The places to cross after `origin`, the last of them `target`. Empty when they are the same, or when
  /// there is no way.
  static Nodes FindPath(const Grid& map, const std::shared_ptr<Model::MapNode>& origin,
                        const std::shared_ptr<Model::MapNode>& target);
  /// Through all the targets. One that can't be reached adds nothing, and the way goes on from there.
  static Nodes FindPath(const Grid& map, const std::shared_ptr<Model::MapNode>& _origin,
                        const Nodes& targetList);
  static bool CheckArriveTarget(Engine::Vec3 position, const Model::MapNode& target);

 private:
  using Neighbours = std::array<Model::MapNode*, 4>;
  /// The four places beside one; null beyond the edge.
  static Neighbours GetNeibourhood(const Grid& map, const Model::MapNode& item);
  /// The cost of a step; `_lastNode` is the place before it, null for the first step.
  static std::int32_t GetDistanceNodes(const Model::MapNode& _origin, const Model::MapNode& _target,
                                       const Model::MapNode* _lastNode);
  static std::int32_t GetDistanceH(const Model::MapNode& _origin, const Model::MapNode& _target);
  static Nodes GeneratePath(const Grid& map, const Model::MapNode& start, const Model::MapNode& target);
};

}  // namespace Control
