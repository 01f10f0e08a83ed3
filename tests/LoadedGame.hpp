/*
 * Brings the game's shared managers to their loaded state for a test and empties them again
 * afterwards. As they are singletons, two of these objects must not live at once.
 */
#pragma once
#include <filesystem>

#include "engine/assets/BundleManifest.hpp"
#include "engine/core/Clock.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/ABManifestLoader.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/PathTools.hpp"

namespace Tests {

/// A scene in which the game stands as after its loading screen: all bundles of a package are in, and its
/// scripts have run.
class LoadedGame {
 public:
  LoadedGame(const std::filesystem::path& package, const std::filesystem::path& data) {
    Engine::Clock::Shared().Reset();
    Engine::Paths::Set(package, data);
    // The routine keeps a reference to this flag, so the constructor steps the scene until it is
    // set. The paths must stand before that, and the scripts start only once the bundles are in.
    bool done = false;
    AssetBundleFW::AssetBundleMgr::GetInstance().StartRoutine(LoadBundles(done));
    while (!done) scene.Step();
    LuaFW::LuaHelper::GetInstance().CreateLuaEnv();
    LuaFW::LuaHelper::GetInstance().DoString("require 'luaData' require 'luaScript'", "start");
  }
  // A copy's destructor would empty the shared managers under the other object.
  LoadedGame(const LoadedGame&) = delete;
  ~LoadedGame() {
    LuaFW::LuaHelper::GetInstance().DisposeLuaEnv();
    AssetBundleFW::ABManifestLoader::GetInstance().Dispose();
    AssetBundleFW::AB_Define::dicAssetBundle.clear();
  }

  Engine::Scene scene;

 private:
  static Engine::Routine LoadBundles(bool& done) {
    using namespace AssetBundleFW;
    auto& manifest = ABManifestLoader::GetInstance();
    const Engine::Delegate<void()> none;
    // The manifest names the bundles, so it is awaited before the loop reads it.
    co_await manifest.LoadManifestFileByLocal(
        PathTools::GetPackagedPath() + "/" + PathTools::GetPlatformName(), none);
    for (const auto& bundle : manifest.GetEngingABManifest()->bundles)
      co_await AssetBundleMgr::GetInstance().LoadSingleAssetBundle(bundle.name, none);
    done = true;
  }
};

}  // namespace Tests
