/*
 * Shows the offers of one shop type and buys from them. Opened settles the type and asks how much
 * was bought; the answer fills buyLimitMap, from which the cells are built anew. A tap on a cell
 * opens buyPanel, which hands the chosen count to Buy, and that sends one of two requests. Both
 * answers end in FinishShopBuy, which books the purchase and reloads just the cell concerned.
 */
#include "game/commerce/shops/ShopUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Arena.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Player.hpp"

namespace View {

using Control::ShopHelper;
using Global::SysDefine;
using Model::Player;
using Model::ShopType;
using Network::Requests;

void ShopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  buyPanel->buy = {this, &ShopUIForm::Buy};
  // Answers to a purchase are heard for as long as the form lives, so that one is booked even if
  // the player has closed the shop meanwhile.
  whileAlive.Hear<Network::S2C_PropExchange>({this, &ShopUIForm::OnMsgPropExchange});
  whileAlive.Hear<Network::S2C_ARENASHOP_BUY>({this, &ShopUIForm::OnMsgArenaShopBuy});
}

void ShopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear<Network::S2C_GET_SHOP_BUY_LIMIT>({this, &ShopUIForm::OnMsgShopBuyLimit});
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &ShopUIForm::UpdateTitle});
  for (const char* change : {SysDefine::MSG_NEW_DAY, SysDefine::MSG_CAUGHT_UP})
    whileShown.Hear(change, {this, &ShopUIForm::SendBuyLimit});
}

void ShopUIForm::Opened() {
  HOTFIX(this);
  // Reading the wanted type puts -1 back, so a jump holds for one opening and the next one without
  // a jump shows the Normal shop.
  const auto wanted = std::exchange(Global::BlackBoard::Instance().jumpShopType, -1);
  const auto before =
      std::exchange(shopType, wanted == -1 ? static_cast<std::int32_t>(ShopType::Normal) : wanted);
  // Old cells stay up until the answer comes, unless the day or the shop type has changed and they
  // would show the wrong thing.
  if (HasDayTurned() || shopType != before) infoShopItems.Clear();
  buyPanel->Close();
  UpdateTitle();
  SendBuyLimit();
}

void ShopUIForm::SendBuyLimit() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_SHOP_BUY_LIMIT{Player().Pid});
}

void ShopUIForm::OnMsgShopBuyLimit(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_SHOP_BUY_LIMIT>(message);
  if (!reply) return;
  // Emptied first, so that an id missing from the reply counts as not bought.
  buyLimitMap.clear();
  for (const auto& bought : reply->ShopItemList) buyLimitMap[bought.Id] = bought.BuyCount;
  UpdateShopItems();
}

void ShopUIForm::UpdateShopItems() {
  HOTFIX(this);
  infoShopItems.Clear();
  const auto* rows = SysDefine::shopMap.Find(shopType);
  if (!rows) return;
  for (const auto& row : *rows) {
    const auto offer = ShopHelper::Offer(row, Model::CountOf(buyLimitMap, row->id));
    if (!offer) continue;
    auto& cell = infoShopItems.Add();
    // ResetInfo drops the record and the callback, so it has to come before both are set.
    cell.ResetInfo();
    cell.Load(offer);
    // cell.data is read on the tap, not now: once FinishShopBuy has loaded a new offer into the
    // cell, the panel gets the new number left.
    cell.clickBuyCallBack = [this, &cell] { buyPanel->Open(cell.data); };
  }
}

/// What the player has to spend.
void ShopUIForm::UpdateTitle() {
  HOTFIX(this);
  constexpr std::int32_t token = 900007, tokenShop = 4;
  ShowOwned(*titleGold, Model::ItemIds::gold);
  ShowOwned(*titleDiamond, shopType == tokenShop ? token : Model::ItemIds::diamond);
}

void ShopUIForm::ShowOwned(InfoItem& cell, std::int32_t itemId) {
  HOTFIX(cell, itemId);
  // An id without a row leaves the cell as it was.
  if (const auto item = Model::Row<Model::IItem>(itemId))
    cell.Load(std::make_shared<Model::ItemData>(item, Global::SysHelper::GetAppointPropNum(itemId)));
}

void ShopUIForm::Buy(const Model::ShopItemData& offer, std::int32_t count) {
  HOTFIX(this, offer, count);
  const auto& row = *offer.staticData;
  // Arena offers have a request and an answer of their own. The sender goes along in both cases,
  // as the handlers ask IsAnswerTo before they book anything.
  if (row.shop_type == static_cast<std::int32_t>(ShopType::Arena)) {
    Requests::SendOnce(Network::C2S_ARENASHOP_BUY{Player().Pid, row.id, count}, this);
  } else {
    Requests::SendOnce(Network::C2S_PropExchange{Player().Pid, row.id, count}, this);
  }
}

// Other screens buy the same way, and hear of their purchases themselves.

void ShopUIForm::OnMsgPropExchange(const std::string& message) {
  HOTFIX(this, message);
  // Id and count are taken from the request that was answered, since the shop may show something
  // else by now.
  const auto request = Requests::Answered<Network::C2S_PropExchange>();
  if (!request || !Requests::IsAnswerTo(*this)) return;
  if (Network::ReadOrTip<Network::S2C_PropExchange>(message))
    FinishShopBuy(request->ShopItemId, request->ShopItemNum);
}

void ShopUIForm::OnMsgArenaShopBuy(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_ARENASHOP_BUY>();
  if (!request || !Requests::IsAnswerTo(*this)) return;
  if (Network::ReadOrTip<Network::S2C_ARENASHOP_BUY>(message)) FinishShopBuy(request->Id, request->count);
}

void ShopUIForm::FinishShopBuy(std::int32_t offerId, std::int32_t count) {
  HOTFIX(this, offerId, count);
  const auto offer = Model::Row<Model::IShop>(offerId);
  if (!offer) return;
  ShopHelper::Settle(*offer, count);
  // Added before the cell is loaded: with a limit of 5, 2 bought earlier and 1 now, Offer gets 3
  // and shows 2 left. An id not in the map yet starts at 0.
  buyLimitMap[offerId] += count;
  UpdateTitle();
  const auto& cells = infoShopItems.rows;
  // There may be no such cell, if another shop type was opened meanwhile. The purchase is booked
  // by then all the same.
  const auto cell = std::ranges::find_if(
      cells, [offerId](const auto& cell) { return cell->data->staticData->id == offerId; });
  if (cell != cells.end()) (*cell)->Load(ShopHelper::Offer(offer, buyLimitMap[offerId]));
}

}  // namespace View
