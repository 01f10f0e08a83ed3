/*
 * Sells one fixed item, as many as the player picks. Opened looks up the item, its offer and the
 * coin, and closes the form if one is missing; the other methods read targetItem and shop without
 * a check and rely on that. A change of the amount redraws the price. A purchase goes to the
 * server, whose answer either closes the form or leads to the ways of getting the coin.
 */
#include "game/commerce/shops/PopPropPurchaseUIForm.hpp"

#include "engine/core/Format.hpp"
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
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Player.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysHelper;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

void PopPropPurchaseUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate, Mode::ReverseChange);
  whileAlive.Hear(amount->onChanged, {this, &PopPropPurchaseUIForm::ShowPrice});
  whileAlive.Hear(Global::SysDefine::MSG_CAUGHT_UP, {this, &PopPropPurchaseUIForm::ShowOwned});
  whileAlive.Hear<Network::S2C_PropExchange>({this, &PopPropPurchaseUIForm::OnMsgPropExchange});
}

void PopPropPurchaseUIForm::Opened() {
  HOTFIX(this);
  // Each lookup gives null if the one before it did, so the check on coin covers the item, the
  // offer and the presence of cost[1] as well.
  targetItem = Row<Model::IItem>(Global::SysDefine::propExchangeId);
  shop = targetItem ? Row<Model::IShop>(targetItem->quick_buy) : nullptr;
  const auto coin = shop && shop->cost.size() > 1 ? Row<Model::IItem>(shop->cost[0]) : nullptr;
  if (!coin) return CloseUIForm();
  UIHelps::ColorAssiForItem(*targetItem, *purchase_item);
  UIHelps::SetIcon(*img_icon, targetItem->icon);
  UIHelps::SetIcon(*img_consumIcon, coin->icon);
  tex_name->text = targetItem->name;
  amount->Offer(1, Control::ShopHelper::mostAtOnce, 1);
  ShowOwned();
}

void PopPropPurchaseUIForm::ShowOwned() {
  HOTFIX(this);
  // The message is also heard while the form is hidden, when targetItem may not be set yet.
  if (!IsShown()) return;
  tex_haveNum->text =
      Engine::Format(SysHelper::GetLanguage()->language3403, SysHelper::GetAppointPropNum(targetItem->id));
  ShowPrice(amount->Amount());
}

void PopPropPurchaseUIForm::ShowPrice(std::int64_t count) {
  HOTFIX(this, count);
  using Control::CostHelper;
  // cost holds the coin's id and the price of one lot: at a price of 20, a count of 3 shows 60.
  CostHelper::Show(*tex_consumNum, shop->cost[0], count * shop->cost[1], CostHelper::Order::NeededOnly);
}

void PopPropPurchaseUIForm::OnClickPurchase() {
  HOTFIX(this);
  if (Requests::IsUnderWay<Network::C2S_PropExchange>()) return;
  Requests::SendOnce(
      Network::C2S_PropExchange{Model::Player().Pid, shop->id, static_cast<std::int32_t>(amount->Amount())},
      this);
}

/// The server knows whether the player can pay. Whoever can't is shown how to.
void PopPropPurchaseUIForm::OnMsgPropExchange(const std::string& message) {
  HOTFIX(this, message);
  // Other forms send the same request, so an answer to one of theirs is left alone.
  if (!Requests::IsAnswerTo(*this)) return;
  const auto reply = Network::Read<Network::S2C_PropExchange>(message);
  if (Network::Succeeded(reply)) {
    Network::Net_Helps::SendMsgBackpack();
    // The form may have been closed while the request was under way. The tip is due all the same.
    if (IsShown()) CloseUIForm();
    return SysHelper::Tips(SysHelper::GetLanguage()->language130);
  }
  Global::Debugger::Log("换购失败：" + std::string(reply ? reply->Msg : ""));
  if (IsShown()) UIHelps::GotoGetStuffPathUIForm(this, shop->cost[0]);
}

}  // namespace View
