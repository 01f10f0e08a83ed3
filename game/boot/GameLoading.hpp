#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {
class Button;
class Label;
class Lua;
class Slider;
}  // namespace Engine
namespace HotUpdate {
class HotFix;
struct VerifyData;
}  // namespace HotUpdate
namespace Model {
struct ILanguage;
}

namespace Control {

/// The start of the game: eight steps, from the health notice to the main scene, one after the other.
/// Whatever goes wrong stands on a panel that offers to try again.
class GameLoading : public Engine::Component {
 public:
  using Callback = Engine::Delegate<void()>;

  /// The port of a game server on this machine that takes the place of the packaged address; 0: none does.
  inline static std::int32_t serverPort = 0;

  /// Runs the next step, or the current one again.
  void DoNextStep(bool isRetry);

 protected:
  void Wake() override;
  void Start() override;
  void Destroyed() override;

 private:
  void FindNodes();
  void BindButtons();

  // The steps.
  void StartHealthReport();
  void StartPreLoadAsset();
  void StartNetUpdate();
  void ConnectServer();
  void CheckHotFix();
  void CloseNetUpdate();
  void StartLoadAllAsset();
  void FinishGameLoading();

  // Content and scripts.
  Engine::Routine HealthReport();
  Engine::Routine Attempt(Engine::Routine work);
  Engine::Routine LoadFirstContent();
  Engine::Routine LoadAllContent();
  Engine::Routine LoadManifest(std::string manifestPath);
  Engine::Routine PreLoadAsset(std::vector<std::string> assetList, std::int32_t index,
                               Callback completeCallback);
  void FinishPreLoadAsset();
  Engine::Routine RunFirstScripts();
  void StartFetching(const std::string& bundle);
  Engine::Routine LoadBundle(std::string bundle);
  Engine::Routine LoadAsset(std::shared_ptr<HotUpdate::VerifyData> verifyData, std::int32_t index,
                            Callback completeCallback);
  void FinishLoadAsset();
  void UpdateLoadAsset(std::int32_t value, std::int32_t valueMax);
  void UnloadContent();
  void NewLuaEnv();
  /// One a frame, for the first of them are long.
  Engine::Routine RunScripts(std::vector<std::string> modules);
  Engine::Routine EnterMainScene();
  void ShowLoadFailPanel(const std::string& why);
  void OnClickRetryLoad();
  void OnClickCancelLoad();

  // The link.
  Engine::Routine NetUpdate();
  void StopNetUpdate();
  void ReadNetEnv();
  void Connect(const Callback& next);
  void OnMsgConnectSucc(const std::string& message);
  void OnMsgConnectFail(const std::string& message);
  void ShowConnectFailPanel();
  void OnClickRetryConnect();

  // The update.
  void GetSignedURL(const std::string& file, const Engine::Delegate<void(const std::string&)>& callback);
  Engine::Routine WaitForURL();
  void OnMsgGetAssetUrl(const std::string& message);
  void OnGetVerifyFileURL(const std::string& url);
  void CheckHotFixFinish(bool needUpdate);
  void ShowHotfixConfirmPanel();
  void ShowForceUpdatePanel();
  void ShowHotfixCheckFailPanel();
  void ShowHotfixFailPanel();
  void StartHotFix();
  void GetFileURL(std::int32_t i, const std::string& url);
  void BeginHotFix(std::int32_t valueMax);
  void UpdateHotFixUI(std::int32_t value, std::int32_t valueMax);
  void UpdateHotFixUI(std::int32_t value, std::int32_t valueMax, const Callback& completeCallback);
  void FinishHotFix();
  void FinishHotFixNextStep();
  void FailHotFix();
  void OnClickCancelHotFix();
  void OnClickConfirmHotFix();
  void OnClickCancelCheckHotFix();
  void OnClickRetryCheckHotFix();
  void OnClickCancelHotFixFail();
  void OnClickRetryHotFixFail();
  void OnClickForceUpdateCancel();
  void OnClickGotoChanel();
  void RateToOther(const std::string& appPkg, const std::string& marketPkg);

  void ShowPanel(const Engine::Ref<Engine::Node>& panel, Engine::Label& description, const std::string& text);
  void HidePanels();
  std::string FailureText() const;

  Engine::Lua* _luaEnv = nullptr;
  Engine::Ref<Engine::Node> titleRoot;
  Engine::Ref<Engine::Label> title;
  Engine::Ref<Engine::Node> sliderRoot;
  Engine::Ref<Engine::Label> sliderText;
  Engine::Ref<Engine::Slider> slider;
  Engine::Ref<Engine::Node> connectFailPanel;
  Engine::Ref<Engine::Label> connectFailDescription;
  Engine::Ref<Engine::Button> connectRetryBtn;
  Engine::Ref<Engine::Node> hotfixConfirmPanel;
  Engine::Ref<Engine::Label> hotfixConfirmDescription;
  Engine::Ref<Engine::Button> hotfixCancelBtn, hotfixConfirmBtn;
  Engine::Ref<Engine::Node> hotfixCheckFailPanel;
  Engine::Ref<Engine::Label> hotfixCheckFailDescription;
  Engine::Ref<Engine::Button> hotfixCheckFailCancelBtn, hotfixCheckFailRetryBtn;
  Engine::Ref<Engine::Node> hotfixFailPanel;
  Engine::Ref<Engine::Label> hotfixFailDescription;
  Engine::Ref<Engine::Button> hotfixFailCancelBtn, hotfixFailRetryBtn;
  Engine::Ref<Engine::Node> forceUpdatePanel;
  Engine::Ref<Engine::Label> forceUpdateDescription;
  Engine::Ref<Engine::Button> forceUpdateCancel, gotoChannelBtn;
  /// For content that can't be loaded.
  Engine::Ref<Engine::Node> loadFailPanel;
  Engine::Ref<Engine::Label> loadFailDescription;
  Engine::Ref<Engine::Button> loadFailCancelBtn, loadFailRetryBtn;
  Engine::Ref<Engine::Node> reportRoot;

  std::int32_t currentValue = 0;  // bytes, as the text beside the bar shows them
  Engine::Tween textTween, sliderTween;
  std::shared_ptr<HotUpdate::HotFix> hotfix;
  std::vector<Callback> stepList;
  std::int32_t stepIndex = -1;
  Engine::RoutineHandle netRoutine;
  Engine::Delegate<void(const std::string&)> getURLCallback;
  Callback connectCallback;    // what goes on once the link is there
  bool isDownloading = false;  // then a lost link doesn't matter yet
  std::shared_ptr<Model::ILanguage> language;
};

}  // namespace Control
