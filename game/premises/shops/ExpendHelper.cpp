/*
 * Answers whether the player can pay for raising a restaurant or opening another one. The checks
 * compare the player's shopInfoList with the growth and chain rows and leave the question of
 * payment to CostHelper. The two CheckHas methods ask the single check for each candidate and stop
 * at the first that succeeds.
 */
#include "game/premises/shops/ExpendHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/shops/ShopInfoData.hpp"

namespace Control {

using Model::PlayerKernalData;

bool ExpendHelper::CheckUpgradeRoleShop(Engine::Lua& luaEnv, std::int32_t shopId) {
  HOTFIX_RETURN(bool, luaEnv, shopId);
  const auto& shops = PlayerKernalData::GetInstance().shopInfoList;
  const auto shop = std::ranges::find(shops, shopId, [](const auto& owned) { return owned->shopId; });
  if (shop == shops.end()) return false;
  // The price of a rise stands in the row of the level to be reached: a shop at level 4 pays the
  // cost of row 5. No such row means that there is nothing higher.
  const auto next = luaEnv.Row<Model::IRole_grow>((*shop)->level + 1);
  return next && CostHelper::CanPayAll(next->cost);
}

bool ExpendHelper::CheckHasUpgradeRoleShop(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  return std::ranges::any_of(PlayerKernalData::GetInstance().shopInfoList,
                             [&](const auto& shop) { return CheckUpgradeRoleShop(luaEnv, shop->shopId); });
}

bool ExpendHelper::CheckUnlockChain(std::int32_t chainsId) {
  HOTFIX_RETURN(bool, chainsId);
  return std::ranges::any_of(PlayerKernalData::GetInstance().shopInfoList,
                             [&](const auto& shop) { return shop->chainsId == chainsId; });
}

std::vector<std::shared_ptr<Model::IChains>> ExpendHelper::GetCanUnlockChains(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(std::vector<std::shared_ptr<Model::IChains>>, luaEnv);
  std::vector<std::shared_ptr<Model::IChains>> chains;
  for (auto& chain : luaEnv.Rows<Model::IChains>())
    if (!CheckUnlockChain(chain->id)) chains.push_back(std::move(chain));
  return chains;
}

// The field award holds the price of opening. The chain's unlock condition is not looked at here,
// so a true answer speaks of payment alone.
bool ExpendHelper::CheckExpendRoleShop(const Model::IChains& data) {
  HOTFIX_RETURN(bool, data);
  return CostHelper::CanPayAll(data.award);
}

bool ExpendHelper::CheckHasExpendRoleShop(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  return std::ranges::any_of(GetCanUnlockChains(luaEnv),
                             [](const auto& chain) { return CheckExpendRoleShop(*chain); });
}

}  // namespace Control
