#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/OrderedMap.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class InputField;
class Label;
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
  void Opened() override;

 private:
  using Server = std::shared_ptr<Model::ServerData>;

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
  /// Keeps the wish until the link and the streets are there, unless the player does something else
  /// meanwhile.
  Engine::Routine EnterOnceLinked();
  void OnMsgAntiAddictionSucc();
  void OnMsgLogin(const std::string& message);
  void AskWhyNot();
  void InitPlayer(std::int32_t pid, std::int32_t level, std::int32_t timestamp,
                  const std::string& monthCardMapStr, const std::vector<std::int32_t>& rechargedIds,
                  bool isFinishSurvey, std::int32_t totalOnlineTime);
  void InitMonthCards();
  void StartGame();
  /// False opens the form that gets the link back.
  bool CheckLink() const;

  // Servers.
  void OnMsgConnectSucc();
  void OnMsgConnectFail();
  void SendServerList();
  void OnMsgServerList(const std::string& message);
  void ChooseLastServer();
  void UpdateBlockList();
  void UpdateServerList(const std::string& blockName);
  void AddServer(const Server& server);
  void ChooseServer(const Server& server);
  void ChooseServerOf(const std::string& account);
  void UpdateServerName();
  void OnClickServer();
  void OnClickServerRow(const Server& server);
  void OnClickBlock(bool isOn, const std::string& blockName);
  void OnClickExitServer();

  // Announcement and terms.
  void ShowAnnouncementPanel();
  void OnClickExitAnnouncement();
  void ShowServicePanel();
  void OnClickExitService();

  // The new player.
  void NextInitStep();
  void ShowStory(const Engine::Ref<Engine::Button>& page, std::size_t index);
  void OnClickStory(const Engine::Ref<Engine::Button>& page);
  std::string GetRandomName() const;
  void OnClickRandomNameBtn();
  void OnClickBackBtn();
  void OnClickConfirmBtn();
  void SendSetPlayerName(const std::string& name);
  void OnMsgSetPlayerName(const std::string& message);

  // Account and password.
  Bound<> loginPanel, accountPanel;
  Bound<Engine::InputField> _Tex_UserName{"InputField_user"}, _Tex_password{"InputField_password"};
  Bound<Engine::Button> btn_register{this, &LoginUIForm::Register};
  Bound<Engine::Button> btn_login{this, &LoginUIForm::Login};
  Bound<Engine::Button> accountBtn{this, &LoginUIForm::OnClickAccount};
  Bound<Engine::Button> gameStartBtn{this, &LoginUIForm::OnClickGameStart};

  // Servers.
  Bound<Engine::Button> serverBtn{this, &LoginUIForm::OnClickServer};
  Bound<Engine::Image> serverIcon;
  Bound<Engine::Label> serverNameText;
  Bound<> serverPanel, blockRoot, blockToggle, serverRoot, serverModule;
  Bound<Engine::Button> exitServerBtn{this, &LoginUIForm::OnClickExitServer, "ServerPanel/ExitBtn"};
  UIFW::RowList<> blockList{blockToggle, blockRoot}, serverList{serverModule, serverRoot};
  Engine::OrderedMap<std::string, std::vector<Server>> serverDatas;  // by block
  bool awaitsServers = false;
  Server currentServer;
  Server loginServer;     // where the login under way goes, whatever is chosen meanwhile
  std::string loginName;  // and who, whatever is written

  // Announcement and terms.
  Bound<Engine::Button> announcementButton{this, &LoginUIForm::ShowAnnouncementPanel};
  Bound<> announcementPanel, announcementModule, announcementRoot{"AnnouncementPanel/Root"};
  Bound<Engine::Button> exitAnnouncementBtn{this, &LoginUIForm::OnClickExitAnnouncement,
                                            "AnnouncementPanel/ExitBtn"};
  UIFW::RowList<> announcementList{announcementModule, announcementRoot};
  Bound<Engine::Toggle> serviceToggle;
  Bound<Engine::Button> serviceButton{this, &LoginUIForm::ShowServicePanel};
  Bound<> servicePanel;
  Bound<Engine::Button> exitServiceBtn{this, &LoginUIForm::OnClickExitService, "ServicePanel/ExitBtn"};

  // The new player.
  Bound<> initPanel, initUserPanel;
  Bound<Engine::Button> openStory1{"Story01"}, openStory2{"Story02"};
  Bound<Engine::InputField> setNameInput;
  Bound<Engine::Button> randomBtn{this, &LoginUIForm::OnClickRandomNameBtn};
  Bound<Engine::Button> confirmBtn{this, &LoginUIForm::OnClickConfirmBtn};
  Bound<Engine::Button> backBtn{this, &LoginUIForm::OnClickBackBtn};
  std::shared_ptr<Model::IMisc_conf> openingStory, nameLength;
  std::vector<Engine::Delegate<void()>> initStepList;
  std::int32_t initStepIndex = -1;
  Engine::Tween storyTween;
};

}  // namespace View
