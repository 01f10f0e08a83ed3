#include "game/adventure/arena/ArenaShopUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/IdMap.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Arena.hpp"

namespace View {

using Control::ShopHelper;
using Global::SysDefine;
using Model::Player;
using Network::Requests;

void ArenaShopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  whileAlive.Hear(SysDefine::MSG_CAUGHT_UP, {this, &ArenaShopUIForm::SendGetArenaShopRequest});
  buyPanel->buy = {this, &ArenaShopUIForm::SendArenaShopItemBuyRequest};
  whileAlive.Hear<Network::S2C_GET_ARENASHOP_BUY_LIST>(
      {this, &ArenaShopUIForm::OnMsgGetArenaShopItemListRequest});
  whileAlive.Hear<Network::S2C_ARENASHOP_BUY>({this, &ArenaShopUIForm::OnMsgArenaShopItemBuyRequest});
}

void ArenaShopUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &ArenaShopUIForm::SendGetArenaShopRequest});
}

void ArenaShopUIForm::Opened() {
  HOTFIX(this);
  buyPanel->Close();
  infoShopItems.LeavePicture();
  if (HasDayTurned()) infoShopItems.Clear();
  UpdateArenaCoin();
  SendGetArenaShopRequest();
}

void ArenaShopUIForm::SendGetArenaShopRequest() {
  HOTFIX(this);
  if (IsShown()) Requests::Send(Network::C2S_GET_ARENASHOP_BUY_LIST{Player().Pid});
}

void ArenaShopUIForm::OnMsgGetArenaShopItemListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_ARENASHOP_BUY_LIST>(message);
  if (!reply) return;
  Model::IdMap<std::int32_t> bought;
  for (const auto& offer : reply->ShopItemList) bought[offer.Id] = offer.BuyLimitNum;
  Player().ArenaCoin = reply->ArenaCoin;
  UpdateArenaCoin();
  infoShopItems.Clear();
  const auto* offers = SysDefine::shopMap.Find(static_cast<std::int32_t>(Model::ShopType::Arena));
  if (!offers) return;
  for (const auto& offer : *offers) {
    const auto goods = ShopHelper::Offer(offer, Model::CountOf(bought, offer->id));
    if (!goods) continue;
    auto& row = infoShopItems.Add();
    row.Load(goods);
    row.clickBuyCallBack = [this, &row] { OnClickBuy(row); };
  }
}

void ArenaShopUIForm::UpdateArenaCoin() {
  HOTFIX(this);
  if (const auto badge = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_ARENA_COIN))
    arenaCoinRoot->Load(std::make_shared<Model::ItemData>(badge, Player().ArenaCoin));
}

void ArenaShopUIForm::OnClickBuy(const InfoShopItem& row) {
  HOTFIX(this, row);
  if (row.data->buyLimitNum == 0)
    return Global::SysHelper::Tips(Global::SysHelper::GetLanguage()->language1503);
  buyPanel->Open(row.data);
}

void ArenaShopUIForm::SendArenaShopItemBuyRequest(const Model::ShopItemData& offer, std::int32_t count) {
  HOTFIX(this, offer, count);
  Requests::SendOnce(Network::C2S_ARENASHOP_BUY{Player().Pid, offer.staticData->id, count}, this);
}

/// The town's shop can sell badges' goods, too, and hears of its purchases itself.
void ArenaShopUIForm::OnMsgArenaShopItemBuyRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_ARENASHOP_BUY>();
  if (!request || !Requests::IsAnswerTo(*this)) return;
  const auto offer = Model::Row<Model::IShop>(request->Id);
  if (!Network::ReadOrTip<Network::S2C_ARENASHOP_BUY>(message) || !offer) return;
  ShopHelper::Settle(*offer, request->count);
  for (const auto& row : infoShopItems.rows) {
    if (row->data->staticData->id != offer->id || row->data->buyLimitNum <= 0) continue;
    row->data->buyLimitNum -= request->count;
    row->UpdateInfo();
  }
  UpdateArenaCoin();
  SendMessage(SysDefine::MSG_ARENA_BUY_SHOPITEM);
}

}  // namespace View
