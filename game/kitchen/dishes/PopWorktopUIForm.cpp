/*
 * Runs the kitchen form: the player queues portions of learnt dishes, and the rows follow demand,
 * stock and cooking as news arrives. Opened shows the sale tab, which builds its rows through
 * UpdateSellModule, and the handlers then find a row by dish in _dicSellFoodsObj and let it redraw
 * itself. The queue belongs to the shop's data, so the rows only display it. The switch for
 * cooking several at once is stored per player and depends on a privilege.
 */
#include "game/kitchen/dishes/PopWorktopUIForm.hpp"

#include <algorithm>

#include "engine/platform/Preferences.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Control::PrivilegeHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Config;
using Model::Player;
using Model::Row;

void PopWorktopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  makeFoodFastFunc = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAKE_FOOD_FAST);
  makeFoodAutoFunc = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAKE_FOOD_AUTO);
  tog_Combo->onChanged.Add({this, &PopWorktopUIForm::OnClickMakeFoodFast});
}

void PopWorktopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::actTriHandle, {this, &PopWorktopUIForm::MakeFoodTimeUpdate});
  whileShown.Hear(SysDefine::actDoubleHandle, {this, &PopWorktopUIForm::FoodDemandUpdate});
  whileShown.Hear(SysDefine::actIntHandle, {this, &PopWorktopUIForm::UpdateToMakeFood});
  whileShown.Hear(SysDefine::actNormalHandle, {this, &PopWorktopUIForm::OnKitchenNews});
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &PopWorktopUIForm::OnMsgMainItemRefresh});
}

void PopWorktopUIForm::Opened() {
  HOTFIX(this);
  UpdateTitleRedDot();
  sell_bg->SetActive(false);  // so that the list is built anew
  SwithOnSale();
  InitStart();
}

void PopWorktopUIForm::Hidden() {
  HOTFIX(this);
  sellFoods.Clear();
  // The map refers to the rows of sellFoods, so the two must be cleared together.
  _dicSellFoodsObj.clear();
  _lisDevelopObj.Clear();
}

void PopWorktopUIForm::UpdateTitleRedDot() {
  HOTFIX(this);
  onSaleRedDot->SetActive(Control::ManageHelper::CheckSetCardInEmptyPos(SysDefine::currShopPid, Post::cook));
  developRedDot->SetActive(Control::FoodHelper::CheckHasCanDevelopFood(Config()) ||
                           Control::FoodHelper::CheckHasUpgradeFood(Config()));
}

// What is sold.

void PopWorktopUIForm::SwithOnSale() {
  HOTFIX(this);
  // A tap on the tab that is already open leaves its scroll position alone.
  if (sell_bg->IsActiveSelf()) return;
  auto& list = *sellList->GetRect();
  list.SetAnchoredPosition({list.AnchoredPosition().x, 0});
  onSaleSelected->SetActive(true);
  developSelected->SetActive(false);
  develop_bg->SetActive(false);
  sell_bg->SetActive(true);
  autoMakeTip->SetActive(PrivilegeHelper::CheckPrivilege(makeFoodAutoFunc));
  // Reads back the state just set above, so exactly one of the two tips is visible.
  holdTip->SetActive(!autoMakeTip->IsActiveSelf());
  UpdateSellModule();
}

void PopWorktopUIForm::UpdateSellModule() {
  HOTFIX(this);
  const auto* developed = Player().lisDevelopFoods.Find(SysDefine::currShopPid);
  // A copy, so that sorting doesn't change the order of the player's own list.
  auto dishes = developed ? *developed : std::vector<std::int32_t>();
  not_development_tips->SetActive(dishes.empty());
  std::ranges::stable_sort(dishes, [this](auto a, auto b) { return foodComparer(a, b) < 0; });
  for (const auto dish : dishes) {
    // Rows that exist are kept and only refreshed. For a dish without a table row the lookup
    // leaves an empty reference in the map, which is why other code tests both the entry and the
    // reference in it.
    auto& row = _dicSellFoodsObj[dish];
    if (!row) {
      const auto food = Row<Model::IFood>(dish);
      if (!food) continue;  // newer than this version of the game
      row = sellFoods.Add();
      row->Load(food);
      row->onMake = {this, &PopWorktopUIForm::OnMake};
    }
    row->ShowLevel(Player().dicDevelopFoodsLev[SysDefine::currShopPid][dish]);
    UpdateFoodDemand(dish);
  }
}

std::int32_t PopWorktopUIForm::foodComparer(std::int32_t a, std::int32_t b) const {
  HOTFIX_RETURN(std::int32_t, this, a, b);
  // Negative when a lacks more than b. With a lacking 2 and b lacking 5 the result is 3, so b
  // comes first. Equal shortfalls give 0, and the stable sort then keeps the order in which the
  // dishes were listed.
  return Shortfall(b) - Shortfall(a);
}

std::int32_t PopWorktopUIForm::Shortfall(std::int32_t dish) {
  HOTFIX_RETURN(std::int32_t, dish);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  const auto* wanted = shop ? (*shop)->dicFoodDemand.Find(dish) : nullptr;
  const auto stock = SysHelper::GetAppointPropNum(dish);
  // Never negative: 8 wanted with 3 in stock gives 5, and with 10 in stock gives 0. A missing shop
  // or a dish without demand also counts as 0. Comparing before subtracting keeps a surplus out of
  // the sort.
  return wanted && stock < *wanted ? static_cast<std::int32_t>(*wanted - stock) : 0;
}

void PopWorktopUIForm::OnMake(InfoMakeFood& row) {
  HOTFIX(this, row);
  Global::AudioManager::PlayAudioSource_1("ef_add_cooking");
  AddFoodToMakeList(*row.data);
  // Comes after the queue has grown, so that the row shows the new count.
  UpdateToMakeValue(row, row.data->id);
}

void PopWorktopUIForm::AddFoodToMakeList(const Model::IFood& food) {
  HOTFIX(this, food);
  const auto* found = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!found) return;
  auto& shop = **found;
  const std::int32_t portions = tog_Combo->IsOn() ? Model::Setting("cook_at_once", 1) : 1;
  // A dish not yet queued starts from 0. With 4 waiting and 10 portions added, queued becomes 14,
  // and the message shows that total rather than the portions added. Both lists must grow by the
  // same amount.
  const auto queued = shop.dicFoodMakeList[food.id] += portions;
  shop.dicUnassiMakeList[food.id] += portions;
  SysHelper::Tips(food.name + SysHelper::GetLanguage()->language3903 + std::to_string(queued));
  SendMessage(SysDefine::MSG_CLICK_MAKE_FOOD);
}

void PopWorktopUIForm::UpdateToMakeValue(InfoMakeFood& row, std::int32_t foodId) {
  HOTFIX(this, row, foodId);
  row.ShowQueue();
}

void PopWorktopUIForm::UpdateFoodDemand(std::int32_t foodId) {
  HOTFIX(this, foodId);
  if (const auto* row = _dicSellFoodsObj.Find(foodId); row && *row) (*row)->ShowDemand();
}

// What the floor tells.

void PopWorktopUIForm::MakeFoodTimeUpdate(const std::string& key, std::int32_t dish, std::int32_t left,
                                          std::int32_t all) {
  HOTFIX(this, key, dish, left, all);
  // The channel carries other news too, so the key is checked first. The news only tells which
  // dish to redraw, as the row is given no times.
  if (key != SysDefine::DEL_MAKE_FOOD_TIME_UPDATE || !sell_bg->IsActiveSelf()) return;
  if (const auto* row = _dicSellFoodsObj.Find(dish); row && *row) (*row)->ShowCooking();
}

void PopWorktopUIForm::FoodDemandUpdate(const std::string& key, std::int32_t dish, std::int32_t demand) {
  HOTFIX(this, key, dish, demand);
  if (key == SysDefine::DEL_WORKTOP_DEMAND_UPDATE) UpdateFoodDemand(dish);
}

void PopWorktopUIForm::UpdateToMakeFood(const std::string& key, std::int32_t dish) {
  HOTFIX(this, key, dish);
  if (key != SysDefine::DEL_UPDATE_LIST || !sell_bg->IsActiveSelf()) return;
  if (const auto* row = _dicSellFoodsObj.Find(dish); row && *row) UpdateToMakeValue(**row, dish);
}

void PopWorktopUIForm::OnKitchenNews(const std::string& key) {
  HOTFIX(this, key);
  // Handled whichever tab is open. The other news may be skipped while the sale tab is closed,
  // because opening it runs UpdateSellModule.
  if (key == SysDefine::DEL_WORKTOP_DEVELOP_UPDATE) return ResetDevelopModule();
  if (!sell_bg->IsActiveSelf()) return;
  if (key == SysDefine::DEL_INI_WORKTOP_UIFORM) UpdateSellModule();
  if (key == SysDefine::DEL_WORKTOP_STOCK_UPDATE) FoodStockUpdate();
}

void PopWorktopUIForm::FoodStockUpdate() {
  HOTFIX(this);
  // Ends a refresh that is still under way, so that two of them don't walk through the rows at
  // once.
  stockUpdate.Stop();
  stockUpdate = StartRoutine(FoodStockUpdateShow());
}

Engine::Routine PopWorktopUIForm::FoodStockUpdateShow() {
  HOTFIX_TASK(this);
  std::vector<std::int32_t> dishes;
  // Copied because the routine pauses between dishes. A dish learnt meanwhile is appended to the
  // player's list, which could invalidate a loop running over it directly.
  if (const auto* developed = Player().lisDevelopFoods.Find(SysDefine::currShopPid)) dishes = *developed;
  for (const auto dish : dishes) {
    // Looked up anew after each pause, since the rows may have been cleared in between. One dish
    // per frame spreads the work.
    if (const auto* row = _dicSellFoodsObj.Find(dish); row && *row) (*row)->ShowStock();
    co_await Engine::NextFrame();
  }
}

// Ten at a time.

std::string PopWorktopUIForm::FastKey() const {
  HOTFIX_RETURN(std::string, this);
  // The player's id comes first, so that players on one device keep separate choices: id 12 gives
  // 12MakeFoodFast.
  return std::to_string(Player().Pid) + MAKE_FOOD_FAST_KEY;
}

void PopWorktopUIForm::InitStart() {
  HOTFIX(this);
  const bool isWanted = Engine::Preferences::GetInt(FastKey(), 0) != 0;
  const bool isAllowed = PrivilegeHelper::CheckPrivilege(makeFoodFastFunc);
  // A lapsed privilege also wipes the stored wish, so the switch doesn't turn itself on again when
  // the privilege returns.
  if (isWanted && !isAllowed) Engine::Preferences::SetInt(FastKey(), 0);
  tog_Combo->SetOn(isWanted && isAllowed);
}

void PopWorktopUIForm::OnClickMakeFoodFast(bool isOn) {
  HOTFIX(this, isOn);
  // Switching off needs no privilege. Switching on without it stores nothing, leads to the
  // privilege instead and puts the switch back. Should that last step report here again, it takes
  // this branch and merely stores 0.
  if (!isOn || PrivilegeHelper::CheckPrivilege(makeFoodFastFunc))
    return Engine::Preferences::SetInt(FastKey(), isOn ? 1 : 0);
  PrivilegeHelper::GotoPrivilege(this, makeFoodFastFunc, true);
  tog_Combo->SetOn(false);
}

}  // namespace View
