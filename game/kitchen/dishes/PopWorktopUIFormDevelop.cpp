#include <algorithm>

#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/PopWorktopUIForm.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IMisc_conf.hpp"

namespace View {

using Global::SysDefine;
using Model::FoodStateEnum;
using Model::Player;
using Model::Row;

void PopWorktopUIForm::SwitchDevelop() {
  HOTFIX(this);
  if (develop_bg->IsActiveSelf()) return;
  onSaleSelected->SetActive(false);
  developSelected->SetActive(true);
  sell_bg->SetActive(false);
  develop_bg->SetActive(true);
  developList->GetRect()->SetAnchoredPosition({});  // back to the top
  UpdateDevelopModule();
}

void PopWorktopUIForm::UpdateDevelopModule() {
  HOTFIX(this);
  _lisDevelopObj.Clear();
  const auto shop = SysDefine::currShopPid;
  const auto has = [](const std::vector<std::int32_t>& list, std::int32_t dish) {
    return std::ranges::count(list, dish) > 0;
  };
  const auto developed = Player().lisDevelopFoods[shop], unlocked = Player().lisUnlockFoods[shop];
  for (const auto dish : developed)
    AddDevelopRow(dish, FoodStateEnum::Developed, Player().dicDevelopFoodsLev[shop][dish]);
  for (const auto dish : unlocked)
    if (!has(developed, dish)) AddDevelopRow(dish, FoodStateEnum::Undeveloped, 1);
  const auto all = Row<Model::IMisc_conf>(SysDefine::TABLE_FOOD_LIST);
  if (!all) return;
  for (const auto dish : all->value)
    if (!has(unlocked, dish) && !has(developed, dish)) AddDevelopRow(dish, FoodStateEnum::NotUnlocked, 1);
}

void PopWorktopUIForm::AddDevelopRow(std::int32_t dish, FoodStateEnum state, std::int32_t level) {
  HOTFIX(this, dish, state, level);
  auto food = Row<Model::IFood>(dish);
  if (!food) return;  // newer than this version of the game
  auto& row = _lisDevelopObj.Add();
  row.GetNode().name = state == FoodStateEnum::Developed ? std::to_string(dish) : developModule->name;
  row.Load(std::make_shared<Model::FoodState>(Model::FoodState{std::move(food), state, level}));
  row.onSelect = {this, &PopWorktopUIForm::OnSelectFood};
}

void PopWorktopUIForm::OnSelectFood(const Model::FoodState& food) {
  HOTFIX(this, food);
  SysDefine::currFoodState = food;
  OpenUIForm(SysDefine::UI_PREFABS_POP_FOOD_DEVELOP_UIFORM);
}

void PopWorktopUIForm::ResetDevelopModule() {
  HOTFIX(this);
  if (!develop_bg->IsActiveSelf()) return;
  UpdateDevelopModule();
  UpdateTitleRedDot();
}

void PopWorktopUIForm::OnMsgMainItemRefresh() {
  HOTFIX(this);
  if (!develop_bg->IsActiveSelf()) return;
  for (const auto& row : _lisDevelopObj.rows)
    if (row->data->foodState == FoodStateEnum::Developed) row->UpdateRedDot();
  UpdateTitleRedDot();
}

}  // namespace View
