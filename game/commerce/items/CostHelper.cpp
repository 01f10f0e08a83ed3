#include "game/commerce/items/CostHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/commerce/items/CostText.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Global::SysHelper;

bool CostHelper::CanPay(const std::vector<std::int32_t>& cost) {
  HOTFIX_RETURN(bool, cost);
  return cost.size() > 1 && SysHelper::GetAppointPropNum(cost[0]) >= cost[1];
}

bool CostHelper::CanPayAll(const std::vector<std::vector<std::int32_t>>& costs) {
  HOTFIX_RETURN(bool, costs);
  return std::ranges::all_of(costs, [](const auto& cost) { return CanPay(cost); });
}

bool CostHelper::CheckCost(const UIFW::BaseUIForm* form, std::int32_t itemId, std::int64_t needed) {
  HOTFIX_RETURN(bool, form, itemId, needed);
  missing = std::max<std::int64_t>(needed - SysHelper::GetAppointPropNum(itemId), 0);
  if (missing == 0) return true;
  UIFW::UIHelps::GotoGetStuffPathUIForm(form, itemId);
  return false;
}

bool CostHelper::CheckCosts(const UIFW::BaseUIForm* form,
                            const std::vector<std::vector<std::int32_t>>& costs) {
  HOTFIX_RETURN(bool, form, costs);
  return std::ranges::all_of(
      costs, [form](const auto& cost) { return cost.size() < 2 || CheckCost(form, cost[0], cost[1]); });
}

void CostHelper::Show(Engine::Label& text, std::int32_t itemId, std::int64_t needed, Order order,
                      Ground ground) {
  HOTFIX(text, itemId, needed, order, ground);
  text.GetNode().GetOrAdd<View::CostText>().Show(itemId, needed, order, ground);
}

Engine::Color CostHelper::GetColor(std::int64_t owned, std::int64_t needed, Ground ground) {
  HOTFIX_RETURN(Engine::Color, owned, needed, ground);
  const bool isEnough = owned >= needed;
  if (ground == Ground::Dark) return UIFW::UIHelps::HexToColor(isEnough ? "FFFFFF" : "FFAD99");
  return UIFW::UIHelps::HexToColor(isEnough ? "5A3825" : "BF4636");
}

}  // namespace Control
