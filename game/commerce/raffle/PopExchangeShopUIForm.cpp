#include "game/commerce/raffle/PopExchangeShopUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Player.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Row;
using Network::Requests;

void PopExchangeShopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  IniShopCardId();
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopExchangeShopUIForm::UpdateOwnCoin});
  whileAlive.Hear(SysDefine::MSG_GET_CARD_LIST, {this, &PopExchangeShopUIForm::UpdateCards});
  whileAlive.Hear<Network::S2C_PropExchange>({this, &PopExchangeShopUIForm::OnMsgShopExchange});
}

void PopExchangeShopUIForm::Opened() {
  HOTFIX(this);
  UpdateOwnCoin(SysDefine::DEL_EXCHANGE_SHOP_UIFORM);
  StartRoutine(IniShop());
}

void PopExchangeShopUIForm::Hidden() {
  HOTFIX(this);
  cards.Clear();
}

void PopExchangeShopUIForm::IniShopCardId() {
  HOTFIX(this);
  for (const auto& row : Model::Rows<Model::IShop>())
    if (row->shop_type == static_cast<std::int32_t>(Model::ShopType::Exchange) &&
        Control::ShopHelper::Offer(row, 0) && Row<Model::ICard>(row->award[0]))
      _lisShop.push_back(row);
}

/// One a frame, so that the page is there at once.
Engine::Routine PopExchangeShopUIForm::IniShop() {
  HOTFIX_TASK(this);
  cards.Clear();
  for (const auto& offer : _lisShop) {
    auto& cell = cards.Add();
    cell.Offer(*offer);
    cell.onTap = [this, card = offer->award[0]] { GoCardDetail(card, 1); };
    cell.onExchange = [this, id = offer->id] { SendMsgShopExchange(id, 1); };
    co_await Engine::EndOfFrame();
  }
}

void PopExchangeShopUIForm::UpdateCards() {
  HOTFIX(this);
  for (std::size_t i = 0; i < cards.rows.size(); ++i) cards.rows[i]->Offer(*_lisShop[i]);
}

void PopExchangeShopUIForm::UpdateOwnCoin(const std::string& key) {
  HOTFIX(this, key);
  if (key != SysDefine::DEL_EXCHANGE_SHOP_UIFORM || !IsShown()) return;
  if (const auto coin = Row<Model::IItem>(coinId)) UIFW::UIHelps::SetIcon(*img_coin_Icon, coin->icon);
  tex_coin_Num->text =
      SysHelper::NumericalConversion(SysHelper::GetAppointPropNum(coinId), SysDefine::strUnits);
}

void PopExchangeShopUIForm::GoCardDetail(std::int32_t selectCardId, std::int32_t whereLis) {
  HOTFIX(this, selectCardId, whereLis);
  SysDefine::patnerSelectCardID = selectCardId;
  SysDefine::patnerWhereLis = whereLis;
  SysDefine::cardShowEntrance = 2;
  SysDefine::lisSortDownCard.clear();
  for (const auto& offer : _lisShop) SysDefine::lisSortDownCard.push_back(offer->award[0]);
  CloseUIForm();
  OpenUIForm("PartnerRoleInfoUIForm");
}

void PopExchangeShopUIForm::SendMsgShopExchange(std::int32_t goodsId, std::int32_t exchangeNum) {
  HOTFIX(this, goodsId, exchangeNum);
  Requests::SendOnce(Network::C2S_PropExchange{Model::Player().Pid, goodsId, exchangeNum}, this);
}

/// Whoever hasn't got enough learns it from the server, and here how to get more.
void PopExchangeShopUIForm::OnMsgShopExchange(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_PropExchange>();
  const auto offer =
      request && Requests::IsAnswerTo(*this) ? Row<Model::IShop>(request->ShopItemId) : nullptr;
  if (!offer) return;
  const auto reply = Network::Read<Network::S2C_PropExchange>(message);
  if (!Network::Succeeded(reply)) {
    Global::Debugger::Log("换购失败：" + std::string(reply ? reply->Msg : ""));
    if (Control::CostHelper::CheckCosts(this, {offer->cost})) Network::TipFailure();
    return;
  }
  for (const auto& cell : cards.rows)
    if (cell->data->id == offer->award[0]) cell->ShowRecruited(true);
  Control::ShopHelper::Welcome(offer->award[0]);
}

}  // namespace View
