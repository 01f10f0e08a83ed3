/*
 * Loads the content and runs the Lua scripts, in three stages of the start. First come the script
 * and protobuf bundles, which give the texts for the screen; after the update, the bundles of the
 * chosen file list; and last a new Lua environment and the main scene. Each stage is a routine run
 * through `Attempt`, so an exception ends it before `DoNextStep` and opens the panel for failed
 * loads. A retry from there drops what is loaded and begins at the first stage.
 */
#include <algorithm>

#include "engine/assets/SceneFile.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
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

// The place of `StartPreLoadAsset` in `stepList`, counted from 0; it has to follow when that list
// changes.
constexpr std::int32_t preLoadStep = 1;

/// Content that can't be used, by its name: the player reads it, and the log has the reason already.
using ContentError = std::runtime_error;

}  // namespace

/// Runs a part of a step. What it throws stops the step, and the player hears of it.
Engine::Routine GameLoading::Attempt(Engine::Routine work) {
  // A step that starts a routine returns before the work is done, so the `try` in `DoNextStep` is
  // long over when the work throws.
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
  // Set before the path is asked for. After a failed trial only the packaged content counts, until
  // `LoadAllContent` lifts this again.
  PathTools::isPackagedOnly = hotfix->HasTrialFailed();
  const std::string manifest = PathTools::GetContentPath(PathTools::GetPlatformName());
  co_await LoadManifest(manifest);
  const std::vector<std::string> assetList = {AB_Define::AB_LUA_FILES, AB_Define::AB_PROTOBUF_FILES};
  co_await PreLoadAsset(assetList, 0, {this, &GameLoading::FinishPreLoadAsset});
}

void GameLoading::FinishPreLoadAsset() {
  HOTFIX(this);
  titleRoot->SetActive(true);
  // The trial spans the first scripts, the link and the check of the update, and
  // `CheckHotFixFinish` ends it. It begins only here, after `LoadFirstContent` has asked how the
  // last one went.
  hotfix->BeginTrial();
  StartRoutine(Attempt(RunFirstScripts()));
}

Engine::Routine GameLoading::RunFirstScripts() {
  HOTFIX_TASK(this);
  co_await RunScripts({"luaData", "luaScript"});
  language = _luaEnv->Row<Model::ILanguage>("tab_language");
  // Later steps use `language` without a check, so a missing row has to stop the start here.
  if (!language) throw ContentError("tab_language");
  title->text = language->language161;
  DoNextStep(false);
}

Engine::Routine GameLoading::LoadManifest(std::string manifestPath) {
  HOTFIX_TASK(this, manifestPath);
  auto& manifest = ABManifestLoader::GetInstance();
  const Callback none;
  co_await manifest.LoadManifestFileByLocal(manifestPath, none);
  // The load takes no callback here; whether it worked shows only in the manifest being there
  // afterwards.
  if (!manifest.GetEngingABManifest()) throw ContentError(PathTools::GetPlatformName());
}

/// All bundles are fetched at once, and waited for in their order.
Engine::Routine GameLoading::PreLoadAsset(std::vector<std::string> assetList, std::int32_t index,
                                          Callback completeCallback) {
  HOTFIX_TASK(this, assetList, index, completeCallback);
  const auto first = static_cast<std::size_t>(index);
  // With three bundles, three fetches run side by side before the first wait. Waiting for one
  // after the other still takes about as long as the slowest, not the sum. If one fails, the
  // exception skips the callback.
  for (std::size_t i = first; i < assetList.size(); ++i) StartFetching(assetList[i]);
  for (std::size_t i = first; i < assetList.size(); ++i) co_await LoadBundle(assetList[i]);
  completeCallback();
}

void GameLoading::StartFetching(const std::string& bundle) {
  HOTFIX(this, bundle);
  auto& bundles = AssetBundleMgr::GetInstance();
  // Started on the manager, not on this component, so the routine belongs to the manager.
  bundles.StartRoutine(bundles.LoadSingleAssetBundle(bundle, nullptr));
}

Engine::Routine GameLoading::LoadBundle(std::string bundle) {
  HOTFIX_TASK(this, bundle);
  auto& bundles = AssetBundleMgr::GetInstance();
  const DelLoadComplete none;
  co_await bundles.LoadSingleAssetBundle(bundle, none);
  // The manager keeps a failure as a text for each bundle. It becomes an exception here, so that
  // `Attempt` can show the bundle's name.
  if (!bundles.GetLoadError(bundle).empty()) throw ContentError(bundle);
}

void GameLoading::StartLoadAllAsset() {
  HOTFIX(this);
  // The text beside the bar counts downloaded bytes, while this load advances by files.
  sliderText->GetNode().SetActive(false);
  sliderRoot->SetActive(true);
  title->text = language->language168;
  // A tween left over from the download would pull the bar away from 0 again.
  sliderTween.Kill();
  slider->SetValue(0);
  StartRoutine(Attempt(LoadAllContent()));
}

Engine::Routine GameLoading::LoadAllContent() {
  HOTFIX_TASK(this);
  // The bundles and the manifest of the first stage may come from older content than the update
  // has brought, so they go before anything new is loaded.
  UnloadContent();
  PathTools::isPackagedOnly = false;
  const auto &local = hotfix->localVerifyFile, &server = hotfix->serverVerifyFile;
  const auto verifyData = hotfix->CheckVersion(local->version, server->version) ? server : local;
  const std::string manifest = PathTools::GetLocalABRequestPath() + "/" + PathTools::GetPlatformName();
  co_await LoadManifest(manifest);
  co_await LoadAsset(verifyData, 0, {this, &GameLoading::FinishLoadAsset});
}

Engine::Routine GameLoading::LoadAsset(std::shared_ptr<HotUpdate::VerifyData> verifyData, std::int32_t index,
                                       Callback completeCallback) {
  HOTFIX_TASK(this, verifyData, index, completeCallback);
  const auto& files = verifyData->files;
  // Only names ending in ".ab" are loaded as bundles. Other files in the list are passed over but
  // still count for the bar.
  const auto isBundle = [&](std::size_t i) { return files[i].file.ends_with(".ab"); };
  const auto first = static_cast<std::size_t>(index);
  for (std::size_t i = first; i < files.size(); ++i)
    if (isBundle(i)) StartFetching(files[i].file);
  for (std::size_t i = first; i < files.size(); ++i) {
    if (isBundle(i)) co_await LoadBundle(files[i].file);
    // With four files, index 2 gives 2/4, half the bar. An empty list never gets here, so the
    // division has no zero below it.
    UpdateLoadAsset(static_cast<std::int32_t>(i), static_cast<std::int32_t>(files.size()));
  }
  completeCallback();
}

void GameLoading::FinishLoadAsset() {
  HOTFIX(this);
  DoNextStep(false);
}

void GameLoading::UpdateLoadAsset(std::int32_t value, std::int32_t valueMax) {
  HOTFIX(this, value, valueMax);
  sliderTween.Kill();
  sliderTween = Engine::Tween(*slider);
  // Without the cast, whole numbers would divide, and 1 of 4 would give 0.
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
  // The pointer and the row go before the environment they came from, and so does protobuf, which
  // `RunScripts` sets up again with the new one. `language` stays empty until `RunFirstScripts`
  // reads it once more.
  _luaEnv = nullptr;
  language.reset();
  NetManager::DisposeProtobuf();
  auto& lua = LuaHelper::GetInstance();
  lua.DisposeLuaEnv();
  lua.CreateLuaEnv();
  _luaEnv = lua.GetLuaEnv();
}

Engine::Routine GameLoading::RunScripts(std::vector<std::string> modules) {
  HOTFIX_TASK(this, modules);
  // Declared outside the `try` so that the handler can still name the module that failed.
  std::string current;
  try {
    for (auto& module : modules) {
      current = module;
      // Lua's `require` runs a module once per environment. Changed scripts therefore take effect
      // only after `NewLuaEnv`.
      LuaHelper::GetInstance().DoString("require '" + module + "'", "chunk");
      co_await Engine::NextFrame();
    }
    NetManager::InitProtobuf(*_luaEnv);
  } catch (const std::exception& e) {
    Engine::Log::Error(current + ": " + e.what());  // players' devices must say it, too
    throw ContentError(current);
  }
}

void GameLoading::FinishGameLoading() {
  HOTFIX(this);
  StartRoutine(Attempt(EnterMainScene()));
}

Engine::Routine GameLoading::EnterMainScene() {
  HOTFIX_TASK(this);
  // The first scripts ran before the update. A fresh environment makes them run again from the
  // content loaded since, now with "luaHotfix" as well.
  NewLuaEnv();
  co_await Engine::NextFrame();
  co_await RunScripts({"luaData", "luaScript", "luaHotfix"});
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
  // `StartNetUpdate` will come round again and add its listeners and its routine; without this
  // they would be there twice.
  StopNetUpdate();
  UnloadContent();
  NewLuaEnv();
  // Set to the step itself, not the one before, because `true` leaves the index alone. After a
  // failure at step 6 the start goes through 1, 2, 3 and so on again.
  stepIndex = preLoadStep;
  DoNextStep(true);
}

void GameLoading::OnClickCancelLoad() {
  HOTFIX(this);
  Engine::Platform::Shared().Quit();
}

}  // namespace Control
