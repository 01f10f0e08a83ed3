#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/OrderedMap.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/ObjectPool.hpp"

namespace Engine {
class Button;
class Image;
class InputField;
class Label;
class Lua;
class Toggle;
}  // namespace Engine
namespace Model {
struct IMisc_conf;
struct ServerData;
}  // namespace Model

namespace View {

/// The way into the game: account and password, the choice of a server, and the name of a new player.
class LoginUIForm : public UIFW::BaseUIForm {
 public:
  void ShowLoginPanel();

  // A new player. The steps run one after the other, each at a tap.
  void ShowInitPanel();
  void ShowStory1();
  void ShowStory2();
  void ShowInitUserPanel();
  /// Says why a name won't do.
  bool CheckNameStr(const std::string& name) const;

 protected:
  void Wake() override;
  void Shown() override;
  void Start() override;
  void Hidden() override;

 private:
  using Node = Engine::Ref<Engine::Node>;
  using Button = Engine::Ref<Engine::Button>;
  using Server = std::shared_ptr<Model::ServerData>;

  void FindNodes();
  void FindInitNodes();
  void BindButtons();
  void SysLanguageAssi();

  // Account and password.
  void GetLoginInfo();
  void SaveLoginInfo();
  void OnClickAccount();
  void Register();
  void Login();
  void OnMsgRegister(const std::string& message);
  void OnMsgPreLogin(const std::string& message);

  // Into the game.
  void OnClickGameStart();
  void OnMsgAntiAddictionSucc();
  void OnMsgLogin(const std::string& message);
  void InitPlayer(std::int32_t pid, std::int32_t level, std::int32_t timestamp,
                  const std::string& monthCardMapStr, const std::vector<std::int32_t>& rechargedIds,
                  bool isFinishSurvey, std::int32_t totalOnlineTime);
  void InitMonthCards();
  void StartGame();
  /// False opens the form that gets the link back.
  bool CheckLink() const;

  // Servers.
  void OnMsgConnectSucc();
  void SendServerList();
  void OnMsgServerList(const std::string& message);
  void UpdateBlockList();
  void UpdateServerList(const std::string& blockName);
  void AddServer(const Server& server);
  void ChooseServer(const Server& server);
  void UpdateServerName();
  void OnClickServer();
  void OnClickServerRow(const Server& server);
  void OnClickBlock(bool isOn, const std::string& blockName);
  void OnClickExitServer();
  static void Recycle(std::vector<Node>& rows, UIFW::ObjectPool& pool);

  // Announcement and terms.
  void ShowAnnouncementPanel();
  void OnClickExitAnnouncement();
  void ShowServicePanel();
  void OnClickExitService();

  // The new player.
  void NextInitStep();
  void ShowStory(const Button& page, std::size_t index);
  void OnClickStory(const Button& page);
  std::string GetRandomName() const;
  void OnClickRandomNameBtn();
  void OnClickBackBtn();
  void OnClickConfirmBtn();
  void SendSetPlayerName(const std::string& name);
  void OnMsgSetPlayerName(const std::string& message);

  Engine::Lua* _luaEnv = nullptr;
  Node loginPanel, accountPanel;
  Button accountBtn;
  Node initPanel;
  Button openStory1, openStory2;
  Node initUserPanel;
  Button backBtn;
  Engine::Ref<Engine::InputField> setNameInput;
  Button randomBtn, confirmBtn;
  Engine::Ref<Engine::Toggle> serviceToggle;
  Button announcementButton;
  Button serverBtn;
  Engine::Ref<Engine::Image> serverIcon;
  Engine::Ref<Engine::Label> serverNameText;
  Node serverPanel;
  Button exitServerBtn;
  Node blockRoot, blockToggle;
  UIFW::ObjectPool blockPool;
  Node serverRoot, serverModule;
  UIFW::ObjectPool serverPool;
  Node announcementPanel;
  Button exitAnnouncementBtn;
  Node announcementModule;
  UIFW::ObjectPool announcementPool;
  std::vector<Node> announcementList;
  Node announcementRoot;
  Button serviceButton;
  Node servicePanel;
  Button exitServiceBtn;
  Engine::Ref<Engine::InputField> _Tex_UserName, _Tex_password;
  bool _isIni = false;  // it has started
  std::shared_ptr<Model::IMisc_conf> openingStory, nameLength;
  Server currentServer;
  Server loginServer;  // where the login under way goes, whatever is chosen meanwhile
  std::vector<Engine::Delegate<void()>> initStepList;
  std::int32_t initStepIndex = -1;
  Engine::Tween storyTween;
  std::vector<Node> blockList, serverList;                           // the rows on show
  Engine::OrderedMap<std::string, std::vector<Server>> serverDatas;  // by block
  Button gameStartBtn;
};

}  // namespace View
