/*
 * Tells whether a customer's friendship or bond can be raised now, for one customer or for any the
 * player owns. The single checks look up the level after the present one and ask CostHelper
 * whether its cost can be paid; the other two run them over LisCustomer and stop at the first
 * success.
 */
#include "game/kitchen/customers/CustomerHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICustomer_friendship.hpp"
#include "game/model/rows/ICustomer_trammels.hpp"

namespace Control {

using Global::SysDefine;
using Model::PlayerKernalData;

bool CustomerHelper::CheckUpgradeFriendship(Engine::Lua& luaEnv, std::int32_t customerId) {
  HOTFIX_RETURN(bool, luaEnv, customerId);
  const auto* level = PlayerKernalData::GetInstance().DicCustomer.Find(customerId);
  // A customer missing from DicCustomer has no friendship yet and cannot be upgraded.
  if (!level) return false;
  const auto next = luaEnv.Row<Model::ICustomer_friendship>(*level + 1);
  // A missing row means there is no further level.
  return next && CostHelper::CanPay(next->cost);
}

bool CustomerHelper::CheckUpgradeTrammels(Engine::Lua& luaEnv, std::int32_t customerId) {
  HOTFIX_RETURN(bool, luaEnv, customerId);
  const auto& player = PlayerKernalData::GetInstance();
  const auto* friendship = player.DicCustomer.Find(customerId);
  if (!friendship) return false;
  const auto* level = player.DicCustomerTrammels.Find(customerId);
  // Without an entry the bond counts as level 0, so the first upgrade looks at row 1.
  const auto next = luaEnv.Row<Model::ICustomer_trammels>((level ? *level : 0) + 1);
  // Friendship gates the bond: if lvlup_limit is 5, level 4 is refused even when the cost could be
  // paid.
  return next && *friendship >= next->lvlup_limit && CostHelper::CanPay(next->cost);
}

bool CustomerHelper::CheckHasCustomerUpgradeFriendship(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  return std::ranges::any_of(PlayerKernalData::GetInstance().LisCustomer,
                             [&](std::int32_t id) { return CheckUpgradeFriendship(luaEnv, id); });
}

bool CustomerHelper::CheckHasCustomerUpgradeTrammels(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  return std::ranges::any_of(PlayerKernalData::GetInstance().LisCustomer,
                             [&](std::int32_t id) { return CheckUpgradeTrammels(luaEnv, id); });
}

}  // namespace Control
