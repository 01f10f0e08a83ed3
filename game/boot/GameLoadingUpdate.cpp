/*
 * Keeps the link to the server going and uses it to check for an update and download it. The
 * verify file's address is asked for first; its result leads on to the next step, to a question to
 * the player, or to the store. After a yes, the address of each file is fetched in turn, and only
 * then does the download begin. `connectCallback` and `getURLCallback` each hold one waiting
 * continuation, so requests must follow one another. `isDownloading` decides whether a lost link
 * interrupts the player.
 */
#include "engine/core/Files.hpp"
#include "engine/core/Format.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "game/boot/GameLoading.hpp"
#include "game/boot/HotFix.hpp"
#include "game/boot/Hot_Define.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/PathTools.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/network/records/Account.hpp"

namespace Control {

using Global::Debugger;
using HotUpdate::HotFix;
using Network::Net_Define;
using Network::NetManager;

namespace {

constexpr double urlTimeOut = 15;  // seconds of real time

// Counts 1024 * 1024 bytes as one megabyte: 1572864 bytes come out as 1.500.
std::string Megabytes(std::int64_t bytes) {
  return Engine::Format("{0:f3}", static_cast<double>(bytes) / 1048576);
}

}  // namespace

void GameLoading::StartNetUpdate() {
  HOTFIX(this);
  // The listeners are in place before the next step connects, so the answer to that can't be
  // missed.
  NetManager::AddMsgListener(Net_Define::ID_S2C_CONNECT_SUCC, {this, &GameLoading::OnMsgConnectSucc});
  NetManager::AddMsgListener(Net_Define::ID_S2C_CONNECT_FAIL, {this, &GameLoading::OnMsgConnectFail});
  netRoutine = StartRoutine(NetUpdate());
  DoNextStep(false);
}

Engine::Routine GameLoading::NetUpdate() {
  HOTFIX_TASK(this);
  // Has no end of its own; `StopNetUpdate` stops it through `netRoutine`.
  for (;;) {
    co_await Engine::EndOfFrame();
    NetManager::Update();
  }
}

void GameLoading::StopNetUpdate() {
  HOTFIX(this);
  NetManager::RemoveMsgListener(Net_Define::ID_S2C_CONNECT_SUCC, {this, &GameLoading::OnMsgConnectSucc});
  NetManager::RemoveMsgListener(Net_Define::ID_S2C_CONNECT_FAIL, {this, &GameLoading::OnMsgConnectFail});
  netRoutine.Stop();
}

void GameLoading::CloseNetUpdate() {
  HOTFIX(this);
  StopNetUpdate();
  DoNextStep(false);
}

void GameLoading::ConnectServer() {
  HOTFIX(this);
  // After a retry the link is already up when this step runs again. The settings are then left
  // alone, and `Connect` goes straight on.
  if (!NetManager::CheckSendMsg()) ReadNetEnv();  // the link's own thread reads it too
  Connect([this] { DoNextStep(false); });
}

void GameLoading::ReadNetEnv() {
  HOTFIX(this);
  try {
    const auto text = Engine::Files::Read(Engine::Paths::Package() + "/NetEnv");
    if (!text) throw std::runtime_error("there is no such file");
    const auto netEnv = std::make_shared<Model::NetEnv>(Engine::FromJson<Model::NetEnv>(*text));
    netEnv->channel();  // throws, as data does, when the list has no such entry
    // A copy, taken before the entry is replaced below, since the new entry keeps the packaged
    // name.
    const Model::NetData packaged = netEnv->data();
    if (serverPort != 0)
      netEnv->netType.at(static_cast<std::size_t>(netEnv->platform.android.netIndex)) = {
          "127.0.0.1", serverPort, packaged.name};
    // Set only once everything above has worked, so a failed read leaves the former settings in
    // place.
    Net_Define::netEnv = netEnv;
  } catch (const std::exception& e) {
    Debugger::LogError(std::string("NetEnv: ") + e.what());
    // The reason is in the log; the short name travels up to `DoNextStep`, which shows it on the
    // panel.
    throw std::runtime_error("NetEnv");
  }
}

void GameLoading::Connect(const Callback& next) {
  HOTFIX(this, next);
  if (NetManager::CheckSendMsg()) return next();
  // Stored before the attempt begins, so that the answer finds it. A newer call replaces a
  // continuation that is still waiting.
  connectCallback = next;
  const Model::NetData server = Net_Define::netEnv->data();
  NetManager::Connect(server.ip, server.port);
}

void GameLoading::OnMsgConnectSucc(const std::string& message) {
  HOTFIX(this, message);
  // The slot is emptied before the call, not after: what runs now may call `Connect` itself and
  // store the next continuation, which must not be wiped.
  std::exchange(connectCallback, nullptr)();
}

void GameLoading::OnMsgConnectFail(const std::string& message) {
  HOTFIX(this, message);
  // A download doesn't need this link. `FinishHotFixNextStep` sees to it again when the download
  // is over.
  if (!isDownloading) ShowConnectFailPanel();
}

void GameLoading::ShowConnectFailPanel() {
  HOTFIX(this);
  // Otherwise the time-out of a request already given up could bring the panel back after the
  // player has tried again.
  StopRoutines("url");
  ShowPanel(connectFailPanel, *connectFailDescription, language->language162);
}

void GameLoading::OnClickRetryConnect() {
  HOTFIX(this);
  connectFailPanel->SetActive(false);
  // This takes the place of whatever waited for the link. If it broke while addresses were being
  // fetched, the step is still `CheckHotFix`, so the whole check runs again.
  Connect([this] { DoNextStep(true); });
}

void GameLoading::CheckHotFix() {
  HOTFIX(this);
  sliderRoot->SetActive(false);
  title->text = language->language163;
  GetSignedURL(HotUpdate::Hot_Define::VERIFY_FILE_NAME, {this, &GameLoading::OnGetVerifyFileURL});
}

/// Asks for the address of a file of the download store.
void GameLoading::GetSignedURL(const std::string& file,
                               const Engine::Delegate<void(const std::string&)>& callback) {
  HOTFIX(this, file, callback);
  // Without a link, the same request is made again once there is one. The lambda copies `file` and
  // `callback`, because the references may be gone by then.
  if (!NetManager::CheckSendMsg()) return Connect([=, this] { GetSignedURL(file, callback); });
  getURLCallback = callback;
  Network::C2S_GetPackUrl request;
  request.ObjName =
      Net_Define::netEnv->channel() + "/" + AssetBundleFW::PathTools::GetPlatformName() + "/" + file;
  Debugger::Log(request.ObjName);
  NetManager::Send(Net_Define::ID_C2S_GetPackUrl, Engine::ToJson(request));
  // The name "url" lets the answer, or a lost link, stop this wait.
  StartRoutine(WaitForURL(), "url");
}

/// A server that doesn't answer counts as a lost link; a fresh one keeps a late answer from the next request.
Engine::Routine GameLoading::WaitForURL() {
  HOTFIX_TASK(this);
  co_await Engine::RealSeconds(urlTimeOut);
  NetManager::Close();
  ShowConnectFailPanel();
}

void GameLoading::OnMsgGetAssetUrl(const std::string& message) {
  HOTFIX(this, message);
  // Read before the wait is stopped: if this throws, the time-out still runs and the player gets a
  // panel.
  const auto reply = Engine::FromJson<Network::S2C_GetPackUrl>(message);
  StopRoutines("url");
  // Emptied first, as the callback may ask for the next file and fill the slot again.
  const auto callback = std::exchange(getURLCallback, nullptr);
  // An empty address counts as a failed check, even when it was meant for a file of the download;
  // the retry on that panel then starts from the check.
  if (!reply.SignedURL.empty()) return callback(reply.SignedURL);
  Debugger::LogError("资源地址获取失败");
  ShowHotfixCheckFailPanel();
}

void GameLoading::OnGetVerifyFileURL(const std::string& url) {
  HOTFIX(this, url);
  isDownloading = true;
  StartRoutine(hotfix->CheckHotFix(url, {this, &GameLoading::CheckHotFixFinish},
                                   {this, &GameLoading::ShowHotfixCheckFailPanel}));
}

void GameLoading::CheckHotFixFinish(bool needUpdate) {
  HOTFIX(this, needUpdate);
  isDownloading = false;
  // The content has now led as far as an answer about the update. A failed check doesn't come
  // through here and leaves the trial open.
  hotfix->EndTrial();
  if (!needUpdate) return FinishHotFix();
  // Decides whether the step between the two versions can be downloaded, or whether the player has
  // to go to the store.
  if (hotfix->CheckCanHotfix(hotfix->localVerifyFile->version, hotfix->serverVerifyFile->version)) {
    ShowHotfixConfirmPanel();
  } else {
    ShowForceUpdatePanel();
  }
}

void GameLoading::ShowHotfixConfirmPanel() {
  HOTFIX(this);
  // The text takes {0} as the size in megabytes, {1} as the version here and {2} as the one on the
  // server.
  ShowPanel(hotfixConfirmPanel, *hotfixConfirmDescription,
            Engine::Format(language->language166, Megabytes(hotfix->downAllFileLength),
                           hotfix->localVerifyFile->version, hotfix->serverVerifyFile->version));
}

void GameLoading::ShowForceUpdatePanel() {
  HOTFIX(this);
  ShowPanel(forceUpdatePanel, *forceUpdateDescription, language->language165);
}

void GameLoading::ShowHotfixCheckFailPanel() {
  HOTFIX(this);
  // Also the failure callback of `CheckHotFix`, so the flag set for fetching the verify file has
  // to be cleared here.
  isDownloading = false;
  ShowPanel(hotfixCheckFailPanel, *hotfixCheckFailDescription, FailureText());
}

void GameLoading::ShowHotfixFailPanel() {
  HOTFIX(this);
  ShowPanel(hotfixFailPanel, *hotfixFailDescription, FailureText());
}

std::string GameLoading::FailureText() const {
  HOTFIX_RETURN(std::string, this);
  return hotfix->isDiskFull ? "存储空间不够了。\n请清理一下，然后再试一次。" : language->language167;
}

void GameLoading::StartHotFix() {
  HOTFIX(this);
  // Begins with the first file each time, so a retry gets new addresses for the whole list. `at`
  // throws if the list is empty.
  GetSignedURL(hotfix->downFileList.at(0).file, [this](const std::string& url) { GetFileURL(0, url); });
}

void GameLoading::GetFileURL(std::int32_t i, const std::string& url) {
  HOTFIX(this, i, url);
  // The signature in the address is what grants access to the file, so it is kept out of the log.
  Debugger::Log(Debugger::WithoutSignatures(url));
  auto& files = hotfix->downFileList;
  files.at(static_cast<std::size_t>(i)).url = url;
  // With three files, call 0 asks for 1, call 1 asks for 2, and in call 2 `next` is 3, which ends
  // the chain and starts the download.
  const std::int32_t next = i + 1;
  if (next < static_cast<std::int32_t>(files.size()))
    return GetSignedURL(files[static_cast<std::size_t>(next)].file,
                        [this, next](const std::string& nextURL) { GetFileURL(next, nextURL); });
  // Not set earlier: fetching the addresses still needs the link, and losing it then must show the
  // panel.
  isDownloading = true;
  using Step = void (GameLoading::*)(std::int32_t, std::int32_t);
  // `UpdateHotFixUI` has two overloads, and the cast picks the one with two parameters.
  StartRoutine(hotfix->ExecuteHotUpdate({this, &GameLoading::FinishHotFix}, {this, &GameLoading::BeginHotFix},
                                        {this, static_cast<Step>(&GameLoading::UpdateHotFixUI)},
                                        {this, &GameLoading::FailHotFix}));
}

void GameLoading::BeginHotFix(std::int32_t valueMax) {
  HOTFIX(this, valueMax);
  currentValue = 0;
  sliderRoot->SetActive(true);
  sliderText->GetNode().SetActive(true);
  sliderText->text = Engine::Format(language->language164, "0", Megabytes(valueMax));
  sliderTween.Kill();
  slider->SetValue(0);
}

void GameLoading::UpdateHotFixUI(std::int32_t value, std::int32_t valueMax) {
  HOTFIX(this, value, valueMax);
  UpdateHotFixUI(value, valueMax, nullptr);
}

void GameLoading::UpdateHotFixUI(std::int32_t value, std::int32_t valueMax,
                                 const Callback& completeCallback) {
  HOTFIX(this, value, valueMax, completeCallback);
  constexpr float duration = 0.5f;
  // Reports can come faster than the half second a tween takes, so the new ones replace those
  // still running.
  textTween.Kill();
  sliderTween.Kill();
  textTween = Engine::Tween(*sliderText);
  // Counts from the number on display, not from the last report. If the text has reached 300 when
  // 1000 is reported, it goes on from 300 without a jump. The format is copied into the lambda,
  // which then doesn't depend on `language`.
  textTween.CountWhole(currentValue, value, duration,
                       [this, valueMax, format = language->language164](std::int64_t now) {
                         currentValue = static_cast<std::int32_t>(now);
                         sliderText->text = Engine::Format(format, Megabytes(now), Megabytes(valueMax));
                       });
  sliderTween = Engine::Tween(*slider);
  // A total of 0 counts as done, which avoids dividing by it; 5 of 10 gives 0.5.
  sliderTween.Slide(valueMax > 0 ? static_cast<double>(value) / valueMax : 1, duration)
      .OnDone(completeCallback);
}

void GameLoading::FinishHotFix() {
  HOTFIX(this);
  isDownloading = false;
  // A bar still at 0 has shown no progress, as when there was nothing to download, so there is
  // nothing to fill up.
  if (slider->Value() == 0) return FinishHotFixNextStep();
  const std::int32_t total = hotfix->downAllFileLength;
  // Slides the bar to its end first; the next step waits for that tween to finish.
  UpdateHotFixUI(total, total, {this, &GameLoading::FinishHotFixNextStep});
}

/// The link may have been lost meanwhile.
void GameLoading::FinishHotFixNextStep() {
  HOTFIX(this);
  HidePanels();
  // If the link can't be had, the retry on the panel runs the check again instead of moving on.
  Connect([this] { DoNextStep(false); });
}

void GameLoading::FailHotFix() {
  HOTFIX(this);
  isDownloading = false;
  ShowHotfixFailPanel();
}

void GameLoading::OnClickCancelHotFix() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

void GameLoading::OnClickConfirmHotFix() {
  HOTFIX(this);
  hotfixConfirmPanel->SetActive(false);
  StartHotFix();
}

void GameLoading::OnClickCancelCheckHotFix() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

void GameLoading::OnClickRetryCheckHotFix() {
  HOTFIX(this);
  hotfixCheckFailPanel->SetActive(false);
  // Called directly, since `stepIndex` still points at this step.
  CheckHotFix();
}

void GameLoading::OnClickCancelHotFixFail() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

void GameLoading::OnClickRetryHotFixFail() {
  HOTFIX(this);
  hotfixFailPanel->SetActive(false);
  StartHotFix();
}

void GameLoading::OnClickForceUpdateCancel() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

void GameLoading::OnClickGotoChanel() {
  HOTFIX(this);
  // The panel stays open, so a player who comes back from the store finds the same choice.
  RateToOther("com.velmora.tarsel.quillhaven.drovenet", "com.pelluxa.corvane2");
}

void GameLoading::RateToOther(const std::string& appPkg, const std::string& marketPkg) {
  HOTFIX(this, appPkg, marketPkg);
  Engine::Platform::Shared().OpenStorePage(appPkg, marketPkg);
}

}  // namespace Control
