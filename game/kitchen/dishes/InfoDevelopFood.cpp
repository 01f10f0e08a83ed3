#include "game/kitchen/dishes/InfoDevelopFood.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysDefine;
using Model::FoodStateEnum;
using UIFW::UIHelps;

void InfoDevelopFood::Load(std::shared_ptr<Model::FoodState> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto& food = *data->food;
  const auto state = data->foodState;
  tex_moduleTitle->text = food.name;
  tex_FoodLevel->text = state == FoodStateEnum::Developed
                            ? "<color=#FFFFFF>Lv" + std::to_string(data->level) + "</color>"
                        : state == FoodStateEnum::Undeveloped ? Global::SysHelper::GetLanguage()->language3902
                                                              : "";
  UIHelps::SetIcon(*img_FoodIcon, food.icon);
  if (const auto item = Model::Row<Model::IItem>(food.id))
    UIHelps::SetIcon(*imgFrame, UIHelps::GetItemFrame(item->color));
  ShowPrice();
  levelTag->SetActive(state != FoodStateEnum::NotUnlocked);
  mask->SetActive(state == FoodStateEnum::Undeveloped);
  module_Mask->SetActive(state == FoodStateEnum::NotUnlocked);
  UpdateRedDot();
}

void InfoDevelopFood::ShowPrice() {
  HOTFIX(this);
  const auto step = static_cast<std::size_t>(std::max(data->level, 1) - 1);
  const auto& prices = data->food->price;
  if (step >= prices.size() || prices[step].size() < 2) return;
  tex_Price->text = std::to_string(prices[step][1]);
  if (const auto coin = Model::Row<Model::IItem>(prices[step][0]))
    UIHelps::SetIcon(*img_PriceIcon, coin->icon);
}

void InfoDevelopFood::UpdateRedDot() {
  HOTFIX(this);
  const auto state = data->foodState;
  const auto step = state == FoodStateEnum::Developed ? data->level : 0;
  redDot->SetActive(state != FoodStateEnum::NotUnlocked &&
                    Control::FoodHelper::CheckUpgradeFood(Model::Config(), data->food->id, step));
}

void InfoDevelopFood::OnClick() {
  HOTFIX(this);
  onSelect(*data);
}

}  // namespace View
