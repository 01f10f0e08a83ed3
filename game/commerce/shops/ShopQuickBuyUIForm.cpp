/*
 * Buys a single offer on the spot. The offer travels over the BlackBoard: Offer puts it there
 * before showing the form, and Opened takes it into shopItem. How many are left is unknown until
 * the server answers; buyLimitNum stays empty till then, and OnClickBuy sends nothing. Afterwards
 * each confirmed purchase lowers the number here without asking again.
 */
#include "game/commerce/shops/ShopQuickBuyUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Player.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;
using Network::Requests;

void ShopQuickBuyUIForm::Offer(const std::shared_ptr<Model::IShop>& offer) {
  HOTFIX(offer);
  Global::BlackBoard::Instance().quickShopItem = offer;
  UIFW::UIManager::GetInstance().ShowUIForm_("ShopQuickBuyUIForm");
}

void ShopQuickBuyUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear(amount->onChanged, [this](std::int64_t) { UpdateUI(); });
  // Heard for as long as the form lives, so that a purchase is still settled if its answer comes
  // after closing.
  whileAlive.Hear<Network::S2C_PropExchange>({this, &ShopQuickBuyUIForm::OnMsgPropExchange});
}

void ShopQuickBuyUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Global::SysDefine::MSG_CAUGHT_UP, {this, &ShopQuickBuyUIForm::UpdateUI});
  whileShown.Hear<Network::S2C_GET_SHOP_BUY_LIMIT>({this, &ShopQuickBuyUIForm::OnMsgShopBuyLimit});
  whileShown.Hear(Global::SysDefine::MSG_NEW_DAY, {this, &ShopQuickBuyUIForm::SendBuyLimit});
}

void ShopQuickBuyUIForm::Opened() {
  HOTFIX(this);
  shopItem = Global::BlackBoard::Instance().quickShopItem;
  // The number left of an earlier offer mustn't count for this one.
  buyLimitNum.reset();
  buylimitText->text = "";
  // The offer is built just to test the row. A null row, unknown goods or a missing price all give
  // null, and UpdateUI reads those entries without a check.
  if (!Control::ShopHelper::Offer(shopItem, 0)) return CloseUIForm();
  amount->Offer(0, 1, 1);
  UpdateUI();
  SendBuyLimit();
}

void ShopQuickBuyUIForm::SendBuyLimit() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_SHOP_BUY_LIMIT{Player().Pid});
}

void ShopQuickBuyUIForm::OnMsgShopBuyLimit(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_SHOP_BUY_LIMIT>(message);
  if (!reply || !shopItem) return;
  const auto& all = reply->ShopItemList;
  const auto bought = std::ranges::find(all, shopItem->id, &Network::S2C_GET_SHOP_BUY_LIMIT_ShopItemData::Id);
  // An offer that the reply doesn't list counts as not bought yet. With a limit of 5 and 2 bought,
  // 3 are left.
  ShowLeft(shopItem->buy_limit - (bought == all.end() ? 0 : bought->BuyCount));
}

void ShopQuickBuyUIForm::ShowLeft(std::int32_t count) {
  HOTFIX(this, count);
  buyLimitNum = std::max(count, 0);
  buylimitText->text = Engine::Format(SysHelper::GetLanguage()->language3424, *buyLimitNum);
  // The picker starts at 1 if any are left and at 0 if not, in which case OnClickBuy shows a tip
  // instead of sending.
  amount->Offer(0, *buyLimitNum, std::min(*buyLimitNum, 1));
  UpdateUI();
}

/// How many the player has, and what more would cost.
void ShopQuickBuyUIForm::UpdateUI() {
  HOTFIX(this);
  const auto goods = shopItem->award[0];
  // The cell shows how many the player owns, not how many a lot holds.
  infoItem->Load(std::make_shared<Model::ItemData>(Model::Row<Model::IItem>(goods),
                                                   SysHelper::GetAppointPropNum(goods)));
  infoCost->Show(shopItem->cost[0], shopItem->cost[1] * amount->Amount());
}

void ShopQuickBuyUIForm::OnClickBuy() {
  HOTFIX(this);
  if (!buyLimitNum || Requests::IsUnderWay<Network::C2S_PropExchange>()) return;
  const auto count = static_cast<std::int32_t>(amount->Amount());
  if (count < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language3404);
  if (!Control::CostHelper::CheckCost(this, shopItem->cost[0], std::int64_t{shopItem->cost[1]} * count))
    return;
  Requests::SendOnce(Network::C2S_PropExchange{Player().Pid, shopItem->id, count}, this);
}

void ShopQuickBuyUIForm::OnMsgPropExchange(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_PropExchange>();
  if (!request || !Requests::IsAnswerTo(*this)) return;
  // The offer is taken from the request, not from shopItem: the form may have been opened for
  // something else while the answer was on its way.
  const auto offer = Model::Row<Model::IShop>(request->ShopItemId);
  if (!Network::ReadOrTip<Network::S2C_PropExchange>(message) || !offer) return;
  Control::ShopHelper::Settle(*offer, request->ShopItemNum);
  // For the same reason the number is lowered only if the offer on show is the one bought, and
  // only if its limit has come in.
  if (buyLimitNum && shopItem->id == offer->id) ShowLeft(*buyLimitNum - request->ShopItemNum);
  SendMessage(Global::SysDefine::MSG_FINSIH_QUICK_BUY);
}

}  // namespace View
