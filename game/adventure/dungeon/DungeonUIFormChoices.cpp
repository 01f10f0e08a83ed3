#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/adventure/dungeon/DungeonUIForm.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IDungeonBuff.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::DungenoEventType;
using Model::Player;
using Network::Requests;

// A skill to improve.

void DungeonUIForm::ShowDungeonUpgradePanel() {
  HOTFIX(this);
  skillDatas.clear();
  UpdateUpgradeUI();
  SendDungeonSkillsRequest();
  Ask(*dungeonUpgardePanel);
}

void DungeonUIForm::CloseDungeonUpgradePanel() {
  HOTFIX(this);
  Close(*dungeonUpgardePanel);
}

void DungeonUIForm::SendDungeonSkillsRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_DUNGEON_SKILLS{Player().Pid});
}

void DungeonUIForm::OnMsgDungeonSkillsRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!dungeonUpgardePanel->IsActiveSelf()) return;
  const auto reply = Network::ReadOrTip<Network::S2C_UserSkillSort>(message);
  if (!reply) return;
  skillDatas.clear();
  for (std::int32_t order = 1; const auto id : reply->SkillsSort) {
    if (const auto skill = Model::Row<Model::ISkill>(id))
      skillDatas.push_back(std::make_shared<Model::SkillData>(skill, order));
    ++order;
  }
  UpdateUpgradeUI();
}

void DungeonUIForm::UpdateUpgradeUI() {
  HOTFIX(this);
  infoSkills.Clear();
  for (const auto& skill : skillDatas) {
    auto& info = infoSkills.Add();
    info.ResetInfo();
    info.holdCallBack = {this, &DungeonUIForm::ShowDungeonSkillDetailPanel};
    info.selectCallBack = [this, skill, &info] {
      currentSelectSkill = skill;
      ClickSkill(info);
    };
    info.Load(skill);
  }
  currentSelectSkill = nullptr;
}

void DungeonUIForm::ClickSkill(const InfoSkill& pressed) {
  HOTFIX(this, pressed);
  for (const auto& info : infoSkills.rows)
    info->OnSelect(info.Get() == &pressed && !info->selectRoot->IsActiveSelf());
}

bool DungeonUIForm::CheckSelectUpgrade() const {
  HOTFIX_RETURN(bool, this);
  return std::ranges::any_of(infoSkills.rows,
                             [](const auto& info) { return info->selectRoot->IsActiveSelf(); });
}

void DungeonUIForm::OnClickUpgrade() {
  HOTFIX(this);
  const auto& texts = *SysHelper::GetLanguage();
  if (!currentSelectSkill || !CheckSelectUpgrade()) return SysHelper::Tips(texts.language4217);
  const auto& skill = *currentSelectSkill->staticData;
  const auto* levels = SysDefine::skillMap.Find(skill.group);
  if (!levels || !levels->contains(skill.level + 1)) return SysHelper::Tips(texts.language4218);
  SendDungeonSkillUpgradeRequest();
}

void DungeonUIForm::SendDungeonSkillUpgradeRequest() {
  HOTFIX(this);
  if (!isSending)
    isSending = Requests::SendOnce(Network::C2S_DUNGEON_UPGRADE_SKILL{
        Player().Pid, currentSelectSkill->order - 1, currentSelectSkill->staticData->id,
        currentDungeonEvent->eventIndex});
}

void DungeonUIForm::OnMsgDungeonSkillUpgradeRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_UPGRADE_SKILL>(message);
  if (!reply) return;
  cardSkillAverageLevel = AverageLevel(reply->SkillsSort);
  CloseDungeonUpgradePanel();
  if (const auto asked = Requests::Answered<Network::C2S_DUNGEON_UPGRADE_SKILL>())
    ChangeNextEvent(reply->NextEvent, asked->EventIndex);
}

void DungeonUIForm::OnClickExitUpgrade() {
  HOTFIX(this);
  ShowAbandonPanel(static_cast<std::int32_t>(DungenoEventType::Upgrade));
}

void DungeonUIForm::ShowDungeonSkillDetailPanel() {
  HOTFIX(this);
  if (!currentSelectSkill) return;
  const auto& texts = *SysHelper::GetLanguage();
  const auto& skill = *currentSelectSkill->staticData;
  const auto card = Model::Row<Model::ICard>(skill.group);
  skillNameText->text = skill.name;
  skillLevelText->text = Engine::Format("Lv{0}", skill.level);
  UIFW::UIHelps::SetIcon(*skillIcon, skill.skill_icon);
  skillBelongCardText->text = Engine::Format(texts.language4227, card ? card->name : "");
  skillDescriptionText->text = Engine::Format(texts.language4228, skill.desc);
  Ask(*skillDetailPanel);
}

void DungeonUIForm::OnClickExitSkillDetail() {
  HOTFIX(this);
  Close(*skillDetailPanel);
}

// Somebody who comes along.

void DungeonUIForm::ShowDungeonCardPanel() {
  HOTFIX(this);
  Ask(*dungeonCardPanel);
  UpdateCardUI();
}

void DungeonUIForm::CloseDungeonCardPanel() {
  HOTFIX(this);
  Close(*dungeonCardPanel);
}

void DungeonUIForm::UpdateCardUI() {
  HOTFIX(this);
  infoDungeonCards.Clear();
  for (const auto& card : currentDungeonEvent->cards) {
    auto& info = infoDungeonCards.Add();
    info.RestInfo();
    info.Load(card);
    info.SetToggleGroup(dungeonCardToggleGroup);
    info.selectToggle->SetOn(false);
    info.selectCallBack = [this, card] {
      currentSelectCard = card;
      currentSelectCardInfo->GetNode().SetActive(true);
      currentSelectCardInfo->Load(card);
    };
    info.selectOffCallBack = [this] {
      if (!CheckSelectCard()) currentSelectCardInfo->GetNode().SetActive(false);
    };
  }
  currentSelectCardInfo->GetNode().SetActive(false);
  currentSelectCard = nullptr;
  if (!infoDungeonCards.rows.empty()) infoDungeonCards.rows.front()->selectToggle->SetOn(true);
}

bool DungeonUIForm::CheckSelectCard() const {
  HOTFIX_RETURN(bool, this);
  return std::ranges::any_of(infoDungeonCards.rows,
                             [](const auto& info) { return info->selectToggle->IsOn(); });
}

void DungeonUIForm::OnClickCardConfirm() {
  HOTFIX(this);
  if (!currentSelectCard || !CheckSelectCard())
    return SysHelper::Tips(SysHelper::GetLanguage()->language4219);
  SendDungeonSelectCardRequest();
}

void DungeonUIForm::SendDungeonSelectCardRequest() {
  HOTFIX(this);
  if (!isSending)
    isSending = Requests::SendOnce(Network::C2S_DUNGEON_CARD_EVENT{
        Player().Pid, currentDungeonEvent->eventIndex, currentSelectCard->staticData->id, cardAverageLevel,
        cardAverageAdvanced, cardSkillAverageLevel});
}

/// The party gains as much strength as its most rises.
void DungeonUIForm::OnMsgDungeonSelectCardRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  const auto reply = Network::ReadOrTip<Network::S2C_DUNGEON_CARD_EVENT>(message);
  if (!reply) return;
  combat += reply->Combat - combatMax;
  combatMax = reply->Combat;
  UpdateUserCombat();
  CloseDungeonCardPanel();
  if (const auto asked = Requests::Answered<Network::C2S_DUNGEON_CARD_EVENT>())
    ChangeNextEvent(reply->NextEvent, asked->EventIndex);
  ++cardNum;
  UpdateDungeonCardCount();
}

void DungeonUIForm::OnClickCardExit() {
  HOTFIX(this);
  ShowAbandonPanel(static_cast<std::int32_t>(DungenoEventType::Card));
}

// A help out of grandmother's apron.

void DungeonUIForm::ShowDungeonBuffPanel() {
  HOTFIX(this);
  Ask(*dungeonBuffPanel);
  UpdateBuffUI();
}

void DungeonUIForm::CloseDungeonBuffPanel() {
  HOTFIX(this);
  Close(*dungeonBuffPanel);
}

void DungeonUIForm::UpdateBuffUI() {
  HOTFIX(this);
  infoDungeonBuffs.Clear();
  for (const auto& buff : dungeonBuffs) {
    auto& info = infoDungeonBuffs.Add();
    info.RestInfo();
    info.SetToggleGroup(dungeonBuffToggleGroup);
    info.Load(buff);
    info.selectCallBack = [this, buff] {
      currentSelectBuff = buff;
      currentSelectBuffInfo->GetNode().SetActive(true);
      currentSelectBuffInfo->Load(buff);
    };
    info.selectOffCallBack = [this] {
      if (!CheckSelectBuff()) currentSelectBuffInfo->GetNode().SetActive(false);
    };
  }
  currentSelectBuff = nullptr;
  currentSelectBuffInfo->GetNode().SetActive(false);
  if (!infoDungeonBuffs.rows.empty()) infoDungeonBuffs.rows.front()->selectToggle->SetOn(true);
}

bool DungeonUIForm::CheckSelectBuff() const {
  HOTFIX_RETURN(bool, this);
  return std::ranges::any_of(infoDungeonBuffs.rows,
                             [](const auto& info) { return info->selectToggle->IsOn(); });
}

void DungeonUIForm::OnClickDungeonBuff() {
  HOTFIX(this);
  if (!currentSelectBuff || !CheckSelectBuff())
    return SysHelper::Tips(SysHelper::GetLanguage()->language4216);
  SendDungeonSelectBuffRequest(currentSelectBuff->staticData->id);
}

void DungeonUIForm::SendDungeonSelectBuffRequest(std::int32_t buffId) {
  HOTFIX(this, buffId);
  if (!isSending) isSending = Requests::SendOnce(Network::C2S_DUNGEON_BUFF{Player().Pid, buffId});
}

void DungeonUIForm::OnMsgDungeonSelectBuffRequest(const std::string& message) {
  HOTFIX(this, message);
  isSending = false;
  if (Network::ReadOrTip<Network::S2C_DUNGEON_BUFF>(message)) CloseDungeonBuffPanel();
}

void DungeonUIForm::OnClickExitDungeonBuff() {
  HOTFIX(this);
  ShowAbandonPanel(static_cast<std::int32_t>(DungenoEventType::Buff));
}

// Whether to leave a choice.

void DungeonUIForm::ShowAbandonPanel(std::int32_t type) {
  HOTFIX(this, type);
  const auto& texts = *SysHelper::GetLanguage();
  const auto kind = static_cast<DungenoEventType>(type);
  abandonDescription->text = kind == DungenoEventType::Buff      ? texts.language4226
                             : kind == DungenoEventType::Upgrade ? texts.language4229
                                                                 : texts.language4230;
  if (kind == DungenoEventType::Buff) {
    confirmCallBack = [this] { SendDungeonSelectBuffRequest(0); };
  } else {
    confirmCallBack = {this, &DungeonUIForm::SendDungeonAbandonEventRequest};
  }
  Ask(*abandonPanel);
}

void DungeonUIForm::CloseAbandonPanel() {
  HOTFIX(this);
  Close(*abandonPanel);
}

void DungeonUIForm::OnClickConfirm() {
  HOTFIX(this);
  confirmCallBack();
  CloseAbandonPanel();
}

void DungeonUIForm::OnClickCancel() {
  HOTFIX(this);
  CloseAbandonPanel();
}

}  // namespace View
