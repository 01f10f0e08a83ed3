#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleResult.hpp"
#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/adventure/dungeon/DungeonUIForm.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IDungenoEvent.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"

namespace View {

using Global::SysHelper;
using Model::DungenoEnemyType;
using Model::DungenoEventType;
using Model::Player;
using Network::Requests;

// The row. A press while a request is under way counts for nothing: the reply is about the event pressed
// before.

void DungeonUIForm::SetActions(InfoDungeonEvent& info, const Event& data) {
  HOTFIX(this, info, data);
  info.clickCallBack = [this, data] {
    if (isSending || IsSecondTap()) return;
    currentDungeonEvent = data;
    OnClickEvent();
  };
  info.continueCallBack = [this, data] {
    if (isSending || IsSecondTap()) return;
    currentDungeonEvent = data;
    OnClickEventContinue();
  };
}

/// Nothing when the row has been dealt anew since.
void DungeonUIForm::ChangeNextEvent(const std::shared_ptr<Network::DUNGEON_EventData>& eventData,
                                    std::int32_t eventIndex) {
  HOTFIX(this, eventData, eventIndex);
  const auto place = FindDungeonEventData(eventIndex);
  if (place < 0) return;
  const auto next = eventData ? CreateDungeonEventData(*eventData, eventIndex) : nullptr;
  PlayNextEvent(*infoDungeonEvents.rows[place], next);
  dungeonEvents[place] = next;
}

void DungeonUIForm::PlayNextEvent(InfoDungeonEvent& info, const Event& nextData) {
  HOTFIX(this, info, nextData);
  info.ResetInfo();
  if (!nextData) return info.PlayFadeIn(nullptr);
  info.PlayFadeInOut([&info, nextData] { info.Load(nextData); },
                     [this, &info, nextData] { SetActions(info, nextData); });
}

void DungeonUIForm::OnClickEvent() {
  HOTFIX(this);
  switch (currentDungeonEvent->type) {
    case DungenoEventType::Monster:
      if (combat < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language4220);
      return SendDungeonBattleRequest();
    case DungenoEventType::Upgrade:
      return ShowDungeonUpgradePanel();
    case DungenoEventType::Cure:
      return SendDungeonCureRequest();
    case DungenoEventType::Treasure:
      return SendDungeonTreasureRequest();
    case DungenoEventType::Card:
      return ShowDungeonCardPanel();
    case DungenoEventType::RefreshEvent:
      return SendDungeonRefreshRequest();
    default:
      return;
  }
}

void DungeonUIForm::OnClickEventContinue() {
  HOTFIX(this);
  SendDungeonAbandonEventRequest();
}

// Somebody to feed.

void DungeonUIForm::SendDungeonBattleRequest() {
  HOTFIX(this);
  if (isSending) return;
  const auto& event = *currentDungeonEvent;
  isSending = Requests::SendOnce(
      Network::C2S_DUNGEON_BATTLE_EVENT{Player().Pid, event.enemyId, event.enemyType, event.eventIndex});
}

/// The row comes anew when the party is back from the duel.
void DungeonUIForm::OnMsgDungeonBattleRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_BATTLE_EVENT>(message);
  if (!reply) return;
  const auto asked = Requests::Answered<Network::C2S_DUNGEON_BATTLE_EVENT>();
  const auto enemyType = asked                 ? asked->EnemyType
                         : currentDungeonEvent ? currentDungeonEvent->enemyType
                                               : static_cast<std::int32_t>(DungenoEnemyType::Monster);
  const bool isBoss = enemyType == static_cast<std::int32_t>(DungenoEnemyType::Boss);
  if (IsShown()) Control::DuelBuilder::Enter(Control::DuelBuilder::Dungeon(*reply, isBoss ? BossId() : 0));
  const bool isWon = reply->BattleResult == static_cast<std::int32_t>(Model::BattleResult::Win);
  if (!isBoss || !isWon || !dungenoReawrdData) return;
  isShowDungenoReawrd = true;
  isFinishTold = false;
  SysHelper::SetAppointPropNum(dungenoReawrdData->value2);
}

// Strength that comes back.

void DungeonUIForm::SendDungeonCureRequest() {
  HOTFIX(this);
  if (!isSending)
    isSending =
        Requests::SendOnce(Network::C2S_DUNGEON_CURE_EVENT{Player().Pid, currentDungeonEvent->eventIndex});
}

void DungeonUIForm::OnMsgDungeonCureRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_CURE_EVENT>(message);
  const auto asked = Requests::Answered<Network::C2S_DUNGEON_CURE_EVENT>();
  const auto place = FindDungeonEventData(asked                 ? asked->EventIndex
                                          : currentDungeonEvent ? currentDungeonEvent->eventIndex
                                                                : 0);
  if (!reply || place < 0) return;
  PlayBlack(nullptr, [this, event = dungeonEvents[place], next = reply->NextEvent] {
    SysHelper::Tips(SysHelper::GetLanguage()->language4221);
    Cure(*event);
    ChangeNextEvent(next, event->eventIndex);
  });
}

void DungeonUIForm::Cure(const DungeonEventData& event) {
  HOTFIX(this, event);
  const auto& value = event.staticData->value;
  const float share = value.empty() ? 0 : static_cast<float>(value[0]) / 100;
  combat += static_cast<std::int32_t>(std::floor(share * static_cast<float>(combatMax)));
  combat = std::min(combat, combatMax);
  UpdateUserCombat();
}

// Something to take along.

void DungeonUIForm::SendDungeonTreasureRequest() {
  HOTFIX(this);
  if (!isSending)
    isSending = Requests::SendOnce(
        Network::C2S_DUNGEON_TREASURE_EVENT{Player().Pid, currentDungeonEvent->eventIndex});
}

void DungeonUIForm::OnMsgDungeonTreasureRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_TREASURE_EVENT>(message);
  if (!reply) return;
  Control::RewardHelper::Rewards rewards;
  for (const auto& item : reply->Rewards) rewards.push_back({item.Id, item.Value});
  Control::RewardHelper::Grant(rewards);
  if (const auto asked = Requests::Answered<Network::C2S_DUNGEON_TREASURE_EVENT>())
    ChangeNextEvent(reply->NextEvent, asked->EventIndex);
  UpdateDungeonFinish();
}

// Other events for all.

void DungeonUIForm::SendDungeonRefreshRequest() {
  HOTFIX(this);
  if (isSending) return;
  if (IsBossThere()) return SendDungeonAbandonEventRequest();  // who would go away with the others
  isSending =
      Requests::SendOnce(Network::C2S_DUNGEON_REFRESH_EVENT{Player().Pid, currentDungeonEvent->eventIndex});
}

void DungeonUIForm::OnMsgDungeonRefreshRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_REFRESH_EVENT>(message);
  if (!reply || !IsShown()) return;
  dungeonEvents.clear();
  for (std::int32_t place = 1; const auto& event : reply->NextEvent)
    dungeonEvents.push_back(CreateDungeonEventData(event, place++));
  PlayBlack([this] { UpdateDungeonEvent(); },
            [] { SysHelper::Tips(SysHelper::GetLanguage()->language4222); });
}

void DungeonUIForm::PlayBlack(std::function<void()> whileDark, std::function<void()> afterwards) {
  HOTFIX(this, whileDark, afterwards);
  if (!IsShown()) return;
  blackTween.Kill();
  blackImg->GetNode().SetActive(true);
  blackImg->color.a = 0;
  blackTween = Engine::Tween(*blackImg)
                   .Fade(1, 1)
                   .Then([whileDark = std::move(whileDark)] {
                     if (whileDark) whileDark();
                   })
                   .Fade(0, 1)
                   .Then([this, afterwards = std::move(afterwards)] {
                     blackImg->GetNode().SetActive(false);
                     if (afterwards) afterwards();
                   });
}

// Nothing, thank you.

void DungeonUIForm::SendDungeonAbandonEventRequest() {
  HOTFIX(this);
  if (!isSending)
    isSending =
        Requests::SendOnce(Network::C2S_DUNGEON_ABANDON{Player().Pid, currentDungeonEvent->eventIndex});
}

void DungeonUIForm::OnMsgDungeonAbandonRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_ABANDON>(message);
  if (!reply) return;
  if (const auto asked = Requests::Answered<Network::C2S_DUNGEON_ABANDON>())
    ChangeNextEvent(reply->NextEvent, asked->EventIndex);
  UpdateDungeonFinish();
  CloseAll();
}

}  // namespace View
