// Purchases, and the gifts that come with them and with the first seven days.
#include <algorithm>

#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/pay/MonthCardData.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Account.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace Network {

using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

namespace {

/// The text that chat lines carry: when each card ends, by its id.
std::string MonthCardText() {
  std::string text;
  for (const auto& [key, card] : Player().MonthCards)
    text += (text.empty() ? "\"" : ",\"") + std::to_string(card->staticData->id) +
            "\":" + std::to_string(card->endTime);
  return "{" + text + "}";
}

/// A card that still runs goes on from its end.
void ExtendMonthCard(std::int32_t payId) {
  constexpr std::int32_t secondsOfDay = 86400;
  auto& cards = Player().MonthCards;
  const auto bought =
      std::ranges::find_if(cards, [&](const auto& entry) { return entry.second->staticData->id == payId; });
  if (bought == cards.end()) return;
  Model::MonthCardData& card = *bought->second;
  card.endTime = std::max(card.endTime, Player().Timestamp()) + card.staticData->time * secondsOfDay;
  Player().MonthCardMapStr = MonthCardText();
  Post(SysDefine::MSG_UPDATE_MONTHCARD);
}

}  // namespace

void Net_Helps::OnMsgPayPropFall(const std::string& message) {
  HOTFIX(message);
  const auto push = Read<S2C_PayPropFall>(message);
  if (!push) return;
  auto& rewards = SysDefine::dicRewardProp;
  rewards.clear();
  for (const auto& [id, count] : push->Props) rewards[id] += count;
  ExtendMonthCard(push->PayId);
  if (const auto* diamonds = rewards.Find(Model::ItemIds::diamond))
    Player().Diamonds += static_cast<std::int32_t>(*diamonds);
  UIFW::UIHelps::GoToGetRewardUIForm();
  SysDefine::actNormalHandle(SysDefine::DEL_UPDATE_PAY_PAGE);
  Post(SysDefine::MSG_MAIN_ITEM_REFRESH);
  Post(SysDefine::MSG_PAY_PROP_FALL);
}

void Net_Helps::OnMsgPayNotice(const std::string& message) {
  HOTFIX(message);
  const bool paid = Succeeded(Read<S2C_PayNotice>(message));
  Debugger::Log(paid ? "支付成功" : "支付失败");
  const auto texts = SysHelper::GetLanguage();
  SysHelper::Tips(paid ? texts->language139 : texts->language140);
  if (paid) SendMsgFirstPay();
}

void Net_Helps::OnMsgFirstPay(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_FirstPay>(message);
  if (!reply) return;
  Player().lisRechargedIds = ReadList(reply->BuyedPayids);
  SysDefine::actStrHandle(SysDefine::DEL_MAIN_CITY_FIRST_PAY_RED_DOT, message);
  SysDefine::actStrHandle(SysDefine::DEL_FIRST_CHARGE_UIFORM_UPDATE, message);
}

void Net_Helps::OnMsgSevenDay(const std::string& message) {
  HOTFIX(message);
  const auto reply = Read<S2C_SevenDayLogin>(message);
  if (!Succeeded(reply)) return TipFailure();
  Player().sevenDayGainRewards = reply->getedAward;
  SysDefine::actStrHandle(SysDefine::DEL_MAIN_CITY_SEVEN_DAY_RED_DOT, message);
  SysDefine::actStrHandle(SysDefine::DEL_SEVEN_DAY_PAGE_INI, message);
}

void Net_Helps::OnMsgS2C_GetLoginAward(const std::string& message) {
  HOTFIX(message);
  if (SysDefine::actStrHandle.Empty()) return;
  SendMsgSevenDay();
  SysDefine::actStrHandle(SysDefine::DEL_SEVEN_DAY_PAGE_UPDATE, message);
}

}  // namespace Network
