#include "game/premises/furniture/FurnitureUIForm.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Layout.hpp"
#include "engine/ui/ScrollView.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/PosToFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::ItemFurnitureState;
using Model::ItemFurnitureType;
using Model::Player;

void FurnitureUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  BuildGroups();
  verticalScroll->onChanged.Add({this, &FurnitureUIForm::OnScroll});
}

void FurnitureUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_CLICK_ITEM_FURNITURE, {this, &FurnitureUIForm::OnMsgClickItemFurniture});
}

// The restaurant on screen.

void FurnitureUIForm::Opened() {
  HOTFIX(this);
  const auto wanted = std::exchange(BlackBoard::Instance().furnJumpMapPos, {});
  infoList.Clear();
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop) return;
  const auto& growth = *(*shop)->role_Grow;
  const Model::ItemFurnitureGroupData *best = nullptr, *asked = nullptr;
  for (const auto& group : itemFurnitureGroups) {
    if (group->unlockLevel > growth.level) continue;
    UpdateGroup(*group, growth);
    if (!best || Beats(*group, *best)) best = group.get();
    if (!asked && !wanted.empty() && group->mapPos == wanted) asked = group.get();
    infoList.Add().Load(group);
  }
  const auto& rows = infoList.rows;
  const auto* target = asked ? asked : best;
  const auto row = std::ranges::find(rows, target, [](const auto& shown) { return shown->data.get(); });
  ScrollTo(row == rows.end() ? 0 : static_cast<int>(row - rows.begin()));
}

void FurnitureUIForm::UpdateGroup(Model::ItemFurnitureGroupData& group,
                                  const Model::IRole_grow& growth) const {
  HOTFIX(this, group, growth);
  if (group.type > ItemFurnitureType::SaleTable) {
    group.mapPos = std::to_string(static_cast<int>(group.type));
  } else {
    const auto place = FirstPlace(growth, group.type) + static_cast<std::size_t>(group.groupIndex);
    group.mapPos = growth.furn_pos.at(place);
    group.furnId = growth.furn_id.at(place);
  }
  const auto* places = Player().dicUserFurniture.Find(SysDefine::currShopPid);
  const auto* place = places ? places->Find(group.mapPos) : nullptr;
  group.isAllNotBuy = true;
  group.notBuyIndex = -1;
  for (std::size_t i = 0; i < group.dataList.size(); ++i) {
    auto& furniture = *group.dataList[i];
    furniture.selected = false;
    furniture.state = StateOf(furniture, place, growth.level);
    if (furniture.state == ItemFurnitureState::InUse || furniture.state == ItemFurnitureState::Purchased)
      group.isAllNotBuy = false;
    if (furniture.state == ItemFurnitureState::Unlock && group.notBuyIndex < 0)
      group.notBuyIndex = static_cast<std::int32_t>(i);
  }
}

ItemFurnitureState FurnitureUIForm::StateOf(const Model::ItemFurnitureData& furniture,
                                            const Model::PosToFurniture* place, std::int32_t level) {
  HOTFIX_RETURN(ItemFurnitureState, furniture, place, level);
  const auto id = furniture.staticData->id;
  if (place && place->usingFurni == id) return ItemFurnitureState::InUse;
  if (place && std::ranges::count(place->posToFurniLis, id) > 0) return ItemFurnitureState::Purchased;
  return level < furniture.unlockLevel ? ItemFurnitureState::Lock : ItemFurnitureState::Unlock;
}

bool FurnitureUIForm::Beats(const Model::ItemFurnitureGroupData& group,
                            const Model::ItemFurnitureGroupData& current) {
  HOTFIX_RETURN(bool, group, current);
  if (group.isAllNotBuy != current.isAllNotBuy) return group.isAllNotBuy;
  if (group.isAllNotBuy) return group.type < current.type;
  if (group.notBuyIndex < 0 || current.notBuyIndex < 0)
    return group.notBuyIndex >= 0 && current.notBuyIndex < 0;
  const auto rank = [](const Model::ItemFurnitureGroupData& one) {
    const auto& next = *one.dataList[static_cast<std::size_t>(one.notBuyIndex)];
    return std::pair(next.costItem ? next.costItem->itemValue : 0, next.staticData->id);
  };
  return rank(group) < rank(current);
}

// Pages, which the list has one after the other.

void FurnitureUIForm::ScrollTo(int row) {
  HOTFIX(this, row);
  if (infoList.rows.empty()) return;
  verticalScroll->SetVertical(1);  // the list knows its height now
  const auto& layout = *root->Get<Engine::VerticalGroup>();
  const float hidden = root->GetRect()->Size().y - verticalScroll->GetNode().GetRect()->Size().y;
  const float step = module->GetRect()->Size().y + layout.spacing;
  if (hidden > 0)
    verticalScroll->SetVertical(
        1 - std::min((step * static_cast<float>(row) + layout.padding.top) / hidden, 1.0f));
  OnScroll(verticalScroll->Position());  // it may stand there already
}

void FurnitureUIForm::OnScroll(Engine::Vec2 position) {
  HOTFIX(this, position);
  const auto& layout = *root->Get<Engine::VerticalGroup>();
  const float hidden = root->GetRect()->Size().y - verticalScroll->GetNode().GetRect()->Size().y;
  const float step = module->GetRect()->Size().y + layout.spacing;
  const auto row = std::nearbyint(((1 - position.y) * hidden - layout.padding.top) / step);
  const auto& rows = infoList.rows;
  if (row < 0 || row >= static_cast<float>(rows.size())) return;
  switch (PageOf(rows[static_cast<std::size_t>(row)]->data->type)) {
    case PageType::Furniture:
      return furniturePage->SetOn(true);
    case PageType::SpecialFurniture:
      return specialFurniturePage->SetOn(true);
    case PageType::Decorate:
      return decoratePage->SetOn(true);
  }
}

FurnitureUIForm::PageType FurnitureUIForm::PageOf(ItemFurnitureType type) {
  HOTFIX_RETURN(PageType, type);
  if (type <= ItemFurnitureType::FourTable) return PageType::Furniture;
  return type <= ItemFurnitureType::SaleTable ? PageType::Decorate : PageType::SpecialFurniture;
}

void FurnitureUIForm::OpenPage(PageType page) {
  HOTFIX(this, page);
  const auto& rows = infoList.rows;
  const auto first = std::ranges::find(rows, page, [](const auto& row) { return PageOf(row->data->type); });
  if (first != rows.end()) ScrollTo(static_cast<int>(first - rows.begin()));
}

void FurnitureUIForm::OnClickFurniturePage() {
  HOTFIX(this);
  OpenPage(PageType::Furniture);
}

void FurnitureUIForm::OnClickSpecialFurniturePage() {
  HOTFIX(this);
  OpenPage(PageType::SpecialFurniture);
}

void FurnitureUIForm::OnClickDecoratePage() {
  HOTFIX(this);
  OpenPage(PageType::Decorate);
}

void FurnitureUIForm::OnMsgClickItemFurniture(UIFW::Payload kv) {
  HOTFIX(this, kv);
  const auto cell = kv ? kv->Values.As<Engine::Ref<InfoItemFurniture>>() : nullptr;
  if (!cell || !cell->data) return;
  const auto& furniture = *cell->data;
  for (const auto& row : infoList.rows)
    if (row->data == furniture.groupData.lock()) row->Select(furniture);
  const auto texts = SysHelper::GetLanguage();
  if (furniture.state == ItemFurnitureState::Lock)
    return SysHelper::Tips(Engine::Format(texts->language1322, furniture.unlockLevel));
  if (Player().comfort < furniture.comfortLimit)
    return SysHelper::Tips(Engine::Format(SysHelper::GetLanguage(1844), furniture.comfortLimit));
  BlackBoard::Instance().selectFurniture = cell;
  OpenUIForm(SysDefine::UI_PREFABS_FURNITURE_POP_UIFORM);
}

}  // namespace View
