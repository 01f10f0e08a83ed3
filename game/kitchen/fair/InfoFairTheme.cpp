#include "game/kitchen/fair/InfoFairTheme.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Global::SysDefine;
using UIFW::UIHelps;

void InfoFairTheme::Load(std::shared_ptr<Model::IFair> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  tex_ThemeName->text = data->name;
  tex_ThemeDesc->text = data->desc;
  if (const auto award = Model::Row<Model::IItem>(data->award_show))
    itemModule->Load(std::make_shared<Model::ItemData>(award, 0));
  stars.Clear();
  for (std::int32_t i = 0; i < data->star; ++i) stars.Add();
  demands.Clear();
  for (const auto& demand : data->cost_2) {
    const auto dish = Model::Row<Model::IItem>(demand.at(0));
    if (!dish) continue;
    auto& chip = demands.Add();
    UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(chip, "Img_foodIcon"),
                     dish->icon);
    auto& level = *UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(chip, "Tex_foodNum");
    level.text = std::to_string(demand.at(1)) + Global::SysHelper::GetLanguage()->language1015;
    const bool isReached = Control::FoodHelper::CheckFoodLevel(demand.at(0), demand.at(1));
    level.color = UIHelps::HexToColor(isReached ? "5D8446" : "D2513D");
  }
}

void InfoFairTheme::ShowHeld(bool isHeld) {
  HOTFIX(this, isHeld);
  exhibitionMask->SetActive(isHeld);
}

void InfoFairTheme::OnClick() {
  HOTFIX(this);
  if (!exhibitionMask->IsActiveSelf()) onSelect(data);
}

}  // namespace View
