#include "game/kitchen/dishes/FoodHelper.hpp"

#include <algorithm>
#include <tuple>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;

bool FoodHelper::CheckAnyNotSatisfyOrder() {
  HOTFIX_RETURN(bool);
  return MostMissing() != 0;
}

std::int64_t FoodHelper::Missing(std::int32_t dish) {
  HOTFIX_RETURN(std::int64_t, dish);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop) return 0;
  return Model::CountOf((*shop)->dicFoodDemand, dish) - Model::CountOf((*shop)->dicFoodMakeList, dish) -
         Global::SysHelper::GetAppointPropNum(dish);
}

std::int32_t FoodHelper::MostMissing() {
  HOTFIX_RETURN(std::int32_t);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  std::int32_t most = 0;
  std::int64_t portions = 0;
  for (const auto& [dish, wanted] : shop ? (*shop)->dicFoodDemand : Model::IdMap<std::int32_t>())
    if (const auto missing = Missing(dish); missing > portions)
      std::tie(most, portions) = std::pair(dish, missing);
  return most;
}

namespace {

using Cost = std::vector<std::vector<std::int32_t>>;

/// Empty when there is no such step.
Cost CostOf(const std::shared_ptr<Model::IFood>& food, std::int32_t level) {
  const auto step = static_cast<std::size_t>(level);
  return food && step < food->cost.size() ? food->cost[step] : Cost();
}

}  // namespace

std::optional<Model::IdMap<std::int32_t>> FoodHelper::GetLackUpgradeFood(Engine::Lua& luaEnv,
                                                                         std::int32_t foodId,
                                                                         std::int32_t level) {
  HOTFIX_RETURN(std::optional<Model::IdMap<std::int32_t>>, luaEnv, foodId, level);
  const auto cost = CostOf(luaEnv.Row<Model::IFood>(foodId), level);
  if (cost.empty()) return std::nullopt;
  Model::IdMap<std::int32_t> lacks;
  for (const auto& part : cost)
    if (!CostHelper::CanPay(part))
      lacks[part.at(0)] =
          part.at(1) - static_cast<std::int32_t>(Global::SysHelper::GetAppointPropNum(part[0]));
  return lacks;
}

bool FoodHelper::CheckUpgradeFood(Engine::Lua& luaEnv, std::int32_t foodId, std::int32_t level) {
  HOTFIX_RETURN(bool, luaEnv, foodId, level);
  const auto food = luaEnv.Row<Model::IFood>(foodId);
  const auto cost = CostOf(food, level);
  return !cost.empty() && (level > 0 || food->senior < 1) && CostHelper::CanPayAll(cost);
}

bool FoodHelper::CheckHasCanDevelopFood(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  const auto& player = Model::PlayerKernalData::GetInstance();
  const auto* unlocked = player.lisUnlockFoods.Find(SysDefine::currShopPid);
  const auto* developed = player.lisDevelopFoods.Find(SysDefine::currShopPid);
  if (!SysDefine::dicShops.contains(SysDefine::currShopPid) || !unlocked) return false;
  if (developed && developed->size() == unlocked->size()) return false;  // all are known
  return std::ranges::any_of(*unlocked, [&](std::int32_t dish) {
    const bool isKnown = developed && std::ranges::count(*developed, dish) > 0;
    return !isKnown && CheckUpgradeFood(luaEnv, dish, 0);
  });
}

bool FoodHelper::CheckHasUpgradeFood(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  const auto* levels = Model::PlayerKernalData::GetInstance().dicDevelopFoodsLev.Find(SysDefine::currShopPid);
  if (!SysDefine::dicShops.contains(SysDefine::currShopPid) || !levels) return false;
  return std::ranges::any_of(
      *levels, [&](const auto& dish) { return CheckUpgradeFood(luaEnv, dish.first, dish.second); });
}

std::vector<std::int32_t> FoodHelper::GetCookList() {
  HOTFIX_RETURN(std::vector<std::int32_t>);
  constexpr std::size_t cook = 2;
  const auto& posts = Model::PlayerKernalData::GetInstance().LisCard;
  std::vector<std::int32_t> cooks;
  if (!SysDefine::dicShops.contains(SysDefine::currShopPid) || posts.size() <= cook) return cooks;
  for (const auto& job : posts[cook])
    if (job.shopPid == SysDefine::currShopPid) cooks.push_back(job.cardId);
  return cooks;
}

bool FoodHelper::CheckFoodLevel(std::int32_t foodId, std::int32_t level) {
  HOTFIX_RETURN(bool, foodId, level);
  return std::ranges::any_of(Model::PlayerKernalData::GetInstance().dicDevelopFoodsLev,
                             [&](const auto& shop) {
                               const auto* reached = shop.second.Find(foodId);
                               return reached && *reached >= level;
                             });
}

}  // namespace Control
