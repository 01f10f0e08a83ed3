#include <algorithm>

#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Family.hpp"
#include "game/social/family/ChildRaiseUIForm.hpp"

namespace View {

using Control::PrivilegeHelper;
using Engine::Preferences;
using Global::SysDefine;
using Global::SysHelper;
using Model::ChildState;
using Model::Player;
using Network::Requests;

// A name for the newborn, and a way to bring it up.

void ChildRaiseUIForm::OnClickSetName() {
  HOTFIX(this);
  if (!currentChildData) return;
  if (currentChildData->state == ChildState::NoName) return ShowSetNamePanel();
  SysHelper::Tips(SysHelper::GetLanguage()->language1806);
}

void ChildRaiseUIForm::ShowSetNamePanel() {
  HOTFIX(this);
  setNamePanel->SetActive(true);
  OnClickRandomName();
  raiseInfos.Clear();
  const auto growth = Model::Row<Model::IRole_grow>(Player().Level);
  if (!growth) return;
  for (const auto id : growth->adopt_lvl) {
    const auto plan = Model::Row<Model::IChildRaise>(id);
    if (!plan) continue;
    auto& row = raiseInfos.Add();
    row.Load(plan);
    row.onTap = [this, id] { ChoiceRaise(id); };
  }
  if (!raiseInfos.rows.empty()) ChoiceRaise(raiseInfos.rows[0]->data->raise_lvl);
}

void ChildRaiseUIForm::ChoiceRaise(std::int32_t plan) {
  HOTFIX(this, plan);
  for (const auto& row : raiseInfos.rows) row->Choose(row->data->raise_lvl == plan);
}

void ChildRaiseUIForm::OnClickRandomName() {
  HOTFIX(this);
  if (currentChildData) inputChildName->SetText(RandomChildName(*currentChildData->staticData));
}

std::string ChildRaiseUIForm::RandomChildName(const Model::IChild& child) {
  HOTFIX_RETURN(std::string, this, child);
  if (child.name.empty()) return inputChildName->Text();
  return child.name[random.Next(static_cast<std::int32_t>(child.name.size()))];
}

void ChildRaiseUIForm::OnClickRaiseConfirm() {
  HOTFIX(this);
  if (inputChildName->Text().empty()) return SysHelper::Tips(SysHelper::GetLanguage()->language1807);
  const auto chosen = std::ranges::find_if(raiseInfos.rows, [](const auto& row) { return row->IsChosen(); });
  if (!currentChildData || chosen == raiseInfos.rows.end()) return;
  Requests::SendOnce(Network::C2S_SET_CHILD_NAME{Player().Pid, currentChildData->cid, inputChildName->Text(),
                                                 (*chosen)->data->raise_lvl});
}

void ChildRaiseUIForm::OnClickExitSetName() {
  HOTFIX(this);
  setNamePanel->SetActive(false);
}

void ChildRaiseUIForm::OnMsgSetNameRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_SET_CHILD_NAME>(message)) return;
  const auto request = Requests::Answered<Network::C2S_SET_CHILD_NAME>();
  for (const auto& [slot, child] : childDataMap) {
    if (!request || child->cid != request->Cid) continue;
    child->state = ChildState::Child;
    child->name = request->Name;
    child->raise = Model::Row<Model::IChildRaise>(request->Raise);
    if (child == currentChildData) OnClickExitSetName();
  }
  UpdateUI();
  SendGetChildrenRequest();  // for the hub, which counts those without a name
}

// What makes raising quicker. Each player's choice is kept on the device.

void ChildRaiseUIForm::UpdatePrivilegeUI() {
  HOTFIX(this);
  RestoreOption(*oneKeyEnergyToggle, oneKeyRaiseFunc, CHILD_RAISE_ONE_KEY);
  RestoreOption(*raiseFastToggle, raiseFastFunc, CHILD_RAISE_FAST_KEY);
  const bool isOneKey = PrivilegeHelper::CheckPrivilege(oneKeyRaiseFunc);
  oneKeyEnergyToggle->GetNode().SetActive(isOneKey);
  raiseFastToggle->GetNode().SetActive(!isOneKey);
}

void ChildRaiseUIForm::RestoreOption(Engine::Toggle& toggle,
                                     const std::shared_ptr<Model::IFunction>& function, const char* key) {
  HOTFIX(this, toggle, function, key);
  const auto name = std::to_string(Player().Pid) + key;
  const bool isWanted = Preferences::GetInt(name) != 0;
  const bool isAllowed = PrivilegeHelper::CheckPrivilege(function);
  if (isWanted && !isAllowed) Preferences::SetInt(name, 0);
  toggle.SetOn(isWanted && isAllowed);
}

void ChildRaiseUIForm::ChooseOption(Engine::Toggle& toggle, const std::shared_ptr<Model::IFunction>& function,
                                    const char* key, bool isOn) {
  HOTFIX(this, toggle, function, key, isOn);
  if (!isOn || PrivilegeHelper::CheckPrivilege(function))
    return Preferences::SetInt(std::to_string(Player().Pid) + key, isOn ? 1 : 0);
  PrivilegeHelper::GotoPrivilege(this, function, true);
  toggle.SetOn(false);
}

void ChildRaiseUIForm::OnClickOneKeyRaise(bool isOn) {
  HOTFIX(this, isOn);
  ChooseOption(*oneKeyEnergyToggle, oneKeyRaiseFunc, CHILD_RAISE_ONE_KEY, isOn);
}

void ChildRaiseUIForm::OnClickRaiseFast(bool isOn) {
  HOTFIX(this, isOn);
  ChooseOption(*raiseFastToggle, raiseFastFunc, CHILD_RAISE_FAST_KEY, isOn);
}

// What the whole family is good for.

void ChildRaiseUIForm::OnClickCatAttribution() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_CHILD_ATTRIBUTION_TOTAL{Player().Pid});
}

void ChildRaiseUIForm::OnMsgGetChildAttributionTotal(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_CHILD_ATTRIBUTION_TOTAL>(message);
  if (reply) ShowChildAttributionTotal(reply->attribution, reply->score);
}

void ChildRaiseUIForm::ShowChildAttributionTotal(std::int32_t attribution, std::int32_t score) {
  HOTFIX(this, attribution, score);
  attributionPanel->SetActive(true);
  attributionText->text = std::to_string(attribution);
  scoreText->text = std::to_string(score);
}

void ChildRaiseUIForm::OnClickExitAttributionPanel() {
  HOTFIX(this);
  attributionPanel->SetActive(false);
}

// How it works.

void ChildRaiseUIForm::WriteDescription() {
  HOTFIX(this);
  childRaiseDescriptionContent->text = PrivilegeHelper::Describe(SysDefine::CONST_FUNC_RAISE);
}

void ChildRaiseUIForm::OnClickRaiseDescription() {
  HOTFIX(this);
  childRaiseDescriptionPanel->SetActive(true);
}

void ChildRaiseUIForm::OnClickExitDescription() {
  HOTFIX(this);
  childRaiseDescriptionPanel->SetActive(false);
}

}  // namespace View
