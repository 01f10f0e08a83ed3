#include <algorithm>
#include <filesystem>

#include "engine/assets/SceneFile.hpp"
#include "engine/core/Format.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/script/Lua.hpp"
#include "engine/script/reflect/Hotfix.hpp"
#include "engine/text/Font.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

#include "game/boot/GameLoading.hpp"
#include "game/boot/HotFix.hpp"
#include "game/foundation/ABManifestLoader.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/PathTools.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/NetManager.hpp"

namespace Control {

using namespace AssetBundleFW;
using LuaFW::LuaHelper;
using Network::NetManager;

namespace {

constexpr std::int32_t preLoadStep = 1;

/// Content that can't be used: its name is for the player, the reason for the log.
[[noreturn]] void Refuse(const std::string& content, const std::string& reason) {
  Global::Debugger::LogError(content + ": " + reason);
  throw std::runtime_error(content);
}

}  // namespace

/// Runs a part of a step. What it throws stops the step, and the player hears of it.
Engine::Routine GameLoading::Attempt(Engine::Routine work) {
  HOTFIX_TASK(this, work);
  try {
    co_await work;
  } catch (const std::exception& e) {
    ShowLoadFailPanel(e.what());
  }
}

void GameLoading::StartPreLoadAsset() {
  HOTFIX(this);
  titleRoot->SetActive(false);
  StartRoutine(Attempt(LoadFirstContent()));
}

Engine::Routine GameLoading::LoadFirstContent() {
  HOTFIX_TASK(this);
  const std::string file = "/" + PathTools::GetPlatformName();
  const bool isUpdated = std::filesystem::exists(PathTools::GetAssetBundleOutPath() + file);
  const std::string manifest =
      (isUpdated ? PathTools::GetLocalABRequestPath() : PathTools::GetPackagedPath()) + file;
  co_await LoadManifest(manifest);
  const std::vector<std::string> assetList = {AB_Define::AB_LUA_FILES, AB_Define::AB_PROTOBUF_FILES};
  co_await PreLoadAsset(assetList, 0);
  titleRoot->SetActive(true);
  RunScripts({"luaData", "luaScript"});
  language = _luaEnv->Row<Model::ILanguage>("tab_language");
  if (!language) Refuse("tab_language", "the data has no texts");
  title->text = language->language161;
  DoNextStep(false);
}

Engine::Routine GameLoading::LoadManifest(std::string manifestPath) {
  HOTFIX_TASK(this, manifestPath);
  auto& manifest = ABManifestLoader::GetInstance();
  const Callback none;
  co_await manifest.LoadManifestFileByLocal(manifestPath, none);
  if (!manifest.GetEngingABManifest())
    Refuse(PathTools::GetPlatformName(), "the list of bundles can't be loaded");
}

/// All bundles are fetched at once, and waited for in their order.
Engine::Routine GameLoading::PreLoadAsset(std::vector<std::string> assetList, std::int32_t index) {
  HOTFIX_TASK(this, assetList, index);
  auto& bundles = AssetBundleMgr::GetInstance();
  const DelLoadComplete none;
  for (auto& name : assetList) bundles.StartRoutine(bundles.LoadSingleAssetBundle(name, none));
  for (auto i = static_cast<std::size_t>(index); i < assetList.size(); ++i) {
    co_await bundles.LoadSingleAssetBundle(assetList[i], none);
    const std::string error = bundles.GetLoadError(assetList[i]);
    if (!error.empty()) Refuse(assetList[i], error);
  }
}

void GameLoading::StartLoadAllAsset() {
  HOTFIX(this);
  sliderText->GetNode().SetActive(false);
  sliderRoot->SetActive(true);
  title->text = language->language168;
  sliderTween.Kill();
  slider->SetValue(0);
  StartRoutine(Attempt(LoadAllContent()));
}

Engine::Routine GameLoading::LoadAllContent() {
  HOTFIX_TASK(this);
  UnloadContent();
  const auto &local = hotfix->localVerifyFile, &server = hotfix->serverVerifyFile;
  const auto verifyData = HotUpdate::HotFix::CheckVersion(local->version, server->version) ? server : local;
  const std::string manifest = PathTools::GetLocalABRequestPath() + "/" + PathTools::GetPlatformName();
  co_await LoadManifest(manifest);
  co_await LoadAsset(verifyData, 0);
  UseRareCharacters();
  DoNextStep(false);
}

/// The font that the game is shipped with has only the usual ones.
void GameLoading::UseRareCharacters() {
  HOTFIX(this);
  const auto font = AssetBundleMgr::GetInstance().LoadAssetObj(AB_Define::AB_FONT, "font_rare", false, nullptr);
  if (const auto rare = std::dynamic_pointer_cast<Engine::Font>(font)) Engine::Font::standard->fallbacks = {rare};
}

Engine::Routine GameLoading::LoadAsset(std::shared_ptr<HotUpdate::VerifyData> verifyData,
                                       std::int32_t index) {
  HOTFIX_TASK(this, verifyData, index);
  const auto count = static_cast<std::int32_t>(verifyData->files.size());
  auto& bundles = AssetBundleMgr::GetInstance();
  const DelLoadComplete none;
  const auto isBundle = [&](std::int32_t i) { return verifyData->files.at(i).file.ends_with(".ab"); };
  for (std::int32_t i = index; i < count; ++i)
    if (isBundle(i)) bundles.StartRoutine(bundles.LoadSingleAssetBundle(verifyData->files[i].file, none));
  for (std::int32_t i = index; i < count; ++i) {
    const std::string& file = verifyData->files[i].file;
    if (isBundle(i)) co_await bundles.LoadSingleAssetBundle(file, none);
    if (const std::string error = isBundle(i) ? bundles.GetLoadError(file) : ""; !error.empty())
      Refuse(file, error);
    UpdateLoadAsset(i, count);
  }
}

void GameLoading::UpdateLoadAsset(std::int32_t value, std::int32_t valueMax) {
  HOTFIX(this, value, valueMax);
  sliderTween.Kill();
  sliderTween = Engine::Tween(*slider);
  sliderTween.Slide(static_cast<double>(value) / valueMax, 0.5f);
}

void GameLoading::UnloadContent() {
  HOTFIX(this);
  ABManifestLoader::GetInstance().Dispose();
  AssetBundleMgr::GetInstance().UnloadAllAssetBundle();
  AB_Define::dicAssetBundle.clear();
}

void GameLoading::NewLuaEnv() {
  HOTFIX(this);
  _luaEnv = nullptr;
  language.reset();
  NetManager::DisposeProtobuf();
  auto& lua = LuaHelper::GetInstance();
  lua.DisposeLuaEnv();
  lua.CreateLuaEnv();
  _luaEnv = lua.GetLuaEnv();
}

void GameLoading::RunScripts(const std::vector<std::string>& modules) {
  HOTFIX(this, modules);
  std::string current;
  try {
    for (auto& module : modules) {
      current = module;
      LuaHelper::GetInstance().DoString("require '" + module + "'", "chunk");
    }
    NetManager::InitProtobuf(*_luaEnv);
  } catch (const std::exception& e) {
    Refuse(current, e.what());
  }
}

void GameLoading::FinishGameLoading() {
  HOTFIX(this);
  NewLuaEnv();
  RunScripts({"luaData", "luaScript", "luaHotfix"});
  Engine::SceneFile::Load("MainScene");
}

/// The texts may be among what is missing, so this one is built in.
void GameLoading::ShowLoadFailPanel(const std::string& why) {
  HOTFIX(this, why);
  ShowPanel(loadFailPanel, *loadFailDescription,
            Engine::Format("有一部分内容打不开：\n{0}\n请再试一次。", why));
}

/// Begins again with the content. Downloaded content goes if it is damaged, or if not even the update could
/// be reached with it: the packaged content leads there again.
void GameLoading::OnClickRetryLoad() {
  HOTFIX(this);
  HidePanels();
  if (stepIndex == preLoadStep || !hotfix->IsWhole()) hotfix->Discard();
  StopNetUpdate();
  UnloadContent();
  NewLuaEnv();
  stepIndex = preLoadStep;
  DoNextStep(true);
}

void GameLoading::OnClickCancelLoad() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

}  // namespace Control
