#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/hud/FoodTipUIForm.hpp"
#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"

namespace View {

using Control::FoodHelper;
using Control::PrivilegeHelper;
using Global::SysDefine;

void MainCity_Info::CheckSatisfyFoodOrder() {
  HOTFIX(this);
  const auto automatic = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAKE_FOOD_AUTO);
  const bool isAtHome = mainTaskRoot->IsActiveSelf();  // no other page lies over the restaurant
  const bool isWanted = isAtHome && !PrivilegeHelper::CheckPrivilege(automatic) &&
                        Model::Player().IsShowFoodTip() && Global::BlackBoard::Instance().CanShowTip;
  const auto cooks = isWanted ? FoodHelper::GetCookList() : std::vector<std::int32_t>();
  const bool isShown = !cooks.empty() && FoodHelper::CheckAnyNotSatisfyOrder();
  if (isShown) {
    if (const auto card = Model::Row<Model::ICard>(cooks.front())) foodTip->LoadIcon(card->icon);
    const auto dish = FoodHelper::MostMissing();
    if (const auto food = Model::Row<Model::IFood>(dish))
      foodTip->ShowWish(food->icon, FoodHelper::Missing(dish));
  }
  foodTip->GetNode().SetActive(isShown);
}

void MainCity_Info::OnMsgGenerateOrder() {
  HOTFIX(this);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgClickMakeFood() {
  HOTFIX(this);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgUpdateOrder() {
  HOTFIX(this);
  CheckSatisfyFoodOrder();
}

void MainCity_Info::OnMsgUpdateSetup() {
  HOTFIX(this);
  CheckSatisfyFoodOrder();
}

}  // namespace View
