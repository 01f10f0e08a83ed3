#include "game/premises/furniture/InfoItemFurnitureGroup.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/ScrollView.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace View {

using Model::ItemFurnitureState;
using Model::ItemFurnitureType;

void InfoItemFurnitureGroup::Load(std::shared_ptr<Model::ItemFurnitureGroupData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  titleText->text = GetTitle();
  StopAllRoutines();
  StartRoutine(GenerateCells());
}

std::string InfoItemFurnitureGroup::GetTitle() const {
  HOTFIX_RETURN(std::string, this);
  const auto texts = Global::SysHelper::GetLanguage();
  const auto numbered = [&](const std::string& name) { return std::to_string(data->groupIndex + 1) + name; };
  switch (data->type) {
    case ItemFurnitureType::SingleTable:
      return numbered(texts->language1306);
    case ItemFurnitureType::DoubleTable:
      return numbered(texts->language1307);
    case ItemFurnitureType::FourTable:
      return numbered(texts->language1308);
    case ItemFurnitureType::Decorate:
      return numbered(texts->language1309);
    case ItemFurnitureType::SaleTable:
      return numbered(texts->language1315);
    case ItemFurnitureType::CookTable:
      return texts->language1316;
    case ItemFurnitureType::Cashier:
      return texts->language1317;
    case ItemFurnitureType::Wall:
      return texts->language1318;
    case ItemFurnitureType::Floor:
      return texts->language1319;
    case ItemFurnitureType::Fence:
      return texts->language1320;
    case ItemFurnitureType::Door:
      return texts->language1321;
  }
  return {};
}

int InfoItemFurnitureGroup::FindFocus() const {
  HOTFIX_RETURN(int, this);
  for (const auto state : {ItemFurnitureState::Unlock, ItemFurnitureState::InUse}) {
    const auto found =
        std::ranges::find(data->dataList, state, [](const auto& furniture) { return furniture->state; });
    if (found != data->dataList.end()) return static_cast<int>(found - data->dataList.begin());
  }
  return -1;
}

Engine::Routine InfoItemFurnitureGroup::GenerateCells() {
  HOTFIX_TASK(this);
  constexpr float fadeTime = 0.3f;
  infoList.Clear();
  co_await Engine::EndOfFrame();
  const int focus = FindFocus();
  ScrollTo(focus);
  for (int i = 0; i < static_cast<int>(data->dataList.size()); ++i) {
    const auto furniture = data->dataList[static_cast<std::size_t>(i)];
    furniture->selected = i == focus;
    auto& cell = infoList.Add();
    cell.Load(furniture);
    cell.Fade(1, 0, fadeTime);
    co_await Engine::EndOfFrame();
  }
}

void InfoItemFurnitureGroup::ScrollTo(int cell) {
  HOTFIX(this, cell);
  const auto& layout = *root->Get<Engine::HorizontalGroup>();
  auto& strip = *root->GetRect();
  const float step = itemFurnModule->GetRect()->Width() + layout.spacing;
  const float width = layout.padding.left + layout.padding.right - layout.spacing +
                      step * static_cast<float>(data->dataList.size());
  strip.SetSize({width, strip.Height()});
  const float hidden = width - horizontalScroll->GetNode().GetRect()->Width();
  horizontalScroll->SetHorizontal(
      cell > 0 && hidden > 0 ? std::min(step * static_cast<float>(cell) / hidden, 1.0f) : 0);
}

void InfoItemFurnitureGroup::Select(const Model::ItemFurnitureData& chosen) {
  HOTFIX(this, chosen);
  for (const auto& furniture : data->dataList) furniture->selected = furniture.get() == &chosen;
  for (const auto& cell : infoList.rows) cell->UpdateUI();
}

void InfoItemFurnitureGroup::Hidden() {
  HOTFIX(this);
  infoList.Clear();
}

}  // namespace View
