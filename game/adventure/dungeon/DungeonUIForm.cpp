#include "game/adventure/dungeon/DungeonUIForm.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/items/InfoCost.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_advanced.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/ICard_growth.hpp"
#include "game/model/rows/IDungenoEvent.hpp"
#include "game/model/rows/IDungeonBuff.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"
#include "game/ui/Question.hpp"

namespace View {

using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::DungenoEnemyType;
using Model::DungenoEventType;
using Model::Player;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

namespace {

/// An item and how many of it bring the party's strength back; none while the tables lack it.
std::vector<std::int32_t> RebornCost() {
  const auto cost = Model::Settings(SysDefine::TABLE_DUNGEON_REBORN);
  return cost.size() >= 2 ? cost : std::vector<std::int32_t>();
}

}  // namespace

void DungeonUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  UIHelps::MoveByNotch(exitBtn->GetNode());
  dungenoReawrdData = Model::Config().NamedRow<Model::IDungenoEvent>(SysDefine::CONST_DUNGEON_EVENT_REWARD);
  whileAlive.Hear<Network::S2C_DUNGEON_INFO>({this, &DungeonUIForm::OnMsgDungeonInfoRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_UPGRADE_SKILL>(
      {this, &DungeonUIForm::OnMsgDungeonSkillUpgradeRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_ABANDON>({this, &DungeonUIForm::OnMsgDungeonAbandonRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_CURE_EVENT>({this, &DungeonUIForm::OnMsgDungeonCureRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_TREASURE_EVENT>({this, &DungeonUIForm::OnMsgDungeonTreasureRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_CARD_EVENT>({this, &DungeonUIForm::OnMsgDungeonSelectCardRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_REFRESH_EVENT>({this, &DungeonUIForm::OnMsgDungeonRefreshRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_BATTLE_EVENT>({this, &DungeonUIForm::OnMsgDungeonBattleRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_BUFF>({this, &DungeonUIForm::OnMsgDungeonSelectBuffRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_REBORN>({this, &DungeonUIForm::OnMsgDungeonRebornRequest});
  whileAlive.Hear<Network::S2C_DUNGEON_SKIP>({this, &DungeonUIForm::OnMsgDungeonSkipRequest});
}

/// After a duel, too: what it has changed only the server knows.
void DungeonUIForm::Opened() {
  HOTFIX(this);
  music.Play(SysDefine::MUSIC_BG_DUNGEON);
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &DungeonUIForm::SendDungeonInfoRequest});
  whileShown.HearAnswer<Network::C2S_DUNGEON_SKILLS>({this, &DungeonUIForm::OnMsgDungeonSkillsRequest});
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &DungeonUIForm::OnMsgNewDay});
  CloseAll();
  dungeonEvents.clear();
  isDungeonBossFinish = false;
  UpdateUI();
  SendDungeonInfoRequest();
  if (isShowDungenoReawrd) ShowDungeonReward();
}

void DungeonUIForm::Hidden() {
  HOTFIX(this);
  isSending = false;
  if (dungenoRewardPanel) isShowDungenoReawrd |= dungenoRewardPanel->IsActiveSelf();  // nobody has read it
  blackTween.Kill();
  music.End();
}

void DungeonUIForm::OnClickExit() {
  HOTFIX(this);
  CloseUIForm();
}

void DungeonUIForm::CloseAll() {
  HOTFIX(this);
  for (const auto& panel : {abandonPanel, dungeonBuffPanel, dungeonCardPanel, dungeonUpgardePanel,
                            skillDetailPanel, dungenoRewardPanel, skipPanel})
    Close(*panel);
  blackImg->GetNode().SetActive(false);
}

void DungeonUIForm::Ask(Engine::Node& panel) {
  HOTFIX(this, panel);
  UIFW::Question::Ask(
      panel, [this, night = nextRefreshTime] { return nextRefreshTime == night; },
      [this, &panel] { Close(panel); });
}

void DungeonUIForm::Close(Engine::Node& panel) {
  HOTFIX(this, panel);
  if (panel.IsActiveSelf()) closedAt = Engine::Clock::Shared().Real();
  panel.SetActive(false);
}

bool DungeonUIForm::IsSecondTap() const {
  HOTFIX_RETURN(bool, this);
  constexpr double doubleTap = 0.3;
  return Engine::Clock::Shared().Real() - closedAt < doubleTap;
}

// The state of the run.

void DungeonUIForm::SendDungeonInfoRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_DUNGEON_INFO{Player().Pid});
}

void DungeonUIForm::OnMsgDungeonInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_INFO>(message);
  if (!reply) return;
  // A choice out of the pocket stays as far as it was made.
  const bool isAsked = dungeonBuffPanel->IsActiveSelf() && nextRefreshTime == reply->nextRefreshTime &&
                       std::ranges::equal(reply->BuffIds, dungeonBuffs, {}, {},
                                          [](const auto& buff) { return buff->staticData->id; });
  nextRefreshTime = reply->nextRefreshTime;
  // Who is offered depends on the party's averages.
  cardSkillAverageLevel = AverageLevel(reply->CardAverageSkills);
  cardAverageLevel = reply->CardAverageLevel;
  cardAverageAdvanced = reply->CardAverageAdvanced;
  dungeonEvents.clear();
  for (std::int32_t place = 1; const auto& event : reply->Events)
    dungeonEvents.push_back(CreateDungeonEventData(event, place++));
  cardNum = reply->CardNum;
  combat = std::max(reply->Combat, 0);
  combatMax = reply->CombatMax;
  isDungeonBossFinish = reply->IsDungeonBossFinish == 1;
  UpdateUI();
  if (!reply->BuffIds.empty() && !isAsked) {
    CloseAll();
    dungeonBuffs.clear();
    for (const auto id : reply->BuffIds)
      if (const auto row = Row<Model::IDungeonBuff>(id))
        dungeonBuffs.push_back(std::make_shared<Model::DungeonBuffData>(
            row, row->affect.empty() ? nullptr : Row<Model::IAttribution>(row->affect[0])));
    ShowDungeonBuffPanel();
  }
  refreshTimeRoot->SetActive(nextRefreshTime != 0);
  if (nextRefreshTime != 0) StartTickRefreshTime();
}

std::int32_t DungeonUIForm::AverageLevel(const std::vector<std::int32_t>& skills) {
  HOTFIX_RETURN(std::int32_t, skills);
  double sum = 0;
  for (const auto id : skills)
    if (const auto skill = Row<Model::ISkill>(id)) sum += skill->level;
  return skills.empty() ? 1 : static_cast<std::int32_t>(std::ceil(sum / static_cast<double>(skills.size())));
}

DungeonUIForm::Event DungeonUIForm::CreateDungeonEventData(const Network::DUNGEON_EventData& eventData,
                                                           std::int32_t index) const {
  HOTFIX_RETURN(Event, this, eventData, index);
  const auto row = Row<Model::IDungenoEvent>(eventData.EventId);
  if (!row) return nullptr;
  auto event = std::make_shared<DungeonEventData>();
  event->staticData = row;
  event->type = static_cast<DungenoEventType>(row->event_type);
  event->eventIndex = index;
  if (event->type == DungenoEventType::Monster && eventData.Enemy) {
    const auto& enemy = *eventData.Enemy;
    event->enemyId = enemy.Id;
    event->enemyType = enemy.Type;
    event->hp = enemy.Hp;
    event->hpMax = enemy.HpMax;
    const bool isBoss = enemy.Type != static_cast<std::int32_t>(DungenoEnemyType::Monster);
    const auto monster = Row<Model::IMonster>(isBoss ? BossId() : enemy.Id);
    if (monster) event->name = monster->monster_name;
    if (monster) event->enemyIcon = monster->icon;
  }
  if (event->type == DungenoEventType::Card)
    for (const auto id : eventData.Cards)
      if (const auto card = CreateCardData(id)) event->cards.push_back(card);
  return event;
}

std::int32_t DungeonUIForm::BossId() const {
  HOTFIX_RETURN(std::int32_t, this);
  return dungenoReawrdData && !dungenoReawrdData->value.empty() ? dungenoReawrdData->value[0] : 0;
}

std::int32_t DungeonUIForm::OfferedValue(std::int32_t card, std::int32_t grow, std::int32_t advanced,
                                         std::int32_t growth) {
  HOTFIX_RETURN(std::int32_t, card, grow, advanced, growth);
  const auto gain = [growth](std::int32_t value) {
    return static_cast<std::int32_t>(std::floor(static_cast<float>(value * growth) / 10000));
  };
  return card + gain(grow) + gain(advanced);
}

std::shared_ptr<Model::CardData> DungeonUIForm::CreateCardData(std::int32_t cardId) const {
  HOTFIX_RETURN(std::shared_ptr<Model::CardData>, this, cardId);
  const auto card = Row<Model::ICard>(cardId);
  const auto growth = Row<Model::ICard_growth>(cardId);
  const auto grow = Row<Model::ICard_grow>(cardAverageLevel);
  const auto advanced = Row<Model::ICard_advanced>(cardAverageAdvanced);
  if (!card || !growth || !grow || !advanced) return nullptr;
  const auto value = [&](auto of) { return OfferedValue(of(*card), of(*grow), of(*advanced), of(*growth)); };
  auto data = std::make_shared<Model::CardData>();
  data->staticData = card;
  data->combat = value([](const auto& row) { return row.power; });
  data->warrior = value([](const auto& row) { return row.warrior; });
  data->king = value([](const auto& row) { return row.king; });
  data->wisdom = value([](const auto& row) { return row.wisdom; });
  const auto skill = Row<Model::ISkill>(card->skill);
  const auto* levels = skill ? SysDefine::skillMap.Find(skill->group) : nullptr;
  const auto* learned = levels ? levels->Find(cardSkillAverageLevel) : nullptr;
  if (learned) data->skill = *learned;
  return data;
}

std::int32_t DungeonUIForm::FindDungeonEventData(std::int32_t eventIndex) const {
  HOTFIX_RETURN(std::int32_t, this, eventIndex);
  const auto found = std::ranges::find_if(
      dungeonEvents, [eventIndex](const auto& event) { return event && event->eventIndex == eventIndex; });
  return found == dungeonEvents.end() ? -1 : static_cast<std::int32_t>(found - dungeonEvents.begin());
}

void DungeonUIForm::UpdateUI() {
  HOTFIX(this);
  UpdateDungeonFinish();
  UpdateDungeonCardCount();
  UpdateDungeonEvent();
  UpdateUserCombat();
  UpdateDungeonRefreshTime();
}

bool DungeonUIForm::isDungeonFinish() const {
  HOTFIX_RETURN(bool, this);
  return isDungeonBossFinish && std::ranges::none_of(dungeonEvents, [](const auto& event) {
           return event && event->type == DungenoEventType::Treasure;
         });
}

bool DungeonUIForm::IsBossThere() const {
  HOTFIX_RETURN(bool, this);
  constexpr auto boss = static_cast<std::int32_t>(DungenoEnemyType::Boss);
  return std::ranges::any_of(dungeonEvents, [](const auto& event) {
    return event && event->type == DungenoEventType::Monster && event->enemyType == boss;
  });
}

void DungeonUIForm::UpdateDungeonFinish() {
  HOTFIX(this);
  const bool isFinish = isDungeonFinish();
  dungeonFinishPanel->SetActive(isFinish);
  dungeonUnFinishPanel->SetActive(!isFinish);
  skipBtn->GetNode().SetActive(!isFinish);
}

std::string DungeonUIForm::Tell(std::int32_t number) const {
  HOTFIX_RETURN(std::string, this, number);
  return combatMax > 0 ? std::to_string(number) : "…";
}

void DungeonUIForm::UpdateDungeonCardCount() {
  HOTFIX(this);
  cardCountText->text = Tell(cardNum);
}

void DungeonUIForm::UpdateDungeonEvent() {
  HOTFIX(this);
  infoDungeonEvents.Clear();
  for (const auto& event : dungeonEvents) {
    auto& info = infoDungeonEvents.Add();
    info.ResetInfo();
    if (!event) {
      info.HideInfo();
      continue;
    }
    info.Load(event);
    SetActions(info, event);
  }
}

void DungeonUIForm::UpdateUserCombat() {
  HOTFIX(this);
  userCombatText->text = Tell(combat);
  userCombatMaxText->text = Tell(combatMax);
  combatTween.Kill();
  combatTween = Engine::Tween(*userCombatSlider)
                    .Slide(combatMax > 0 ? static_cast<double>(combat) / combatMax : 0, 0.5f);
  if (const auto cost = RebornCost(); !cost.empty()) rebornRoot->Show(cost[0], cost[1]);
}

// A new row comes with the next day.

void DungeonUIForm::UpdateDungeonRefreshTime() {
  HOTFIX(this);
  const auto left = std::max(0, nextRefreshTime - Player().Timestamp());
  const auto text = UIHelps::TimeFormatConvert(left, "{0:D2}:{1:D2}:{2:D2}");
  refreshTimeText->text = text;
  if (isDungeonFinish()) dungeonFinishRefreshTime->text = text;
}

bool DungeonUIForm::CheckeDungeonRefreshTime() const {
  HOTFIX_RETURN(bool, this);
  return Player().Timestamp() >= nextRefreshTime;
}

void DungeonUIForm::StartTickRefreshTime() {
  HOTFIX(this);
  if (IsShown() && !timeCoroutine.IsRunning()) timeCoroutine = StartRoutine(TickRefreshTime());
}

Engine::Routine DungeonUIForm::TickRefreshTime() {
  HOTFIX_TASK(this);
  do {
    UpdateDungeonRefreshTime();
    co_await Engine::RealSeconds(1);
  } while (!CheckeDungeonRefreshTime());
  UpdateDungeonRefreshTime();
  SendDungeonInfoRequest();
}

/// The countdown has asked for the new row, unless the link was down just then.
void DungeonUIForm::OnMsgNewDay() {
  HOTFIX(this);
  if (CheckeDungeonRefreshTime()) SendDungeonInfoRequest();
}

// Buttons around the row.

void DungeonUIForm::OnClickTeam() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Dungeon;
  OpenUIForm(SysDefine::UI_PRE_POP_LINEUP_ATTRIBUTE_UIFORM);
}

void DungeonUIForm::OnClickSkillEditor() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Dungeon;
  OpenUIForm(SysDefine::UI_PRE_POP_SKILL_SUMMARY_UIFORM);
}

void DungeonUIForm::OnClickReborn() {
  HOTFIX(this);
  if (IsSecondTap() || Requests::IsUnderWay<Network::C2S_DUNGEON_INFO>()) return;
  const auto& texts = *SysHelper::GetLanguage();
  if (isDungeonBossFinish) return SysHelper::Tips(texts.language4236);
  if (combat >= combatMax) return SysHelper::Tips(texts.language4223);
  const auto cost = RebornCost();
  if (!cost.empty() && Control::CostHelper::CheckCost(this, cost[0], cost[1]))
    Requests::SendOnce(Network::C2S_DUNGEON_REBORN{Player().Pid});
}

void DungeonUIForm::OnMsgDungeonRebornRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_DUNGEON_REBORN>(message)) return;
  combat = combatMax;
  UpdateUserCombat();
}

void DungeonUIForm::OnClickSkip() {
  HOTFIX(this);
  if (Requests::IsUnderWay<Network::C2S_DUNGEON_INFO>()) return;
  if (isDungeonBossFinish || IsBossThere()) return SysHelper::Tips(SysHelper::GetLanguage()->language4235);
  Ask(*skipPanel);
}

void DungeonUIForm::OnClickSkipExit() {
  HOTFIX(this);
  Close(*skipPanel);
}

void DungeonUIForm::OnClickSkipConfirm() {
  HOTFIX(this);
  Requests::SendOnce(Network::C2S_DUNGEON_SKIP{Player().Pid});
  OnClickSkipExit();
}

void DungeonUIForm::OnMsgDungeonSkipRequest(const std::string& message) {
  HOTFIX(this, message);
  if (Network::ReadOrTip<Network::S2C_DUNGEON_SKIP>(message)) SendDungeonInfoRequest();
}

/// What the duel with the boss has brought was counted when its account came.
void DungeonUIForm::ShowDungeonReward() {
  HOTFIX(this);
  isShowDungenoReawrd = false;
  dungenoRewardPanel->SetActive(true);
  dungenoRewards.Clear();
  for (const auto& reward : dungenoReawrdData->value2) {
    const auto item = Row<Model::IItem>(reward[0]);
    if (!item) continue;
    dungenoRewards.Add().Load(std::make_shared<Model::ItemData>(item, reward[1]));
    SysHelper::GainItemTip(item, reward[1]);
  }
  if (!std::exchange(isFinishTold, true)) SendMessage(SysDefine::MSG_DUNGEON_FINISH);
}

void DungeonUIForm::CloseDungeonReward() {
  HOTFIX(this);
  dungenoRewards.Clear();
  Close(*dungenoRewardPanel);
}

}  // namespace View
