#include "game/account/PopReconnectionUIForm.hpp"

#include <cmath>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysHelper;
using Network::Net_Define;
using Network::NetManager;
using UIFW::UIHelps;

void PopReconnectionUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void PopReconnectionUIForm::Shown() {
  HOTFIX(this);
  // A quiet attempt leaves the form below to the player's fingers.
  CurrentUIType.UIForm_LucenyType =
      Global::BlackBoard::Instance().isShowReconnectUI ? Mask::Lucency : Mask::Penetrate;
  whileShown.Hear(Net_Define::ID_S2C_CONNECT_SUCC, {this, &PopReconnectionUIForm::OnMsgConnectSucc});
  whileShown.Hear(Net_Define::ID_S2C_CONNECT_FAIL, {this, &PopReconnectionUIForm::OnMsgConnectFail});
}

void PopReconnectionUIForm::Opened() {
  HOTFIX(this);
  Reconnet();
}

void PopReconnectionUIForm::Hidden() {
  HOTFIX(this);
  StopTween();
}

void PopReconnectionUIForm::Reconnet() {
  HOTFIX(this);
  isBack = false;
  isShowUI = Global::BlackBoard::Instance().isShowReconnectUI;
  root->SetActive(isShowUI);
  StopTween();
  connect_bar->SetValue(0);
  Tex_progress->text = "0";
  Fill(RECONNECTION_TIME, &PopReconnectionUIForm::ReturnLoginUIForm);
  Connect();
}

void PopReconnectionUIForm::Connect() {
  HOTFIX(this);
  const auto server = Net_Define::netEnv->data();
  NetManager::Connect(server.ip, server.port);
}

void PopReconnectionUIForm::OnMsgConnectSucc() {
  HOTFIX(this);
  isBack = true;
  StopTween();
  if (!isShowUI) return CloseUIForm();
  Fill(RECONNECTION_SUCC_TIME, &PopReconnectionUIForm::FinishReconnection);
}

void PopReconnectionUIForm::OnMsgConnectFail() {
  HOTFIX(this);
  if (isBack) return Reconnet();  // lost again before the player was told
  Connect();
}

void PopReconnectionUIForm::FinishReconnection() {
  HOTFIX(this);
  SysHelper::Tips(SysHelper::GetLanguage()->language132);
  CloseUIForm();
}

void PopReconnectionUIForm::ReturnLoginUIForm() {
  HOTFIX(this);
  CloseUIForm();
  if (UIHelps::CheckOpenUIForm(Global::SysDefine::UI_PRE_LOGIN_UIFORM)) return;
  SysHelper::RestartGame();
  SysHelper::Tips(SysHelper::GetLanguage()->language133);
}

void PopReconnectionUIForm::Fill(float seconds, void (PopReconnectionUIForm::*then)()) {
  HOTFIX(this, seconds, then);
  tween = Engine::Tween(*connect_bar)
              .Slide(connect_bar->max, seconds)
              .RealTime()  // a lesson may let time stand still
              .OnUpdate([this] { ShowProgress(); })
              .OnDone([this, then] { (this->*then)(); });
}

void PopReconnectionUIForm::ShowProgress() {
  HOTFIX(this);
  Tex_progress->text = Engine::Format("{0}%", std::lround(connect_bar->Part() * 100));
}

void PopReconnectionUIForm::StopTween() {
  HOTFIX(this);
  tween.Kill();
}

}  // namespace View
