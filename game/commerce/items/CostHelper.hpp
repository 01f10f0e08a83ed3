#pragma once
#include <cstdint>
#include <vector>

namespace Control {

/// What the player can afford, as the tables write prices.
class CostHelper {
 public:
  /// Of one item: its id and how many. A price without both can't be paid.
  static bool CanPay(const std::vector<std::int32_t>& cost);
  static bool CanPayAll(const std::vector<std::vector<std::int32_t>>& costs);
};

}  // namespace Control
