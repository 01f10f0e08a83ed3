/*
 * Fills one cell of a shop from an offer: the goods, the price, the number left and a lock. Load
 * stores the record and draws it all, UpdateInfo redraws just the number and the lock, and a tap
 * goes on to whatever callback the shop has set. ResetInfo drops both record and callback, so a
 * cell that is used again has to be loaded before its data is read.
 */
#include "game/commerce/shops/InfoShopItem.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IArenaStage.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"

namespace View {

using Global::SysHelper;

namespace {

bool IsOfArena(const Model::IShop& offer) {
  return offer.shop_type == static_cast<std::int32_t>(Model::ShopType::Arena);
}

}  // namespace

void InfoShopItem::Load(std::shared_ptr<Model::ShopItemData> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  if (award) award->Load(data->award);
  if (cost) cost->Load(data->cost);
  if (lockText && !CheckUnLock()) lockText->text = GetLockText();
  UpdateInfo();
}

void InfoShopItem::UpdateInfo() {
  HOTFIX(this);
  if (buyLimitText) {
    buyLimitText->text = SysHelper::GetLanguage()->language3406 + "：<color=#D02323>" +
                         std::to_string(data->buyLimitNum) + "</color>";
    // The text is written even for NO_LIMIT, where it would read -1, so the label is hidden then.
    // A 0 stays visible.
    buyLimitText->GetNode().SetActive(data->buyLimitNum != Model::ShopItemData::NO_LIMIT);
  }
  if (lockRoot) lockRoot->SetActive(!CheckUnLock());
}

/// Until the arena has said how far the player is, nothing with a condition is for sale.
bool InfoShopItem::CheckUnLock() const {
  HOTFIX_RETURN(bool, this);
  const Model::IShop& offer = *data->staticData;
  // A condition counts in the arena alone. Stage ids are compared in order: with condition 5,
  // stage 4 is refused and stage 5 let through.
  if (offer.condition == 0 || !IsOfArena(offer)) return true;
  const auto& stage = Model::Player().ArenaStage;
  return stage && stage->id >= offer.condition;
}

std::string InfoShopItem::GetLockText() const {
  HOTFIX_RETURN(std::string, this);
  if (!IsOfArena(*data->staticData)) return "";
  const auto stage = Model::Row<Model::IArenaStage>(data->staticData->condition);
  return (stage ? stage->name : "") + SysHelper::GetLanguage()->language1024;
}

void InfoShopItem::ResetInfo() {
  HOTFIX(this);
  data = nullptr;
  clickBuyCallBack = nullptr;
}

void InfoShopItem::OnClickBuy() {
  HOTFIX(this);
  if (clickBuyCallBack) clickBuyCallBack();
}

}  // namespace View
