/*
 * Sets up the loading screen and runs the start of the game as a list of member functions. `Wake`
 * finds the nodes, binds the buttons and fills `stepList`; `Start` then runs the first entry. A
 * step ends by calling `DoNextStep(false)`, at once or later from a routine, a message or a
 * button, so nothing else drives the sequence. `stepIndex` is the shared position, and a retry
 * runs the entry it points at again.
 */
#include "game/boot/GameLoading.hpp"

#include "engine/platform/Platform.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/text/RichText.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Slider.hpp"

#include "game/boot/HotFix.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/network/NetManager.hpp"
#include "game/network/Net_Define.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Network::Net_Define;
using Network::NetManager;

namespace {

/// Texts name brighter colours than lie well on paper and in the light of the lanterns.
void SoftenTextColors() {
  // The key is the colour as a text names it, with its `#`; the value is the colour drawn, without
  // one. Text marked `#4BFF53` thus comes out in 847A74. Several keys may share a drawn colour, as
  // five of them do with 5D8446.
  for (const auto& [named, drawn] : {
           std::pair{"#4BFF53", "847A74"},  // ranks of things, plain to rare
           std::pair{"#09E5FF", "5D8446"}, std::pair{"#EE61FF", "44729F"}, std::pair{"#FF9231", "8A5FB0"},
           std::pair{"#FF5B3B", "C9771A"}, std::pair{"#54D35C", "5D8446"},  // progress
           std::pair{"#159F32", "5D8446"}, std::pair{"#7647AC", "5D8446"},
           std::pair{"#FF7200", "DD7226"},                                  // times
           std::pair{"#0C8FE3", "44729F"}, std::pair{"#AD15CE", "8A5FB0"},  // refined lines, by their worth
           std::pair{"#D75600", "C9771A"}, std::pair{"#DA2900", "BF4636"}, std::pair{"#0EA512", "5D8446"},
           std::pair{"#D02323", "BF4636"}, std::pair{"#675877", "6B564A"},  // days to come
           std::pair{"#83FF46", "FFD778"},  // what is left, and on dark strips
       })
    Engine::RichText::shades[named] = UIFW::UIHelps::HexToColor(drawn);
}

}  // namespace

void GameLoading::Wake() {
  HOTFIX(this);
  SoftenTextColors();
  auto& platform = Engine::Platform::Shared();
  platform.KeepAwake(true);
  platform.runsInBackground = true;
  // The nodes come first: `BindButtons` dereferences the references that `FindNodes` fills.
  FindNodes();
  BindButtons();
  hotfix = std::make_shared<HotUpdate::HotFix>();
  // A borrowed pointer. `NewLuaEnv` disposes of the environment behind it and sets it anew, so
  // don't keep copies of it elsewhere.
  _luaEnv = LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  // The order is the sequence itself. The texts in `language` are there only after
  // `StartPreLoadAsset`, the check of the update needs the link, and the full load needs the file
  // lists which that check fetched.
  stepList = {{this, &GameLoading::StartHealthReport}, {this, &GameLoading::StartPreLoadAsset},
              {this, &GameLoading::StartNetUpdate},    {this, &GameLoading::ConnectServer},
              {this, &GameLoading::CheckHotFix},       {this, &GameLoading::CloseNetUpdate},
              {this, &GameLoading::StartLoadAllAsset}, {this, &GameLoading::FinishGameLoading}};
  // Stays for the life of the component, unlike the two listeners for the link, which
  // `StartNetUpdate` adds and `StopNetUpdate` removes.
  NetManager::AddMsgListener(Net_Define::ID_S2C_GetPackUrl, {this, &GameLoading::OnMsgGetAssetUrl});
}

void GameLoading::Start() {
  HOTFIX(this);
  // `stepIndex` starts at -1, so this moves it to 0, the health notice.
  DoNextStep(false);
}

void GameLoading::Destroyed() {
  HOTFIX(this);
  NetManager::RemoveMsgListener(Net_Define::ID_S2C_GetPackUrl, {this, &GameLoading::OnMsgGetAssetUrl});
  // Runs even if `CloseNetUpdate` has done the same before, or if the link was never begun, so it
  // must stay harmless when repeated.
  StopNetUpdate();
}

void GameLoading::FindNodes() {
  HOTFIX(this);
  using UIFW::UIHelps;
  const Engine::Node& node = GetNode();
  const auto find = [&](const char* name) { return UIHelps::FindTheChildNode(node, name); };
  const auto label = [&](const char* name) {
    return UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(node, name);
  };
  const auto button = [&](const char* name) {
    return UIHelps::GetTheChildNodeComponentScripts<Engine::Button>(node, name);
  };
  titleRoot = find("TitleRoot");
  title = label("Title");
  sliderRoot = find("SliderRoot");
  slider = sliderRoot->Get<Engine::Slider>();
  sliderText = label("SliderText");
  connectFailPanel = find("ConnectFailPanel");
  // "Description" and "RetryBtn" are such general names that they are looked up below their own
  // panel and not in the whole screen.
  connectFailDescription =
      UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(*connectFailPanel, "Description");
  connectRetryBtn = UIHelps::GetTheChildNodeComponentScripts<Engine::Button>(*connectFailPanel, "RetryBtn");
  hotfixConfirmPanel = find("HotfixConfirmPanel");
  hotfixConfirmDescription = label("HotfixConfirmDescription");
  hotfixCancelBtn = button("HotfixCancelBtn");
  hotfixConfirmBtn = button("HotfixConfirmBtn");
  hotfixCheckFailPanel = find("HotfixCheckFailPanel");
  hotfixCheckFailDescription = label("HotfixCheckFailDescription");
  hotfixCheckFailCancelBtn = button("HotfixCheckFailCancelBtn");
  hotfixCheckFailRetryBtn = button("HotfixCheckFailRetryBtn");
  hotfixFailPanel = find("HotfixFailPanel");
  hotfixFailDescription = label("HotfixFailDescription");
  hotfixFailCancelBtn = button("HotfixFailCancelBtn");
  hotfixFailRetryBtn = button("HotfixFailRetryBtn");
  forceUpdatePanel = find("ForceUpdatePanel");
  forceUpdateDescription = label("ForceUpdateDescription");
  forceUpdateCancel = button("ForceUpdateCancel");
  gotoChannelBtn = button("GotoChannelBtn");
  loadFailPanel = find("LoadFailPanel");
  loadFailDescription = label("LoadFailDescription");
  loadFailCancelBtn = button("LoadFailCancelBtn");
  loadFailRetryBtn = button("LoadFailRetryBtn");
  reportRoot = find("ReportRoot");
}

void GameLoading::BindButtons() {
  HOTFIX(this);
  // The cancel button of a panel quits the game. The panel for a lost link has no such button,
  // only a retry.
  hotfixCancelBtn->onClick.Add({this, &GameLoading::OnClickCancelHotFix});
  hotfixConfirmBtn->onClick.Add({this, &GameLoading::OnClickConfirmHotFix});
  hotfixCheckFailCancelBtn->onClick.Add({this, &GameLoading::OnClickCancelCheckHotFix});
  hotfixCheckFailRetryBtn->onClick.Add({this, &GameLoading::OnClickRetryCheckHotFix});
  hotfixFailCancelBtn->onClick.Add({this, &GameLoading::OnClickCancelHotFixFail});
  hotfixFailRetryBtn->onClick.Add({this, &GameLoading::OnClickRetryHotFixFail});
  forceUpdateCancel->onClick.Add({this, &GameLoading::OnClickForceUpdateCancel});
  gotoChannelBtn->onClick.Add({this, &GameLoading::OnClickGotoChanel});
  connectRetryBtn->onClick.Add({this, &GameLoading::OnClickRetryConnect});
  loadFailCancelBtn->onClick.Add({this, &GameLoading::OnClickCancelLoad});
  loadFailRetryBtn->onClick.Add({this, &GameLoading::OnClickRetryLoad});
}

// At index 3, `false` moves on to 4 and `true` runs 3 again. The `try` covers only what a step
// throws before it returns; work that goes on in a routine needs `Attempt` for that. Steps may
// call this from inside themselves, and then the inner call catches first.
void GameLoading::DoNextStep(bool isRetry) {
  HOTFIX(this, isRetry);
  if (!isRetry) ++stepIndex;
  try {
    stepList.at(static_cast<std::size_t>(stepIndex))();
  } catch (const std::exception& e) {
    ShowLoadFailPanel(e.what());
  }
}

void GameLoading::StartHealthReport() {
  HOTFIX(this);
  StartRoutine(HealthReport());
}

Engine::Routine GameLoading::HealthReport() {
  HOTFIX_TASK(this);
  reportRoot->SetActive(true);
  // Real time, so a changed game speed doesn't shorten or stretch the notice.
  co_await Engine::RealSeconds(2);
  reportRoot->SetActive(false);
  DoNextStep(false);
}

void GameLoading::ShowPanel(const Engine::Ref<Engine::Node>& panel, Engine::Label& description,
                            const std::string& text) {
  HOTFIX(this, panel, description, text);
  // Hiding all six first means that no two of these panels stand on top of each other.
  HidePanels();
  description.text = text;
  panel->SetActive(true);
}

void GameLoading::HidePanels() {
  HOTFIX(this);
  // A new panel has to be added here, or it would stay visible when another one opens.
  for (auto& panel : {connectFailPanel, hotfixConfirmPanel, hotfixCheckFailPanel, hotfixFailPanel,
                      forceUpdatePanel, loadFailPanel})
    panel->SetActive(false);
}

}  // namespace Control
