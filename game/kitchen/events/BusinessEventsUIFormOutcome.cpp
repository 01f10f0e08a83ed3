#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"

#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/events/BusinessEventsUIForm.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBusiness_buff.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Customers.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;

namespace {

/// How a choice ends.
enum Ending { TakeAway = 1, Guest, Decline, Buff, OtherBuff, Battle, OtherBattle };

std::string Line(const std::vector<std::vector<std::string>>& lines, std::size_t index) {
  return index < lines.size() && !lines[index].empty() ? lines[index].front() : "";
}

}  // namespace

void BusinessEventsUIForm::OnMsgUserEventSelect(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  answer.isHeard = true;
  const auto reply = Network::Read<Network::S2C_UserEventSelect>(message);
  if (!reply || !answer.event) return;
  const bool canFail = answer.event->event_type <= static_cast<int>(BusinessEventType::SpecialCustomer);
  if (reply->Result != 1 && reply->Result != 2) return;
  if (reply->Result == 2 && !canFail) return Network::TipFailure();
  SendMessage(SysDefine::MSG_FINISH_BUSINESS_EVENT);
  UpdateResultUI(reply->Result == 1);
  if (!GetActiveSelf()) Settle();
}

void BusinessEventsUIForm::UpdateResultUI(bool success) {
  HOTFIX(this, success);
  const auto& event = *answer.event;
  isSuccess = success;
  isSettled = false;
  eventTipRoot->SetActive(true);
  switch (answer.result) {
    case TakeAway:
    case Guest:
      eventTipContent->text = Line(event.dialogue, success ? 0 : 1);
      if (success) SysHelper::SetAppointPropNum(answer.cost.dish, -answer.cost.count);
      break;
    case Decline:
      eventTipContent->text = Line(event.dialogue, 2);
      break;
    case Buff:
    case OtherBuff: {
      const auto choice = static_cast<std::size_t>(answer.choice);
      const auto buff =
          choice < event.buff_bonus.size() ? Row<Model::IBusiness_buff>(event.buff_bonus[choice]) : nullptr;
      eventTipContent->text = (event.buff_tips.empty() ? "" : event.buff_tips.front()) +
                              std::to_string(buff ? buff->effect : 0) + "%";
      break;
    }
    case Battle:
      eventTipContent->text = Line(event.dialogue, 0);
      break;
    case OtherBattle:
      eventTipContent->text = Line(event.dialogue, 1);
      break;
  }
}

void BusinessEventsUIForm::OnClickEventTipConfirm() {
  HOTFIX(this);
  if (answer.result < Battle) return CloseUIForm();
  if (isSending) return;
  isSending = true;
  Network::Requests::SendOnce(
      Network::C2S_BusinessBattle{Player().Pid, answer.result, answer.choice + 1, answer.event->id});
}

void BusinessEventsUIForm::Settle() {
  HOTFIX(this);
  if (std::exchange(isSettled, true) || answer.result >= Battle) return;
  const auto settled = std::exchange(answer, {});
  if (settled.result == TakeAway || settled.result == Guest) {
    const auto& consolation = settled.event->failed_bonus;
    if (isSuccess) {
      ClickDropGold(settled.cost.dish, settled.cost.count, settled.shopId);
    } else if (consolation.size() >= 2) {
      Reward(consolation[0], consolation[1]);
    }
    if (isSuccess && settled.result == TakeAway) SendMessage(SysDefine::MSG_UPDATE_ORDER);
  }
  Network::Net_Helps::SendMsgNextEventRefreshTime();
}

void BusinessEventsUIForm::PayUnheard() {
  HOTFIX(this);
  if (!answer.event || answer.isHeard || Network::Requests::IsUnderWay<Network::C2S_UserEventSelect>())
    return;
  const auto lost = std::exchange(answer, {});
  const auto& present = Player().businessEventState.currentEvent;
  const bool isGone = !present || present->id != lost.event->id;
  if (isGone && lost.canPay) ClickDropGold(lost.cost.dish, lost.cost.count, lost.shopId);
}

void BusinessEventsUIForm::ClickDropGold(std::int32_t foodId, std::int32_t foodValue, std::int32_t shopId) {
  HOTFIX(this, foodId, foodValue, shopId);
  const auto* shop = SysDefine::dicShops.Find(shopId);
  const auto food = Row<Model::IFood>(foodId);
  if (!shop || !food || food->price.empty()) return;
  // Stock is shared, so the dish needn't be known in this very restaurant.
  const auto* levels = Player().dicDevelopFoodsLev.Find(shopId);
  const auto* level = levels ? levels->Find(foodId) : nullptr;
  const auto row =
      std::min(static_cast<std::size_t>(level ? std::max(*level, 1) : 1), food->price.size()) - 1;
  const auto worth = static_cast<float>(foodValue * food->price[row].at(1));
  const auto& places = (*shop)->map->event_born_pos;
  for (int coins = Model::ValueOf(SysDefine::businessEventGoldNum); coins > 0 && !places.empty(); --coins)
    (*shop)->aiManager->DropGold(worth, places.back(), Control::GoldType::FixValue);
}

void BusinessEventsUIForm::Reward(std::int32_t item, std::int64_t count) {
  HOTFIX(this, item, count);
  Control::RewardHelper::Grant({{item, count}});
}

// Some visitors want to be beaten.

void BusinessEventsUIForm::OnMsgChapterBattle(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_ChapterBattle>(message);
  if (!reply || !answer.event || answer.result < Battle) return;
  const auto settled = std::exchange(answer, {});
  isSettled = true;
  isRewardCounted = false;
  constexpr std::int32_t won = 1;
  battleRewards = reply->End == won ? settled.event->succeed_bonus : settled.event->failed_bonus;
  SendMessage(SysDefine::MSG_FINISH_BUSINESS_EVENT);  // whoever wanted a duel is served only now
  if (!IsShown()) OnMsgBattleFinish();
  if (IsShown())
    Control::DuelBuilder::Enter(
        Control::DuelBuilder::Chapter(*reply, settled.event->monster_id, settled.event->battle_scene));
  Network::Net_Helps::SendMsgNextEventRefreshTime();
}

/// The server's list of all items has what the duel brings.
void BusinessEventsUIForm::OnMsgBackpack() {
  HOTFIX(this);
  isRewardCounted = true;
}

std::vector<std::int32_t> BusinessEventsUIForm::TakeBattleReward() {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  const auto reward = std::exchange(battleRewards, {});
  if (reward.size() >= 2 && !isRewardCounted) SysHelper::SetAppointPropNum({reward});
  return reward;
}

void BusinessEventsUIForm::OnMsgBattleFinish() {
  HOTFIX(this);
  const auto reward = TakeBattleReward();
  if (reward.size() < 2) return;
  CloseUIForm();
  Control::RewardHelper::Show({{reward[0], reward[1]}});
}

}  // namespace View
