#pragma once
#include <cstdint>

#include "game/model/IdMap.hpp"

namespace Control {

/// Who works where. Posts: 0 promoter, 2 cook, 3 waiter, 4 shop owner.
class ManageHelper {
 public:
  /// The post of every partner at work; 99 for those in a building.
  static Model::IdMap<std::int32_t> GetCardWorkMap();
  /// Whether a post of a restaurant has a free place, and somebody is idle.
  static bool CheckSetCardInEmptyPos(std::int32_t shopId, std::int32_t type);
  static bool CheckAnySetCardInEmptyPos(std::int32_t shopId);
};

}  // namespace Control
