/*
 * Packs small bundles into a temporary folder and loads them through the game's own loaders, from
 * the manifest down to single assets and Lua scripts. The fixture writes the files, then reads the
 * manifest, which has to be in before bundles are asked for by name. Loading runs in routines that
 * move on as the scene is stepped, so a test either waits with Run or steps the scene itself. The
 * managers are shared by the whole process, so the fixture empties them after each test.
 */
#include <gtest/gtest.h>

#include "engine/assets/Archive.hpp"
#include "engine/assets/Bundle.hpp"
#include "engine/assets/BundleManifest.hpp"
#include "engine/core/Files.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/ABManifestLoader.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/AssetLoader.hpp"
#include "game/foundation/LuaHelper.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"
#include "tools/pack/BundleWriter.hpp"

namespace AssetBundleFW {
namespace {

using Engine::BundleFormat::Kind;

/// A package of small bundles: "a.ab" needs "b.ab", and "torn.ab" is damaged.
class BundlesTest : public testing::Test {
 protected:
  BundlesTest() {
    Engine::Paths::Set(folder / "package", folder / "data");
    Engine::BundleManifest manifest;
    // Each bundle stands with the list of those it needs. "torn.ab" is listed although its file
    // can't be read, while "unknown.ab", which a test asks for, is left out.
    manifest.bundles = {{"a.ab", {"b.ab"}}, {"b.ab", {}}, {"torn.ab", {}}, {AB_Define::AB_LUA_FILES, {}}};
    Engine::ArchiveWriter content;
    content(manifest);
    // The manifest is itself an asset in a bundle, named like the folder it lies in, hence the
    // path "Android/Android".
    Pack::BundleWriter list("Android");
    list.Add(AB_Define::ASSET_BUNDLE_MANIFEST, Kind::Manifest, content.bytes);
    Write("Android", list.Finish());
    Write("a.ab", Texts("a.ab", {{"text.txt", "packaged"}}));
    Write("b.ab", Texts("b.ab", {}));
    Write("torn.ab", "nothing");
    Write(AB_Define::AB_LUA_FILES,
          Texts(AB_Define::AB_LUA_FILES, {{"form.shop.lua.txt", "loads = (loads or 0) + 1"}}));
    Run(ABManifestLoader::GetInstance().LoadManifestFileByLocal(folder / "package/Android/Android", nullptr));
  }
  ~BundlesTest() override {
    // The managers outlive the fixture, and the next test would find "a.ab" already loaded. The
    // temporary folder is a member and goes after this body, so the bundles are let go before
    // their files.
    bundles.UnloadAllAssetBundle();
    AB_Define::dicAssetBundle.clear();
    ABManifestLoader::GetInstance().Dispose();
  }

  static std::string Texts(const std::string& bundle, const std::map<std::string, std::string>& texts) {
    Pack::BundleWriter writer(bundle);
    for (auto& [name, text] : texts) writer.Add(name, Kind::Text, text);
    return writer.Finish();
  }
  void Write(const std::string& name, const std::string& content,
             const std::string& where = "package") const {
    Engine::Files::Write(folder / where / "Android" / name, content);
  }
  // Steps without letting time pass until the routine ends; one that never ends would hang the
  // test here.
  void Run(Engine::Routine routine) {
    const auto handle = bundles.StartRoutine(std::move(routine));
    while (handle.IsRunning()) scene.Step(0);
  }
  // Gives null while the bundle is still on its way; the callback counts in "calls". The asset is
  // asked for without its ending: "text" finds "text.txt".
  std::shared_ptr<Engine::TextAsset> Ask() {
    return bundles.LoadAssetTextAsset("a.ab", "text", false, [this] { ++calls; });
  }

  TemporaryFolder folder;
  Engine::Scene scene;
  AssetBundleMgr& bundles = AssetBundleMgr::GetInstance();
  int calls = 0;
};

TEST_F(BundlesTest, EveryoneWhoAskedIsCalledBackOnce) {
  EXPECT_FALSE(Ask());
  EXPECT_FALSE(Ask());
  EXPECT_TRUE(AB_Define::AssetBundleIsLoading);
  while (AB_Define::AssetBundleIsLoading || calls < 2) scene.Step(0);
  // The bundle is in, so the answer comes at once and this third callback isn't run: the count is
  // still 2 after another step.
  EXPECT_EQ(Ask()->text, "packaged");
  scene.Step(0);
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(AB_Define::dicAssetBundle.size(), 2u) << "the bundle that it needs is there too";
}

TEST_F(BundlesTest, ASingleBundleCallsOnlyTheFirstBackWhenItIsIn) {
  std::string called;
  const auto ask = [&](const char* name) {
    // The name is captured by value because the parameter is gone by the time the routine runs on.
    return bundles.StartRoutine(bundles.LoadSingleAssetBundle("a.ab", [&, name] {
      called += name;
      if (AB_Define::AssetBundleIsLoading) called += " early ";
    }));
  };
  const auto first = ask("first"), second = ask("second");
  while (first.IsRunning() || second.IsRunning()) scene.Step(0);
  // The second request finds the loading under way and calls back at once, with the flag still
  // set. The first calls back after the flag is cleared.
  EXPECT_EQ(called, "second early first");
}

TEST_F(BundlesTest, AnAssetCanBeFreedOnItsOwn) {
  AssetLoader loader(Engine::Bundle::Read(folder / "package/Android/Android"));
  std::weak_ptr<Engine::Asset> held;
  {
    const auto asset = loader.LoadAssetObject(AB_Define::ASSET_BUNDLE_MANIFEST, true);
    held = asset;
    // The same pointer comes back, so the first call, made with true, kept the asset.
    EXPECT_EQ(loader.LoadAssetObject(AB_Define::ASSET_BUNDLE_MANIFEST, false), asset);
    EXPECT_FALSE(loader.LoadAssetSprite(AB_Define::ASSET_BUNDLE_MANIFEST, false)) << "it isn't one";
    // From here the block's own pointer is the last one. If the loader still held the asset, it
    // wouldn't expire at the closing brace.
    EXPECT_TRUE(loader.UnLoadAsset(asset));
  }
  EXPECT_TRUE(held.expired());
  // Freeing one asset leaves the bundle open, so it can be loaded again.
  EXPECT_TRUE(loader.LoadAssetObject(AB_Define::ASSET_BUNDLE_MANIFEST, false));
  EXPECT_FALSE(loader.UnLoadAsset(nullptr));
}

TEST_F(BundlesTest, TheHotUpdateFolderGoesFirst) {
  // Both folders now hold an "a.ab", and the text tells which one was read.
  Write("a.ab", Texts("a.ab", {{"text.txt", "downloaded"}}), "data");
  Run(bundles.LoadSingleAssetBundle("a.ab", nullptr));
  EXPECT_EQ(Ask()->text, "downloaded");
}

TEST_F(BundlesTest, WhatIsMissingIsSaidAndNeverAwaited) {
  const DelLoadComplete count = [this] { ++calls; };
  for (auto* name : {"a.ab", "torn.ab"}) Run(bundles.LoadSingleAssetBundle(name, count));
  // A bundle that fails to load calls back too, so that nobody waits for it.
  EXPECT_EQ(calls, 2);
  EXPECT_EQ(bundles.GetLoadError("a.ab"), "");
  EXPECT_NE(bundles.GetLoadError("torn.ab"), "");
  EXPECT_NE(bundles.GetLoadError("unknown.ab"), "");
  EXPECT_FALSE(bundles.LoadAssetObj("a.ab", "none", false, count));
  EXPECT_FALSE(bundles.LoadAssetObj("torn.ab", "none", false, count));
  EXPECT_TRUE(bundles.LoadAssetSprite("a.ab", "none", false, count)) << "a placeholder";
  // A name that the manifest doesn't list ends the routine without a callback, and the asset
  // requests above added none either, so the count stays at 2.
  Run(bundles.LoadSingleAssetBundle("unknown.ab", count));
  scene.Step(0);
  EXPECT_EQ(calls, 2);
  EXPECT_FALSE(AB_Define::AssetBundleIsLoading);
}

TEST_F(BundlesTest, ScriptsComeFromTheirBundle) {
  auto& lua = LuaFW::LuaHelper::GetInstance();
  lua.CreateLuaEnv();
  Run(bundles.LoadSingleAssetBundle(AB_Define::AB_LUA_FILES, nullptr));
  // The second require finds the module already loaded and doesn't run it again, so "loads" stays
  // 1.
  for (int i = 0; i < 2; ++i) lua.DoString("require 'form.shop'", "chunk");
  EXPECT_EQ(lua.GetLuaEnv()->Globals().Get<int>("loads"), 1);
  EXPECT_EQ(lua.GetLuaFileArray("form.shop"), "loads = (loads or 0) + 1");
  EXPECT_THROW(lua.DoString("require 'none'", "chunk"), std::exception);
  lua.DisposeLuaEnv();
  EXPECT_FALSE(lua.GetLuaEnv());
  EXPECT_FALSE(lua.GetLuaFileArray("form.shop"));
  lua.CreateLuaEnv();
  // A new environment starts without the old globals, and a missing number reads as 0.
  EXPECT_EQ(lua.GetLuaEnv()->Globals().Get<int>("loads"), 0);
}

}  // namespace
}  // namespace AssetBundleFW
