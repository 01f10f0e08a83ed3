/*
 * Offers a single pack at a percentage of its price, and lets the player pay for another
 * percentage. Opened asks the server for the state; the answer fills shopData and the counters,
 * and later answers to a refresh or a purchase change just what they concern. Until the first
 * answer shopData is null, so taps and answers that need it check first. Prices are worked out
 * from shopData and the refresh count on each use, so both must be up to date before the labels
 * are drawn.
 */
#include "game/commerce/shops/RandomShopUIForm.hpp"

#include <algorithm>
#include <cmath>

#include "engine/animation/Tween.hpp"
#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRandomDiscount.hpp"
#include "game/model/rows/IRandomShop.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/Question.hpp"

namespace View {

using Control::CostHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::ItemData;
using Model::Player;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

namespace {

/// All that she may ask, and how often.
std::string Odds() {
  const auto all = Model::Rows<Model::IRandomDiscount>();
  std::int32_t sum = 0;
  // The rates are weights, not percentages, so a share can be given only once their sum is known.
  for (const auto& row : all) sum += row->rate;
  std::string text = SysHelper::GetLanguage(3440);
  for (const char* between = "\n"; const auto& row : all) {
    // A discount of 0 has a text of its own. Shares are cut to whole percent: three rows with a
    // rate of 1 each say 33. The max keeps rates that add up to 0 from causing a division by zero.
    text += between + Engine::Format(SysHelper::GetLanguage(row->discount == 0 ? 3442 : 3441), row->discount,
                                     row->rate * 100 / std::max(sum, 1));
    between = "，";
  }
  return text;
}

}  // namespace

void RandomShopUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  refreshTime = Model::Setting(SysDefine::TABLE_RANDOM_SHOP_REFRESH);
  refreshDiscountCountMax = Model::Setting(SysDefine::TABLE_RANDOM_SHOP_REFRESH_COUNT);
  // The coin stays the same, but its amount grows, so it starts at 0 and UpdateDiscount fills it
  // in. The coin's row may be null, which is checked where it is used.
  refreshDiscountCostData = std::make_shared<ItemData>(
      Row<Model::IItem>(Model::Setting(SysDefine::TABLE_RANDOM_SHOP_DISCOUNT)), std::int64_t{0});
  whileAlive.Hear<Network::S2C_RANDOM_SHOP_INFO>({this, &RandomShopUIForm::OnMsgRandomShopInfo});
  whileAlive.Hear<Network::S2C_RANDOM_SHOP_REFRESH>({this, &RandomShopUIForm::OnMsgRefresh});
  whileAlive.Hear<Network::S2C_RANDOM_SHOP_BUY>({this, &RandomShopUIForm::OnMsgBuy});
}

void RandomShopUIForm::Opened() {
  HOTFIX(this);
  discountRoot->SetActive(false);
  HideConfirm();
  // What was loaded earlier is shown at once only if it belongs to the player's current period.
  // Otherwise the offer stays hidden until the answer gets to UpdateUI.
  offer->SetActive(shopData && lastRefreshTime == Player().LastRefreshRandomShopTime);
  if (offer->IsActiveSelf()) ShowTime();
  Requests::Send(Network::C2S_RANDOM_SHOP_INFO{Player().Pid});
}

void RandomShopUIForm::OnMsgRandomShopInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_RANDOM_SHOP_INFO>(message);
  if (!IsShown() || !Network::Succeeded(reply)) return;
  const auto pack = Row<Model::IRandomShop>(reply->RandomShopId);
  const auto discount = Row<Model::IRandomDiscount>(reply->RandomDicountId);
  // coin is null also for an unknown pack or a cost without an amount, so the check below covers
  // pack and cost[1] too.
  const auto coin = pack && pack->cost.size() > 1 ? Row<Model::IItem>(pack->cost[0]) : nullptr;
  if (!coin || !discount) return CloseUIForm();  // her wagon is empty
  shopData = std::make_shared<Model::RandomShopData>();
  shopData->staticData = pack;
  shopData->discountData = discount;
  shopData->costData = std::make_shared<ItemData>(coin, pack->cost[1]);
  for (const auto& goods : pack->award)
    if (const auto item = goods.size() > 1 ? Row<Model::IItem>(static_cast<std::int32_t>(goods[0])) : nullptr)
      shopData->award.push_back(std::make_shared<ItemData>(item, goods[1]));
  refreshDiscountCount = reply->RefreshDiscountCount;
  lastRefreshTime = reply->LastRefreshTime;
  // The number is kept in two places, and OnMsgBuy has to lower both together.
  Player().randomShopBuyCount = buyCount = reply->BuyCount;
  isSkip = reply->IsSkip == 1;
  UpdateUI();
  EachSecond({this, &RandomShopUIForm::ShowTime});
}

void RandomShopUIForm::UpdateUI() {
  HOTFIX(this);
  offer->SetActive(true);
  infoItems.Clear();
  for (const auto& goods : shopData->award) {
    auto& cell = infoItems.Add();
    cell.ResetInfo();
    cell.Load(goods);
    // The id is copied into the callback, as goods is a reference that ends with the loop, long
    // before a tap.
    cell.sourceCallback = [this, id = goods->staticData->id] { UIHelps::GotoGetStuffPathUIForm(this, id); };
  }
  costRoot->Load(shopData->costData);
  oddsText->text = Odds();
  UpdateRefreshCount();
  UpdateDiscount();
  UpdateBuyState();
}

void RandomShopUIForm::UpdateRefreshCount() {
  HOTFIX(this);
  // Shows what is left, not what was used: 3 used out of 10 reads 7/10. With none left the price
  // is hidden too, since OnClickRefresh refuses then.
  refreshDiscountCountText->text = std::to_string(refreshDiscountCountMax - refreshDiscountCount) + "/" +
                                   std::to_string(refreshDiscountCountMax);
  refreshCost->GetNode().SetActive(refreshDiscountCount < refreshDiscountCountMax);
}

/// Stamped onto the price.
void RandomShopUIForm::UpdateDiscount() {
  HOTFIX(this);
  // The discount is the part still to be paid: 30 asks for 30% of the price, and 0 makes the pack
  // free, with its own text and icon.
  const auto discount = shopData->discountData->discount;
  discountText->text =
      discount == 0 ? std::string(SysHelper::GetLanguage()->language3407) : std::to_string(discount) + "%";
  discountCostValue->text = std::to_string(Price());
  discountIcon->SetActive(discount != 0);
  discountFreeIcon->SetActive(discount == 0);
  refreshDiscountCostData->itemValue = RefreshPrice();
  if (refreshDiscountCostData->staticData) refreshCost->Load(refreshDiscountCostData);
  discountRoot->SetActive(true);
  discountRoot->SetLocalScale({5, 5, 1});
  Engine::Tween(*discountRoot).Scale(1, 0.25f);
}

void RandomShopUIForm::UpdateBuyState() {
  HOTFIX(this);
  // A sold out pack has no use for another discount. The buy button isn't switched off here, as
  // OnClickBuy answers with a tip.
  refreshDiscountBtn->interactable = buyCount > 0;
  cantBuyRoot->SetActive(buyCount < 1);
}

bool RandomShopUIForm::ShowTime() {
  HOTFIX_RETURN(bool, this);
  // The end of the period less the present time: a refresh at 1000 with a period of 600 leaves 90
  // seconds at 1510. Past the end it stays at 0.
  const auto left = std::max(lastRefreshTime + refreshTime - Player().Timestamp(), 0);
  refreshTimeText->text = UIHelps::TimeFormatConvert(left, "{0:D2}:{1:D2}:{2:D2}");
  return left > 0;
}

/// In single precision, as the server reckons.
std::int64_t RandomShopUIForm::Discounted(std::int32_t discount, std::int64_t price) {
  HOTFIX_RETURN(std::int64_t, discount, price);
  const float part = static_cast<float>(discount) / 100;
  // Rounded down: 35% of 99 is 34.65 and gives 34. Doubles or whole numbers could round
  // differently here, and the price shown would then part from the server's.
  return static_cast<std::int64_t>(std::floor(part * static_cast<float>(price)));
}

std::int64_t RandomShopUIForm::Price() const {
  HOTFIX_RETURN(std::int64_t, this);
  return Discounted(shopData->discountData->discount, shopData->costData->itemValue);
}

std::int64_t RandomShopUIForm::RefreshPrice() const {
  HOTFIX_RETURN(std::int64_t, this);
  const auto price = Row<Model::IMisc_conf>(SysDefine::TABLE_RANDOM_SHOP_DISCOUNT);
  const std::int64_t first = price && price->value.size() > 1 ? price->value[1] : 0;
  // Doubles with each refresh: a first price of 10 becomes 20, 40 and 80. The clamp keeps the
  // shift within 0 to 30, so the price stops growing after 30 refreshes. Without a price in the
  // table it is 0.
  return first << std::clamp(refreshDiscountCount, 0, 30);
}

// Another discount.

void RandomShopUIForm::OnClickRefresh() {
  HOTFIX(this);
  constexpr std::int32_t goodEnough = 30;
  // While the state is being asked for, shopData may still be that of an earlier period, so a tap
  // is dropped.
  if (!shopData || Requests::IsUnderWay<Network::C2S_RANDOM_SHOP_INFO>()) return;
  const auto texts = SysHelper::GetLanguage();
  if (refreshDiscountCount >= refreshDiscountCountMax) return SysHelper::Tips(texts->language3408);
  const auto discount = shopData->discountData->discount;
  if (discount == 0) return SysHelper::Tips(texts->language3409);
  // A part of 30% or less is good enough to ask before giving it up; from 31% on it is refreshed
  // at once.
  if (isSkip || discount > goodEnough) return Refresh(isSkip);
  // isSkip is false whenever this is reached, so the toggle starts switched off.
  skipToggle->SetOn(isSkip);
  // The condition handed over fails once an answer brings another lastRefreshTime, as the question
  // was about the discount of the old period.
  UIFW::Question::Ask(*refreshConfirmPanel,
                      [this, since = lastRefreshTime] { return lastRefreshTime == since; });
}

void RandomShopUIForm::OnClickConfirmRefresh() {
  HOTFIX(this);
  Refresh(skipToggle->IsOn());
}

void RandomShopUIForm::HideConfirm() {
  HOTFIX(this);
  refreshConfirmPanel->SetActive(false);
}

void RandomShopUIForm::Refresh(bool isSkipWanted) {
  HOTFIX(this, isSkipWanted);
  const auto& coin = refreshDiscountCostData->staticData;
  // Paying is checked before the panel is hidden, so the question isn't taken away from a player
  // who can't afford it.
  if (!coin || !CostHelper::CheckCost(this, coin->id, RefreshPrice())) return;
  HideConfirm();
  if (Requests::IsUnderWay<Network::C2S_RANDOM_SHOP_REFRESH>()) return;
  // The choice is kept only when a request is about to go out with it. The next info reply
  // overwrites it with IsSkip.
  isSkip = isSkipWanted;
  Requests::SendOnce(Network::C2S_RANDOM_SHOP_REFRESH{Player().Pid, isSkip ? 1 : 0});
}

void RandomShopUIForm::OnMsgRefresh(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_RANDOM_SHOP_REFRESH>(message);
  const auto discount = reply ? Row<Model::IRandomDiscount>(reply->RandomDicountId) : nullptr;
  if (!discount || !shopData) return;
  shopData->discountData = discount;
  // Has to come before the two updates: both read the count, and the next refresh price depends on
  // it.
  ++refreshDiscountCount;
  UpdateDiscount();
  UpdateRefreshCount();
}

// The pack.

void RandomShopUIForm::OnClickBuy() {
  HOTFIX(this);
  if (!shopData || Requests::IsUnderWay<Network::C2S_RANDOM_SHOP_INFO>()) return;
  if (buyCount < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language3405);
  if (!CostHelper::CheckCost(this, shopData->costData->staticData->id, Price())) return;
  Requests::SendOnce(Network::C2S_RANDOM_SHOP_BUY{Player().Pid});
}

void RandomShopUIForm::OnMsgBuy(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_RANDOM_SHOP_BUY>(message) || !shopData) return;
  // The reply isn't read for a number, so the one here is lowered by one, before UpdateBuyState
  // reads it.
  Player().randomShopBuyCount = --buyCount;
  UpdateBuyState();
  Network::Net_Helps::SendMsgBackpack();
  Control::RewardHelper::Show(shopData->staticData->award);
  SendMessage(SysDefine::MSG_UPDATE_RANDOM_SHOP);
}

}  // namespace View
