#include "game/adventure/map/PopAdventureLevelUIForm.hpp"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/adventure/story/ChapterEventData.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChapterEvent.hpp"
#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMain_chapter.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::PrivilegeHelper;
using Global::BlackBoard;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

namespace {

constexpr std::int32_t query = 0, forward = 1;  // OperateType

}  // namespace

void PopAdventureLevelUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal, Mask::Penetrate);
  RigisterButtonObjectEvent("Auto_forward", GetNode(), [this](Engine::Node*) {
    checkmark->SetActive(!checkmark->IsActiveSelf());
    OnClickAutoForward(checkmark->IsActiveSelf());
  });
  for (const char* name : {"ExitBg", "Gold_bg", "Diamonds_bg"}) UIFW::UIHelps::MoveByNotch(*Child(name));
  autoForwardFunc = PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_AUTO_FORWARD);
  whileAlive.Hear<Network::S2C_AdventureForward>({this, &PopAdventureLevelUIForm::OnMsgAdventure});
  whileAlive.HearAnswer<Network::C2S_ChapterBattle>({this, &PopAdventureLevelUIForm::OnMsgChapterBattle});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopAdventureLevelUIForm::EnemyNumReduce});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopAdventureLevelUIForm::SendMsgSkillSort});
}

void PopAdventureLevelUIForm::Opened() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_CHOICE_CHAPTER_EVENT,
                  {this, &PopAdventureLevelUIForm::OnMsgChoiceChapterEvent});
  whileShown.Hear(SysDefine::MSG_STORY_COMPLETED, {this, &PopAdventureLevelUIForm::TellChapter});
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &PopAdventureLevelUIForm::UpdateCoin});
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &PopAdventureLevelUIForm::OnMsgCaughtUp});
  whileShown.HearAnswer<Network::C2S_UserSkillSort>({this, &PopAdventureLevelUIForm::OnMsgUserSkillSort});
  whileShown.HearAnswer<Network::C2S_LineupAttributes>(
      {this, &PopAdventureLevelUIForm::OnMsgLineupAttributes});
  pageOnEnable = _isRequestOver = true;
  _isSendMsgForward = false;
  _currEnemyNum = 0;
  checkmark->SetActive(false);
  eventDataList.clear();
  newEventData = nullptr;
  Requests::Send(Network::C2S_LineupAttributes{Player().Pid});
  ShowBlankScroll();
  SendMsgAdventure(query);
  UpdateCoin();
}

void PopAdventureLevelUIForm::OnMsgCaughtUp() {
  HOTFIX(this);
  UpdateCoin();
  ShowCoins();
  if (_lisBlueBarNode.empty()) SendMsgAdventure(query);  // the link was lost before the way was known
}

void PopAdventureLevelUIForm::Hidden() {
  HOTFIX(this);
  ClearNode();
  ClearMapDate();
  music.End();
}

void PopAdventureLevelUIForm::OnClickExit() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAIN));
}

// Steps.

void PopAdventureLevelUIForm::SendMsgAdventure(std::int32_t operateType) {
  HOTFIX(this, operateType);
  if (operateType == query) {
    music.Play(SysDefine::MUSIC_BG_ADVENTURE);
    Requests::Send(Network::C2S_AdventureForward{Player().Pid, query});
  } else if (operateType == forward && _isConfigureStaff) {
    _isRequestOver = !Requests::SendOnce(Network::C2S_AdventureForward{Player().Pid, forward});
  }
}

void PopAdventureLevelUIForm::OnClickForward() {
  HOTFIX(this);
  if (checkmark->IsActiveSelf() || !_isRequestOver) return Debugger::Log("正在前进，请稍候");
  if (Player().AdventureLevel.chapterProgress == 100) return SendMsgChapterBattle();
  SendMsgAdventure(forward);
}

void PopAdventureLevelUIForm::OnMsgAdventure(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_AdventureForward>(message);
  if (reply) _adventureForward = reply;
  if (!Network::Succeeded(reply)) return OnStepRefused();
  Player().AdventureLevel = {reply->ChapterID, reply->ChapterProgress};
  TakeEvents(*reply);
  if (reply->OperateType == query) {
    PopBattleReward();
    return IniProgressBar();
  }
  // Who has left meanwhile finds everything as it is by then.
  if (IsShown()) StartRoutine(GenerateEnemy());
  SendMessage(SysDefine::MSG_ADVENTURE_FORWARD);
}

void PopAdventureLevelUIForm::OnStepRefused() {
  HOTFIX(this);
  _isRequestOver = true;
  if (!IsShown()) return;
  if (checkmark->IsActiveSelf()) {
    const auto& texts = *SysHelper::GetLanguage();
    SysHelper::Tips(ForwardOrBattleConsume(false) ? texts.language1402 : texts.language1403);
    checkmark->SetActive(false);
    StopRoutines("AutoForward");
  } else if (main_Chapter && SysHelper::GetAppointPropNum(main_Chapter->push_cost[0]) < adventureCost) {
    SysHelper::TipsItemLack(main_Chapter->push_cost[0]);
  } else {
    Network::TipFailure();
  }
}

/// Whoever falls out of the scene says so; with the last one the step is over.
void PopAdventureLevelUIForm::EnemyNumReduce(const std::string& key) {
  HOTFIX(this, key);
  if (key == "AdventureReduceEnemyNum" && _currEnemyNum > 0 && --_currEnemyNum == 0) EndStep();
}

void PopAdventureLevelUIForm::EndStep() {
  HOTFIX(this);
  if (IsShown()) UpdataProgress();
  _isSendMsgForward = _isRequestOver = true;
}

void PopAdventureLevelUIForm::OnClickAutoForward(bool isOn) {
  HOTFIX(this, isOn);
  StopRoutines("AutoForward");
  if (!isOn) return;
  if (!PrivilegeHelper::CheckPrivilege(autoForwardFunc)) {
    checkmark->SetActive(false);
    return PrivilegeHelper::GotoPrivilege(this, autoForwardFunc, true);
  }
  if (_isRequestOver) _isSendMsgForward = true;
  StartRoutine(AutoForward(), "AutoForward");
}

Engine::Routine PopAdventureLevelUIForm::AutoForward() {
  HOTFIX_TASK(this);
  while (true) {
    if (std::exchange(_isSendMsgForward, false)) SendMsgAdventure(forward);
    co_await Engine::NextFrame();
  }
}

// The duel at the end of a chapter.

void PopAdventureLevelUIForm::SendMsgChapterBattle() {
  HOTFIX(this);
  Requests::SendOnce(Network::C2S_ChapterBattle{Player().Pid}, this);
}

/// Who has left meanwhile learns at the next visit what came of it.
void PopAdventureLevelUIForm::OnMsgChapterBattle(const std::string& message) {
  HOTFIX(this, message);
  if (!main_Chapter) return;
  SysDefine::currChapterBattle = Network::Read<Network::S2C_ChapterBattle>(message);
  const auto& battle = SysDefine::currChapterBattle;
  if (!Network::Succeeded(battle)) {
    Debugger::Log("无法战斗：" + (battle ? battle->Msg : std::string()));
    if (SysHelper::GetAppointPropNum(main_Chapter->battle_cost[0]) < adventureCost)
      return SysHelper::TipsItemLack(main_Chapter->battle_cost[0]);
    return Network::TipFailure();
  }
  const bool isWon = battle->End == 1;
  if (isWon) {
    SendMessage(SysDefine::MSG_ADVENTURE_FINISH);
    TakeAward(main_Chapter->battle_award);
  }
  if (!IsShown()) return;
  Control::DuelBuilder::Enter(Control::DuelBuilder::Chapter(
      *battle, main_Chapter->moster_id, main_Chapter->battle_scene, main_Chapter->story_id));
}

/// Each piece of equipment has a number of its own, which only the server knows.
void PopAdventureLevelUIForm::TakeAward(const std::vector<std::int32_t>& award) {
  HOTFIX(award);
  if (Model::Row<Model::IEquip>(award[0])) return Network::Net_Helps::SendGetAllEquipRequest();
  if (!SysHelper::CheckIsCoin(award[0])) SysHelper::SetAppointPropNum(award[0], award[1]);
}

// The party.

void PopAdventureLevelUIForm::SendMsgSkillSort(const std::string& key) {
  HOTFIX(this, key);
  if (key == SysDefine::DEL_ADVENTURE_LEVEL_INI_CARD && IsShown())
    Requests::Send(Network::C2S_UserSkillSort{Player().Pid});
}

void PopAdventureLevelUIForm::OnMsgUserSkillSort(const std::string& message) {
  HOTFIX(this, message);
  if (!isGeneraRole) return;  // another screen asked
  const auto reply = Network::Read<Network::S2C_UserSkillSort>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log("错误：");
  GenerateCardRole(*reply);
  isGeneraRole = false;
}

/// Partners may have grown since the login: a stronger party pays less.
void PopAdventureLevelUIForm::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_LineupAttributes>(message);
  if (!Network::Succeeded(reply)) return;
  Player().Combat = reply->FightPower;
  if (!main_Chapter) return;
  ForwardOrBattleConsume(true);
  ShowStrength();
}

void PopAdventureLevelUIForm::OnClickLineup() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Normal;
  OpenUIForm(SysDefine::UI_PRE_POP_LINEUP_ATTRIBUTE_UIFORM);
}

void PopAdventureLevelUIForm::OnClickSkill() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Normal;
  OpenUIForm(SysDefine::UI_PRE_POP_SKILL_SUMMARY_UIFORM);
}

void PopAdventureLevelUIForm::OnClickGetGold() {
  HOTFIX(this);
  UIFW::UIHelps::GotoGetStuffPathUIForm(this, Model::ItemIds::gold);
}

void PopAdventureLevelUIForm::OnClickGetDiamonds() {
  HOTFIX(this);
  UIFW::UIHelps::GotoGetStuffPathUIForm(this, Model::ItemIds::cardExp);
}

// What happens on the way.

void PopAdventureLevelUIForm::TakeEvents(const Network::S2C_AdventureForward& reply) {
  HOTFIX(this, reply);
  const bool isNew = reply.eventData && reply.eventData->id != 0;
  if (!eventDataList.empty() && !isNew) return;
  eventDataList.clear();
  const auto add = [this](const Network::S2C_AdventureForward_ChapterEvent& event) {
    const auto row = Model::Row<Model::IChapterEvent>(event.id);
    if (row) eventDataList.push_back(std::make_shared<Model::ChapterEventData>(row, event.eid));
    return row != nullptr;
  };
  for (const auto& event : reply.eventDataList) add(event);
  if (isNew && add(*reply.eventData)) newEventData = eventDataList.back();
  ShowEventCount();
}

void PopAdventureLevelUIForm::ShowEventCount() {
  HOTFIX(this);
  chapterEventCountText->text = std::to_string(eventDataList.size());
  count->SetActive(!eventDataList.empty());
}

void PopAdventureLevelUIForm::OnClickChapterEvent() {
  HOTFIX(this);
  if (eventDataList.empty())
    return Network::TipNothing<Network::C2S_AdventureForward>(SysHelper::GetLanguage(1454));
  OpenEvent(eventDataList.front());
}

void PopAdventureLevelUIForm::OpenEvent(const std::shared_ptr<Model::ChapterEventData>& event) {
  HOTFIX(this, event);
  if (UIFW::UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_UIFORM))
    CloseUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_UIFORM);
  BlackBoard::Instance().eventData = event;
  OpenUIForm(SysDefine::UI_PRE_CHAPTER_EVENT_UIFORM);
}

void PopAdventureLevelUIForm::OnMsgChoiceChapterEvent(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto answered = kv ? kv->Values.As<std::shared_ptr<Model::ChapterEventData>>() : nullptr;
  if (!answered) return;
  if (newEventData && newEventData->eid == answered->eid) newEventData = nullptr;
  const auto last = std::find_if(eventDataList.rbegin(), eventDataList.rend(),
                                 [&](const auto& event) { return event->eid == answered->eid; });
  if (last != eventDataList.rend()) eventDataList.erase(std::next(last).base());
  ShowEventCount();
}

}  // namespace View
