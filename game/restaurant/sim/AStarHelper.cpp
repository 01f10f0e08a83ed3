#include "game/restaurant/sim/AStarHelper.hpp"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/Heap.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

using Model::MapNode;

AStarHelper::Nodes AStarHelper::FindPath(const Grid& map, const std::shared_ptr<MapNode>& origin,
                                         const std::shared_ptr<MapNode>& target) {
  HOTFIX_RETURN(Nodes, map, origin, target);
  static std::uint32_t search = 0;
  static Model::Heap open;
  ++search;
  open.Clear();
  // The walker may still stand on a place of the grid that was here before.
  const auto& start = map.at(static_cast<std::size_t>(origin->x)).at(static_cast<std::size_t>(origin->y));
  start->parent.reset();
  start->g = 0;
  open.AddHeapItem(*start);
  while (!open.IsEmpty()) {
    const MapNode& current = open.GetMinHeapItem();
    const auto& shared = map[static_cast<std::size_t>(current.x)][static_cast<std::size_t>(current.y)];
    shared->closedBy = search;
    if (shared == target) return GeneratePath(map, *start, *target);
    const auto before = current.parent.lock();
    for (MapNode* next : GetNeibourhood(map, current)) {
      if (!next || next->closedBy == search || !next->canWalk) continue;
      const std::int32_t cost = current.g + GetDistanceNodes(current, *next, before.get());
      const bool isOpen = open.Contains(*next);
      if (isOpen && cost >= next->g) continue;
      next->g = cost;
      next->parent = shared;
      if (isOpen) continue;  // it keeps its place among the others
      next->h = GetDistanceH(*next, *target);
      open.AddHeapItem(*next);
    }
  }
  return {};
}

AStarHelper::Nodes AStarHelper::FindPath(const Grid& map, const std::shared_ptr<MapNode>& _origin,
                                         const Nodes& targetList) {
  HOTFIX_RETURN(Nodes, map, _origin, targetList);
  Nodes whole;
  auto from = _origin;
  for (const auto& target : targetList) {
    const auto leg = FindPath(map, from, target);
    whole.insert(whole.end(), leg.begin(), leg.end());
    from = target;
  }
  return whole;
}

bool AStarHelper::CheckArriveTarget(Engine::Vec3 position, const MapNode& target) {
  HOTFIX_RETURN(bool, position, target);
  constexpr float near = 0.05f;
  const auto there = target.gameObject->WorldPosition();
  return std::hypot(there.x - position.x, there.y - position.y) < near;
}

AStarHelper::Neighbours AStarHelper::GetNeibourhood(const Grid& map, const MapNode& item) {
  HOTFIX_RETURN(Neighbours, map, item);
  const auto at = [&](std::int32_t x, std::int32_t y) -> MapNode* {
    const auto row = static_cast<std::size_t>(x), column = static_cast<std::size_t>(y);
    return row < map.size() && column < map[row].size() ? map[row][column].get() : nullptr;
  };
  return {at(item.x - 1, item.y), at(item.x + 1, item.y), at(item.x, item.y - 1), at(item.x, item.y + 1)};
}

std::int32_t AStarHelper::GetDistanceNodes(const MapNode& _origin, const MapNode& _target,
                                           const MapNode* _lastNode) {
  HOTFIX_RETURN(std::int32_t, _origin, _target, _lastNode);
  constexpr std::int32_t straight = 10, turn = 14, throughFurniture = 40;
  if (_target.status == Model::MapStatus::FurnitureUsed) return throughFurniture;
  if (!_lastNode) return straight;
  const bool goesOn =
      _target.x - _origin.x == _origin.x - _lastNode->x && _target.y - _origin.y == _origin.y - _lastNode->y;
  return goesOn ? straight : turn;
}

std::int32_t AStarHelper::GetDistanceH(const MapNode& _origin, const MapNode& _target) {
  HOTFIX_RETURN(std::int32_t, _origin, _target);
  return (std::abs(_origin.x - _target.x) + std::abs(_origin.y - _target.y)) * 10;
}

AStarHelper::Nodes AStarHelper::GeneratePath(const Grid& map, const MapNode& start, const MapNode& target) {
  HOTFIX_RETURN(Nodes, map, start, target);
  Nodes path;
  auto node = map[static_cast<std::size_t>(target.x)][static_cast<std::size_t>(target.y)];
  for (; node && node.get() != &start; node = node->parent.lock()) path.push_back(node);
  std::ranges::reverse(path);
  return path;
}

}  // namespace Control
