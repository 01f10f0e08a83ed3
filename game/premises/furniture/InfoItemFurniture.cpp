#include "game/premises/furniture/InfoItemFurniture.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Replies.hpp"
#include "game/premises/furniture/FurnitureHelper.hpp"
#include "game/premises/furniture/ItemFurnitureGroupData.hpp"

namespace View {

using Global::SysDefine;
using Model::ItemFurnitureState;

void InfoItemFurniture::Shown() {
  HOTFIX(this);
  for (const char* change : {SysDefine::MSG_UPDATE_COMFORT, SysDefine::MSG_MAIN_ITEM_REFRESH})
    whileShown.Hear(change, {this, &InfoItemFurniture::UpdateUI});
}

void InfoItemFurniture::Load(std::shared_ptr<Model::ItemFurnitureData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  const auto texts = Global::SysHelper::GetLanguage();
  if (itemModule) itemModule->Load(std::make_shared<Model::ItemData>(data->staticData));
  if (costItem && data->costItem) costItem->Load(data->costItem);
  if (lockText) lockText->text = Engine::Format(texts->language1842, data->unlockLevel);
  if (limitText) limitText->text = Engine::Format(texts->language1843, data->comfortLimit);
  UpdateUI();
}

void InfoItemFurniture::UpdateUI() {
  HOTFIX(this);
  if (!data) return;
  const auto show = [](const auto& node, bool on) {
    if (node) node->SetActive(on);
  };
  const auto showButton = [](const auto& button, bool on) {
    if (button) button->GetNode().SetActive(on);
  };
  const bool isForSale = data->state == ItemFurnitureState::Unlock;
  const auto group = data->groupData.lock();
  showButton(lockObj, data->state == ItemFurnitureState::Lock);
  showButton(unlockObj, isForSale || data->state == ItemFurnitureState::Lock);
  showButton(purchasedObj, data->state == ItemFurnitureState::Purchased);
  showButton(inUseObj, data->state == ItemFurnitureState::InUse);
  show(redDot, isForSale && group &&
                   Control::FurnitureHelper::CheckBuyFurniture(Model::Config(), data->staticData->id,
                                                               group->groupIndex));
  show(selected, data->selected);
  const bool isLimited = isForSale && Model::Player().comfort < data->comfortLimit;
  show(limitRoot, isLimited);
  // Below the lock or the limit, the price would show through while the card fades.
  if (unlockObj) unlockObj->GetNode().GetOrAdd<Engine::FadeGroup>().alpha = isForSale && !isLimited ? 1 : 0;
}

void InfoItemFurniture::Fade(float value, float fromValue, float time) {
  HOTFIX(this, value, fromValue, time);
  GetNode().GetOrAdd<Engine::FadeGroup>().alpha = fromValue;
  fade.Kill();
  fade = Engine::Tween(*this).Fade(value, time);
}

void InfoItemFurniture::OnClick() {
  HOTFIX(this);
  Network::Post(SysDefine::MSG_CLICK_ITEM_FURNITURE, Engine::Any(this));
}

}  // namespace View
