/*
 * Hands out assets by bundle and name, and fetches bundles on demand. The four Load calls for
 * assets go through FindLoaded, which either gives a loader that is ready or starts
 * LoadAssetBundlePack and gives none. That routine waits for the manifest, fetches the
 * dependencies and then the bundle itself. Fetch is the one place that adds to
 * _dicAssetBundleArray, so each name has a single loader and a single download however many ask
 * for it.
 */
#include "game/foundation/AssetBundleMgr.hpp"

#include "engine/assets/Prefab.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/ABManifestLoader.hpp"
#include "game/foundation/Debugger.hpp"

namespace AssetBundleFW {

using Global::Debugger;

AssetBundleMgr& AssetBundleMgr::GetInstance() {
  HOTFIX_RETURN(AssetBundleMgr&);
  if (_Instance) return *_Instance;
  auto& node = Engine::Node::Create("_AssetBundleMgr");
  // Kept across scene changes, since the loaders and the running downloads live in this component.
  node.GetScene().Keep(node);
  _Instance = node.Add<AssetBundleMgr>();
  return *_Instance;
}

std::shared_ptr<Engine::Picture> AssetBundleMgr::LoadAssetSprite(const std::string& abName,
                                                                 const std::string& assetName, bool isCache,
                                                                 const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Picture>, this, abName, assetName, isCache, loadComplete);
  const auto loader = FindLoaded(abName, loadComplete);
  if (!loader) return nullptr;
  if (auto picture = loader->LoadAssetSprite(assetName, isCache)) return picture;
  Debugger::LogError("加载资源返回 null，请检查 AB 包是否存在该资源！");
  // None is left to mean that the bundle is still on its way, so a missing picture gets a
  // placeholder labelled with bundle and name, such as "textures/ui.ab:close".
  return Engine::Picture::Missing(abName + ":" + assetName);
}

std::shared_ptr<Engine::Asset> AssetBundleMgr::LoadAssetObj(const std::string& abName,
                                                            const std::string& assetName, bool isCache,
                                                            const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Asset>, this, abName, assetName, isCache, loadComplete);
  const auto loader = FindLoaded(abName, loadComplete);
  // Here none has two meanings: the bundle isn't ready and a fetch was started, or, further down,
  // the bundle lacks the asset and an error is logged.
  if (!loader) return nullptr;
  auto asset = loader->LoadAssetObject(assetName, isCache);
  if (!asset) Debugger::LogError("加载资源返回 null，请检查 " + abName + "包是否存在该资源:" + assetName);
  return asset;
}

std::shared_ptr<Engine::TextAsset> AssetBundleMgr::LoadAssetTextAsset(const std::string& abName,
                                                                      const std::string& assetName,
                                                                      bool isCache,
                                                                      const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(std::shared_ptr<Engine::TextAsset>, this, abName, assetName, isCache, loadComplete);
  const auto loader = FindLoaded(abName, loadComplete);
  if (!loader) return nullptr;
  // An asset of another type fails the cast and is reported just like a missing one.
  auto text = std::dynamic_pointer_cast<Engine::TextAsset>(loader->LoadAssetObject(assetName, isCache));
  if (!text) Debugger::LogError("加载资源返回 null，请检查 " + abName + "包是否存在该资源:" + assetName);
  return text;
}

Engine::Ref<Engine::Node> AssetBundleMgr::LoadAssetObjAndInstance(const std::string& abName,
                                                                  const std::string& assetName, bool isCache,
                                                                  const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this, abName, assetName, isCache, loadComplete);
  const auto loader = FindLoaded(abName, loadComplete);
  if (!loader) return nullptr;
  const auto prefab = std::dynamic_pointer_cast<Engine::Prefab>(loader->LoadAssetObject(assetName, isCache));
  if (prefab) return prefab->Instantiate(nullptr);
  Debugger::LogError("加载资源返回为 null，请检查 " + abName + " 包是否存在该资源！" + assetName);
  return nullptr;
}

AssetBundleMgr::Loader AssetBundleMgr::FindLoaded(const std::string& abName,
                                                  const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(Loader, this, abName, loadComplete);
  const auto found = _dicAssetBundleArray.find(abName);
  // A loader that is still busy counts as not ready. The new routine then meets it in Fetch and
  // only adds its callback, so two early requests for one bundle make one download and two
  // callbacks.
  if (found != _dicAssetBundleArray.end() && !found->second->IsLoading()) return found->second;
  StartRoutine(LoadAssetBundlePack(abName, loadComplete));
  return nullptr;
}

/// The download belongs to this component, so that it ends whatever becomes of those who wait for it.
AssetBundleMgr::Loader AssetBundleMgr::Fetch(const std::string& abName, const DelLoadComplete& loadComplete) {
  HOTFIX_RETURN(Loader, this, abName, loadComplete);
  const auto found = _dicAssetBundleArray.find(abName);
  if (found != _dicAssetBundleArray.end()) {
    // A copy of the pointer, so that the loader stays valid even if the callback changes the map.
    const Loader loader = found->second;
    loader->CallWhenLoaded(loadComplete);
    return loader;
  }
  const auto loader = std::make_shared<SingleABLoader>(abName, loadComplete);
  // Entered before the download starts, so that a request made meanwhile finds this loader instead
  // of making another.
  _dicAssetBundleArray[abName] = loader;
  StartRoutine(Download(loader));
  return loader;
}

// Takes the loader by value: the routine's own share keeps it alive until the download ends.
Engine::Routine AssetBundleMgr::Download(Loader loader) {
  HOTFIX_TASK(loader);
  co_await loader->DownAppointAB();
}

Engine::Routine AssetBundleMgr::LoadAssetBundlePack(std::string abName, DelLoadComplete loadComplete) {
  HOTFIX_TASK(this, abName, loadComplete);
  if (abName.empty()) {
    // Nobody is called back for an empty name, nor for one that the manifest doesn't list.
    Debugger::LogError("方法参数为空，请检查！");
    co_return;
  }
  auto& manifest = ABManifestLoader::GetInstance();
  co_await Engine::Until([&] { return manifest.IsLoadFinish; });
  const auto needed = manifest.GetDepend(abName);
  if (!needed) co_return;
  std::vector<Loader> loaders;
  // All dependencies start together and are then awaited one by one. If A needs B and C, both load
  // side by side, and A starts when neither is loading any more. They get no callback, as the
  // caller waits for A alone.
  for (auto& name : *needed) loaders.push_back(Fetch(name, nullptr));
  // Only the end of loading is awaited; whether it succeeded isn't asked here.
  for (auto& loader : loaders) co_await Engine::Until([&] { return !loader->IsLoading(); });
  const auto loader = Fetch(abName, loadComplete);
  co_await Engine::Until([&] { return !loader->IsLoading(); });
}

Engine::Routine AssetBundleMgr::LoadSingleAssetBundle(std::string abName, DelLoadComplete loadComplete) {
  HOTFIX_TASK(this, abName, loadComplete);
  auto& manifest = ABManifestLoader::GetInstance();
  co_await Engine::Until([&] { return manifest.IsLoadFinish; });
  if (!manifest.IsExistAssetBundle(abName)) {
    Debugger::LogError("指定 AB 包不存在清单文件中，请检查包名是否写错，或配置文件是否有误！！" + abName);
    co_return;
  }
  // Must be read before Fetch, which adds the name and would make every caller look like a later
  // one.
  const bool isAskedFor = _dicAssetBundleArray.contains(abName);
  const auto loader = Fetch(abName, isAskedFor ? nullptr : loadComplete);
  if (isAskedFor) loadComplete();
  // The routine itself ends only when the bundle has stopped loading, also for those who were
  // called back early.
  co_await Engine::Until([&] { return !loader->IsLoading(); });
}

std::string AssetBundleMgr::GetLoadError(const std::string& abName) const {
  HOTFIX_RETURN(std::string, this, abName);
  const auto found = _dicAssetBundleArray.find(abName);
  // Speaks of the loaders, not of the manifest: a bundle that nobody has fetched yet gives this
  // text, so an empty answer can't be mistaken for one.
  return found == _dicAssetBundleArray.end() ? abName + " isn't listed" : found->second->GetError();
}

void AssetBundleMgr::UnloadAllAssetBundle() {
  HOTFIX(this);
  // Routines go first, so that none of them adds a loader or goes on with one while the map is
  // being emptied.
  StopAllRoutines();
  for (auto& [name, loader] : _dicAssetBundleArray) loader->DisposeAll();
  _dicAssetBundleArray.clear();
}

}  // namespace AssetBundleFW
