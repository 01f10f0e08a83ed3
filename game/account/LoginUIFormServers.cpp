// The login form's lists: servers, announcements, terms.
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/account/LoginUIForm.hpp"
#include "game/account/ServerData.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SDKManager.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAnnouncement.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using namespace Network;
using Control::SDKManager;
using UIFW::UIHelps;

namespace {

std::shared_ptr<Engine::Picture> StatePicture(const Model::ServerData& server) {
  using namespace AssetBundleFW;
  return AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_ICON,
                                                       "server_icon_" + std::to_string(server.state), false,
                                                       &UIFW::BaseUIForm::LoadAssetReportErrors);
}

void SetText(const Engine::Node& row, const char* name, const std::string& text) {
  if (const auto label = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, name))
    label->text = text;
}

}  // namespace

void LoginUIForm::OnMsgConnectSucc() {
  HOTFIX(this);
  SendServerList();
  // The server takes a new player's name only from whoever has logged in on the same link.
  if (initPanel->IsActiveSelf()) SDKManager::Instance().StartUpAntiAddiction(_Tex_UserName->Text());
}

/// Otherwise the link is looked after when a button needs it.
void LoginUIForm::OnMsgConnectFail() {
  HOTFIX(this);
  if (std::exchange(awaitsServers, false)) UIHelps::ShowReconnectUIForm(true);
}

void LoginUIForm::SendServerList() {
  HOTFIX(this);
  awaitsServers = NetManager::CheckSendMsg();
  Requests::Send(C2S_ServerList());
}

void LoginUIForm::OnMsgServerList(const std::string& message) {
  HOTFIX(this, message);
  awaitsServers = false;
  const auto reply = ReadOrTip<S2C_ServerList>(message);
  if (!reply) return;
  serverDatas.clear();
  for (const auto& server : reply->servers.value_or(std::vector<PB_Server>()))
    serverDatas[server.block].push_back(std::make_shared<Model::ServerData>(
        Model::ServerData{server.sid, server.name, server.block, server.state}));
  const bool isFirst = !currentServer;
  ChooseLastServer();
  if (isFirst) ChooseServerOf(_Tex_UserName->Text());
  UpdateBlockList();
}

/// In whichever part of the town. Whoever never played gets the first one.
void LoginUIForm::ChooseLastServer() {
  HOTFIX(this);
  const std::string last =
      currentServer ? std::to_string(currentServer->sid) : Engine::Preferences::GetString("lastSid");
  Server chosen;
  for (const auto& [blockName, servers] : serverDatas)
    for (const auto& server : servers)
      if (last.empty() ? !chosen : last == std::to_string(server->sid)) chosen = server;
  if (chosen) ChooseServer(chosen);
}

void LoginUIForm::UpdateBlockList() {
  HOTFIX(this);
  blockList.Clear();
  serverList.Clear();
  std::string shown;
  if (!serverDatas.empty()) shown = currentServer ? currentServer->blockName : serverDatas.begin()->first;
  for (const auto& [blockName, servers] : serverDatas) {
    auto& toggle = *blockList.Add().Get<Engine::Toggle>();
    SetText(toggle.GetNode(), "Name", blockName);
    toggle.onChanged.Set([this, blockName](bool isOn) { OnClickBlock(isOn, blockName); });
    toggle.SetOn(blockName == shown);
  }
  if (serverDatas.contains(shown)) UpdateServerList(shown);
}

void LoginUIForm::OnClickBlock(bool isOn, const std::string& blockName) {
  HOTFIX(this, isOn, blockName);
  if (isOn) UpdateServerList(blockName);
}

void LoginUIForm::UpdateServerList(const std::string& blockName) {
  HOTFIX(this, blockName);
  serverList.Clear();
  for (const auto& server : serverDatas[blockName]) AddServer(server);
}

void LoginUIForm::AddServer(const Server& server) {
  HOTFIX(this, server);
  Engine::Node& row = serverList.Add();
  SetText(row, "Name", server->name);
  if (const auto state = UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(row, "StateImg"))
    state->picture = StatePicture(*server);
  row.Get<Engine::Button>()->onClick.Set([this, server] { OnClickServerRow(server); });
}

void LoginUIForm::OnClickServerRow(const Server& server) {
  HOTFIX(this, server);
  ChooseServer(server);
  serverPanel->SetActive(false);
}

void LoginUIForm::ChooseServer(const Server& server) {
  HOTFIX(this, server);
  currentServer = server;
  UpdateServerName();
}

/// Where the account played last on this device. Others may have been somewhere else since.
void LoginUIForm::ChooseServerOf(const std::string& account) {
  HOTFIX(this, account);
  const std::string last = Engine::Preferences::GetString("lastSid_" + account);
  for (const auto& [blockName, servers] : serverDatas)
    for (const auto& server : servers)
      if (std::to_string(server->sid) == last) ChooseServer(server);
}

void LoginUIForm::UpdateServerName() {
  HOTFIX(this);
  serverNameText->text = currentServer->name;
  serverIcon->picture = StatePicture(*currentServer);
}

void LoginUIForm::OnClickServer() {
  HOTFIX(this);
  if (!CheckLink()) return;
  SendServerList();
  serverPanel->SetActive(true);
}

void LoginUIForm::OnClickExitServer() {
  HOTFIX(this);
  serverPanel->SetActive(false);
}

void LoginUIForm::ShowAnnouncementPanel() {
  HOTFIX(this);
  announcementPanel->SetActive(true);
  announcementList.Clear();
  for (const auto& row : Model::Rows<Model::IAnnouncement>()) {
    announcementList.Add().Get<Engine::Label>()->text =
        Engine::Format("<color=#D45811>【{0}】</color>{1}", row->title, row->content);
  }
}

void LoginUIForm::OnClickExitAnnouncement() {
  HOTFIX(this);
  announcementPanel->SetActive(false);
}

void LoginUIForm::ShowServicePanel() {
  HOTFIX(this);
  servicePanel->SetActive(true);
}

void LoginUIForm::OnClickExitService() {
  HOTFIX(this);
  servicePanel->SetActive(false);
}

}  // namespace View
