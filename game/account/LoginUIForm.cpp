#include "game/account/LoginUIForm.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/platform/Secrets.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/account/ServerData.hpp"
#include "game/commerce/pay/MonthCardData.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/ReplaceDirtyWords.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UIMaskMgr.hpp"

namespace View {

using Control::SDKManager;
using Engine::Preferences;
using Engine::Secrets;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using UIFW::UIHelps;
using namespace Network;

namespace {

constexpr const char* userNameKey = "LastUserName";
constexpr const char* passwordKey = "LastPassword";
constexpr const char* serverKey = "lastSid";

}  // namespace

void LoginUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<S2C_Login>({this, &LoginUIForm::OnMsgLogin});
  whileAlive.Hear<S2C_Register>({this, &LoginUIForm::OnMsgRegister});
  whileAlive.Hear<S2C_SetPlayerName>({this, &LoginUIForm::OnMsgSetPlayerName});
  whileAlive.Hear<S2C_ServerList>({this, &LoginUIForm::OnMsgServerList});
  whileAlive.Hear<S2C_PreLogin>({this, &LoginUIForm::OnMsgPreLogin});
  initStepList = {{this, &LoginUIForm::ShowInitUserPanel}};
  nameLength = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_NAME_LENGTH);
  openingStory = SysHelper::Get_Misc_conf_Data(SysDefine::TABLE_OPENING_STORY);
  _Tex_UserName->onChanged.Add({this, &LoginUIForm::ChooseServerOf});
  _Tex_password->onSubmit.Add({this, &LoginUIForm::Login});
  setNameInput->onSubmit.Add({this, &LoginUIForm::OnClickConfirmBtn});
}

void LoginUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Net_Define::ID_S2C_CONNECT_SUCC, {this, &LoginUIForm::OnMsgConnectSucc});
  whileShown.Hear(Net_Define::ID_S2C_CONNECT_FAIL, {this, &LoginUIForm::OnMsgConnectFail});
  whileShown.Hear(SysDefine::MSG_ANTIADDICTION_SUCC, {this, &LoginUIForm::OnMsgAntiAddictionSucc});
}

void LoginUIForm::Start() {
  HOTFIX(this);
  // From now on a tap beside any form closes it.
  RigisterButton(UIFW::UIMaskMgr::GetInstance().ReturnMaskPanel(),
                 [](Engine::Node*) { UIHelps::ReturnUpPage(); });
  if (!NetManager::CheckSendMsg()) UIHelps::ShowReconnectUIForm(false);
}

void LoginUIForm::Opened() {
  HOTFIX(this);
  Global::AudioManager::PlayAudioSource_0(SysDefine::MUSIC_BG_LOGIN);
  GetLoginInfo();
  ShowLoginPanel();
}

// Account and password.

void LoginUIForm::ShowLoginPanel() {
  HOTFIX(this);
  loginPanel->SetActive(true);
  initPanel->SetActive(false);
  accountPanel->SetActive(!Preferences::HasKey(userNameKey));
  SendServerList();
}

void LoginUIForm::GetLoginInfo() {
  HOTFIX(this);
  if (!Preferences::HasKey(userNameKey)) return;
  _Tex_UserName->SetText(Preferences::GetString(userNameKey));
  _Tex_password->SetText(Secrets::Shared().Read(passwordKey).value_or(""));
}

void LoginUIForm::SaveLoginInfo() {
  HOTFIX(this);
  Preferences::SetString(userNameKey, _Tex_UserName->Text());
  Secrets::Shared().Write(passwordKey, _Tex_password->Text());
}

void LoginUIForm::OnClickAccount() {
  HOTFIX(this);
  accountPanel->SetActive(!accountPanel->IsActiveSelf());
}

bool LoginUIForm::CheckLink() const {
  HOTFIX_RETURN(bool, this);
  if (NetManager::CheckSendMsg()) return true;
  // A quiet attempt goes on for the player to see.
  if (UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM))
    UIFW::UIManager::GetInstance().CloseUIForms(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM);
  UIHelps::ShowReconnectUIForm(true);
  return false;
}

void LoginUIForm::Register() {
  HOTFIX(this);
  if (!CheckLink()) return;
  const auto texts = SysHelper::GetLanguage();
  const std::string &name = _Tex_UserName->Text(), &password = _Tex_password->Text();
  if (name.empty()) return SysHelper::Tips(texts->language101);
  if (!Global::ReplaceDirtyWords::CheckOnlyEnNum(name)) return SysHelper::Tips(texts->language169);
  if (password.empty()) return SysHelper::Tips(texts->language157);
  Requests::SendOnce(C2S_Register{name, password});  // a second one would find the account taken
}

void LoginUIForm::Login() {
  HOTFIX(this);
  Debugger::Log("点击登录。。");
  if (!CheckLink()) return;
  const auto texts = SysHelper::GetLanguage();
  const std::string &name = _Tex_UserName->Text(), &password = _Tex_password->Text();
  if (name.empty()) return SysHelper::Tips(texts->language101);
  if (password.empty()) return SysHelper::Tips(texts->language157);
  if (!currentServer) return SysHelper::Tips(texts->language158);
  Requests::Send(C2S_PreLogin{name, password, currentServer->sid});
}

void LoginUIForm::OnMsgRegister(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<S2C_Register>(message);
  const auto texts = SysHelper::GetLanguage();
  if (reply.Result == 2) return SysHelper::Tips(texts->language103);
  if (reply.Result != 1) return;
  SaveLoginInfo();
  SysHelper::Tips(texts->language102);
}

void LoginUIForm::OnMsgPreLogin(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<S2C_PreLogin>(message);
  if (reply.result != 1) return SysHelper::Tips(SysHelper::GetLanguage(reply.langid));
  if (Requests::IsAnswerTo(*this)) return TipFailure();  // the account wasn't why the login was refused
  SaveLoginInfo();
  accountPanel->SetActive(false);
}

// Into the game.

void LoginUIForm::OnClickGameStart() {
  HOTFIX(this);
  if (!CheckLink()) {
    StartRoutine(EnterOnceLinked());
    return;
  }
  const auto texts = SysHelper::GetLanguage();
  const bool hasName = !_Tex_UserName->Text().empty();
  if (!hasName || _Tex_password->Text().empty()) {
    accountPanel->SetActive(true);
    return SysHelper::Tips(hasName ? texts->language157 : texts->language101);
  }
  if (!currentServer) return SysHelper::Tips(texts->language158);
  SDKManager::Instance().StartUpAntiAddiction(_Tex_UserName->Text());
}

Engine::Routine LoginUIForm::EnterOnceLinked() {
  HOTFIX_TASK(this);
  const auto isLinking = [] { return UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_POP_RECONNECTION_UIFORM); };
  while (isLinking() || awaitsServers) {
    if (!isLinking() && !Engine::Input::Current().Fingers().empty()) co_return;
    co_await Engine::NextFrame();
  }
  if (NetManager::CheckSendMsg()) OnClickGameStart();
}

void LoginUIForm::OnMsgAntiAddictionSucc() {
  HOTFIX(this);
  if (!currentServer) return;
  const std::string name = _Tex_UserName->Text();
  // The answer may have taken its time, and another name stand there by now.
  if (!SDKManager::Instance().CheckAntiAddiction(name))
    return SDKManager::Instance().StartUpAntiAddiction(name);
  loginServer = currentServer;
  loginName = name;
  PlayerKernalData::GetInstance().isLogout = false;  // a long pause may have set it while this form was open
  const auto sid = std::to_string(loginServer->sid);
  Preferences::SetString(serverKey, sid);
  Preferences::SetString(serverKey + ("_" + name), sid);
  Requests::Send(C2S_Login{name, _Tex_password->Text(), loginServer->sid});
}

void LoginUIForm::OnMsgLogin(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<S2C_Login>(message);
  Debugger::Log("--------------------------- 玩家pid：" + std::to_string(reply.Pid));
  if (reply.Result == 2) Debugger::LogError(reply.msg);
  if (reply.Result != 1) return AskWhyNot();
  // Without a server it answers what was asked before the game started anew; unseen, a second tap's answer
  // has led into the game.
  if (!loginServer || !IsShown()) return;
  if (_Tex_UserName->Text() == loginName) SaveLoginInfo();
  if (reply.Pid == 0) {
    if (!initPanel->IsActiveSelf()) ShowInitPanel();  // else the player is about to write a name
    return;
  }
  InitPlayer(reply.Pid, reply.Level, reply.Timestamp, reply.MonthCardMap, reply.RechargedIds,
             reply.isFinishSurvey > 0, reply.totalOnlineTime);
}

/// The server says why only when the account is checked.
void LoginUIForm::AskWhyNot() {
  HOTFIX(this);
  if (!IsShown() || !loginServer) return;
  accountPanel->SetActive(true);
  Requests::Send(C2S_PreLogin{_Tex_UserName->Text(), _Tex_password->Text(), loginServer->sid}, this);
}

void LoginUIForm::InitPlayer(std::int32_t pid, std::int32_t level, std::int32_t timestamp,
                             const std::string& monthCardMapStr,
                             const std::vector<std::int32_t>& rechargedIds, bool isFinishSurvey,
                             std::int32_t totalOnlineTime) {
  HOTFIX(this, pid, level, timestamp, monthCardMapStr, rechargedIds, isFinishSurvey, totalOnlineTime);
  auto& player = PlayerKernalData::GetInstance();
  player.Pid = pid;
  player.Level = level;
  player.SetTimestamp(timestamp);
  player.Sid = loginServer->sid;
  player.AreaServer = loginServer->blockName;
  player.MonthCardMapStr = monthCardMapStr;
  InitMonthCards();
  player.lisRechargedIds = rechargedIds;
  player.isFinishSurvey = isFinishSurvey;
  player.totalOnlineTime = totalOnlineTime;
  StartGame();
}

void LoginUIForm::InitMonthCards() {
  HOTFIX(this);
  auto& player = PlayerKernalData::GetInstance();
  const auto ends = Control::PrivilegeHelper::ParseMonthCard(player.MonthCardMapStr);
  player.MonthCards.clear();
  for (const char* key : {SysDefine::CONST_MONTH_CARD, SysDefine::CONST_YEAR_CARD}) {
    const auto row = Model::Config().NamedRow<Model::IMonthCard>(key);
    if (!row) continue;
    const auto card = std::make_shared<Model::MonthCardData>();
    card->staticData = row;
    if (const auto* end = ends.Find(row->id)) card->endTime = *end;
    player.MonthCards[key] = card;
  }
}

void LoginUIForm::StartGame() {
  HOTFIX(this);
  CloseUIForm();
  OpenUIForm(SysDefine::UI_PRE_LOADING_UIFORM);
}

}  // namespace View
