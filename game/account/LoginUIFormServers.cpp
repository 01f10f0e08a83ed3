// The login form's lists: servers, announcements, terms.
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
#include "game/boot/SDKManager.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ServerData.hpp"
#include "game/model/rows/IAnnouncement.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::SDKManager;
using Global::SysHelper;
using Network::Net_Define;
using Network::NetManager;
using UIFW::UIHelps;

namespace {

std::shared_ptr<Engine::Picture> StatePicture(const Model::ServerData& server) {
  using namespace AssetBundleFW;
  return AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_ICON,
                                                       "server_icon_" + std::to_string(server.state), false,
                                                       &UIFW::BaseUIForm::LoadAssetReportErrors);
}

/// A row from the pool, on show at the end of its list.
Engine::Node& AddRow(UIFW::ObjectPool& pool, Engine::Node& list,
                     std::vector<Engine::Ref<Engine::Node>>& rows) {
  const auto row = pool.GetObject();
  rows.push_back(row);
  row->SetParent(&list);
  row->SetAsLastSibling();
  row->SetActive(true);
  return *row;
}

void SetText(const Engine::Node& row, const char* name, const std::string& text) {
  if (const auto label = UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, name))
    label->text = text;
}

}  // namespace

void LoginUIForm::Recycle(std::vector<Node>& rows, UIFW::ObjectPool& pool) {
  HOTFIX(rows, pool);
  for (const auto& row : rows) {
    row->SetActive(false);
    pool.RecycleObject(row);
  }
  rows.clear();
}

void LoginUIForm::OnMsgConnectSucc() {
  HOTFIX(this);
  SendServerList();
  // The server takes a new player's name only from whoever has logged in on the same link.
  if (initPanel->IsActiveSelf()) SDKManager::Instance().StartUpAntiAddiction(_Tex_UserName->Text());
}

void LoginUIForm::SendServerList() {
  HOTFIX(this);
  NetManager::Send(Net_Define::ID_C2S_ServerList, Engine::ToJson(Network::C2S_ServerList()));
}

void LoginUIForm::OnMsgServerList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Engine::FromJson<Network::S2C_ServerList>(message);
  if (reply.result != 1) return SysHelper::Tips(SysHelper::GetLanguage()->language114);
  serverDatas.clear();
  for (const auto& server : reply.servers.value_or(std::vector<Network::PB_Server>()))
    serverDatas[server.block].push_back(std::make_shared<Model::ServerData>(
        Model::ServerData{server.sid, server.name, server.block, server.state}));
  UpdateBlockList();
}

void LoginUIForm::UpdateBlockList() {
  HOTFIX(this);
  Recycle(blockList, blockPool);
  Recycle(serverList, serverPool);
  for (const auto& [blockName, servers] : serverDatas) {
    Engine::Node& row = AddRow(blockPool, *blockRoot, blockList);
    SetText(row, "Name", blockName);
    row.Get<Engine::Toggle>()->onChanged.Set([this, blockName](bool isOn) { OnClickBlock(isOn, blockName); });
  }
  for (const auto& row : blockList) row->Get<Engine::Toggle>()->SetOn(row == blockList.front());
  if (!serverDatas.empty()) UpdateServerList(serverDatas.begin()->first);
}

void LoginUIForm::OnClickBlock(bool isOn, const std::string& blockName) {
  HOTFIX(this, isOn, blockName);
  if (isOn) UpdateServerList(blockName);
}

void LoginUIForm::UpdateServerList(const std::string& blockName) {
  HOTFIX(this, blockName);
  Recycle(serverList, serverPool);
  const std::string preferred = Engine::Preferences::GetString("lastSid");
  bool isChosen = false;
  for (const auto& server : serverDatas[blockName]) {
    AddServer(server);
    // Whoever never played gets the first one.
    if (preferred.empty() ? isChosen : preferred != std::to_string(server->sid)) continue;
    isChosen = true;
    ChooseServer(server);
  }
}

void LoginUIForm::AddServer(const Server& server) {
  HOTFIX(this, server);
  Engine::Node& row = AddRow(serverPool, *serverRoot, serverList);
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
  Recycle(announcementList, announcementPool);
  for (const auto& name : _luaEnv->Names("announcementIds")) {
    const auto row = _luaEnv->Row<Model::IAnnouncement>(name);
    if (!row) continue;
    AddRow(announcementPool, *announcementRoot, announcementList).Get<Engine::Label>()->text =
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
