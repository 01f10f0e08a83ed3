// The login form's steps for an account that has no player on the chosen server yet.
#include <limits>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"

#include "game/account/LoginUIForm.hpp"
#include "game/account/ServerData.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IRandomName.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;

void LoginUIForm::ShowInitPanel() {
  HOTFIX(this);
  loginPanel->SetActive(false);
  initPanel->SetActive(true);
  openStory1->GetNode().SetActive(false);
  openStory2->GetNode().SetActive(false);
  initUserPanel->SetActive(false);
  initStepIndex = -1;
  NextInitStep();
}

void LoginUIForm::NextInitStep() {
  HOTFIX(this);
  initStepList.at(static_cast<std::size_t>(++initStepIndex))();
}

void LoginUIForm::ShowStory1() {
  HOTFIX(this);
  ShowStory(openStory1, 0);
}

void LoginUIForm::ShowStory2() {
  HOTFIX(this);
  ShowStory(openStory2, 1);
}

void LoginUIForm::ShowStory(const Engine::Ref<Engine::Button>& page, std::size_t index) {
  HOTFIX(this, page, index);
  constexpr float seconds = 2;
  page->GetNode().SetActive(true);
  const auto content = page->GetNode().Find("Content");
  content->Get<Engine::Label>()->text = "";
  const bool isWritten = openingStory && index < openingStory->desc.size();
  storyTween = Engine::Tween(*content).Write(isWritten ? openingStory->desc[index] : "", seconds);
  if (index == 1) storyTween.Ease(Engine::Ease::OutQuad);
  page->onClick.Set([this, page] { OnClickStory(page); });
}

void LoginUIForm::OnClickStory(const Engine::Ref<Engine::Button>& page) {
  HOTFIX(this, page);
  if (storyTween) return storyTween.Complete();
  page->GetNode().SetActive(false);
  NextInitStep();
}

void LoginUIForm::ShowInitUserPanel() {
  HOTFIX(this);
  initUserPanel->SetActive(true);
  setNameInput->SetText(GetRandomName());
}

std::string LoginUIForm::GetRandomName() const {
  HOTFIX_RETURN(std::string, this);
  std::string name;
  for (const auto& [type, parts] : SysDefine::randomNameMap)
    name +=
        parts[static_cast<std::size_t>(SysHelper::GetRandomNext(0, static_cast<int>(parts.size())))]->name;
  return name;
}

void LoginUIForm::OnClickRandomNameBtn() {
  HOTFIX(this);
  setNameInput->SetText(GetRandomName());
}

void LoginUIForm::OnClickBackBtn() {
  HOTFIX(this);
  ShowLoginPanel();
}

void LoginUIForm::OnClickConfirmBtn() {
  HOTFIX(this);
  if (!CheckLink()) return;
  const std::string name = setNameInput->Text();
  if (CheckNameStr(name)) SendSetPlayerName(name);
}

bool LoginUIForm::CheckNameStr(const std::string& name) const {
  HOTFIX_RETURN(bool, this, name);
  return SysHelper::CheckNameStr(name, Model::ValueOf(nameLength, std::numeric_limits<int>::max()));
}

void LoginUIForm::SendSetPlayerName(const std::string& name) {
  HOTFIX(this, name);
  Network::Requests::Send(Network::C2S_SetPlayerName{loginName, name, loginServer->sid});
}

void LoginUIForm::OnMsgSetPlayerName(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_SetPlayerName>(message);
  if (!loginServer || !IsShown()) return;
  if (reply.Result == 1)
    return InitPlayer(reply.Pid, reply.Level, reply.Timestamp, reply.MonthCardMap, reply.RechargedIds, false,
                      0);
  SysHelper::Tips(SysHelper::GetLanguage()->language113);
}

}  // namespace View
