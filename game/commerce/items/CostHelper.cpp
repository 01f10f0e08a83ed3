#include "game/commerce/items/CostHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"

namespace Control {

bool CostHelper::CanPay(const std::vector<std::int32_t>& cost) {
  HOTFIX_RETURN(bool, cost);
  return cost.size() > 1 && Global::SysHelper::GetAppointPropNum(cost[0]) >= cost[1];
}

bool CostHelper::CanPayAll(const std::vector<std::vector<std::int32_t>>& costs) {
  HOTFIX_RETURN(bool, costs);
  return std::ranges::all_of(costs, [](const auto& cost) { return CanPay(cost); });
}

}  // namespace Control
