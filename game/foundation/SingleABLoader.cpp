/*
 * Fetches an asset bundle in a coroutine, then hands asset requests on to an AssetLoader built
 * around it. Fetched bundles go into a table shared through AB_Define and keyed by path, so a
 * loader whose path is already there skips the request. DownAppointAB has to finish before assets
 * can be taken; until then, and again after a dispose, there is no AssetLoader and requests only
 * log an error.
 */
#include "game/foundation/SingleABLoader.hpp"

#include "engine/assets/BundleRequest.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/platform/Background.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetLoader.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/PathTools.hpp"

namespace AssetBundleFW {

using Global::Debugger;

namespace {

/// Keeps the sign up that forms wait for.
class Fetching {
 public:
  // Fetches can overlap, so the sign follows a count that they share: two of them take it to 1 and
  // 2, and when one ends, 1 > 0 keeps the sign up until the other ends too.
  Fetching() { AB_Define::AssetBundleIsLoading = ++count > 0; }
  Fetching(const Fetching&) = delete;
  ~Fetching() { AB_Define::AssetBundleIsLoading = --count > 0; }

 private:
  inline static int count = 0;
};

}  // namespace

SingleABLoader::SingleABLoader(const std::string& abName, const DelLoadComplete& loadComplete)
    : _ABName(abName), _ABDownLoadPath(PathTools::GetContentPath(abName)) {
  HOTFIX(this, abName, loadComplete);
  if (loadComplete) _loadCompleHandle.Add(loadComplete);
}

Engine::Routine SingleABLoader::DownAppointAB() {
  HOTFIX_TASK(this);
  auto& fetched = AB_Define::dicAssetBundle;
  if (!fetched.contains(_ABDownLoadPath)) {
    const Fetching sign;
    Engine::BundleRequest request(_ABDownLoadPath);
    co_await Engine::UntilDone([&] { return request.Done(); });
    fetched[_ABDownLoadPath] = request.Result();
    error = request.Error();
  }
  _assetLoader = std::make_shared<AssetLoader>(fetched[_ABDownLoadPath]);
  isLoading = false;
  // isLoading is down and the list emptied before the callbacks run, so one that calls
  // CallWhenLoaded is answered at once instead of growing the list being run. They run after a
  // failed fetch too, and have to ask GetError.
  const auto waiting = std::exchange(_loadCompleHandle, {});
  waiting();
}

void SingleABLoader::CallWhenLoaded(const DelLoadComplete& loadComplete) {
  HOTFIX(this, loadComplete);
  // Once isLoading is down the list has been run, and a callback added to it would be left
  // waiting.
  if (!isLoading) return loadComplete();
  if (loadComplete) _loadCompleHandle.Add(loadComplete);
}

bool SingleABLoader::IsLoading() const {
  HOTFIX_RETURN(bool, this);
  return isLoading;
}

const std::string& SingleABLoader::GetError() const {
  HOTFIX_RETURN(const std::string&, this);
  return error;
}

std::shared_ptr<Engine::Asset> SingleABLoader::LoadAssetObject(const std::string& assetName, bool isCache) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Asset>, this, assetName, isCache);
  if (_assetLoader) return _assetLoader->LoadAssetObject(assetName, isCache);
  Debugger::LogError("请先加载 AssetBundle ，再加载包中的资源: " + assetName);
  return nullptr;
}

std::shared_ptr<Engine::Picture> SingleABLoader::LoadAssetSprite(const std::string& assetName, bool isCache) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Picture>, this, assetName, isCache);
  if (_assetLoader) return _assetLoader->LoadAssetSprite(assetName, isCache);
  Debugger::LogError("请先加载 AssetBundle ，再加载包中的资源！SingleABLoader");
  return nullptr;
}

void SingleABLoader::UnLoadAsset(const std::shared_ptr<Engine::Asset>& asset) {
  HOTFIX(this, asset);
  if (!_assetLoader) return Debugger::LogError("卸载失败，资源不存在！SingleABLoader");
  _assetLoader->UnLoadAsset(asset);
}

void SingleABLoader::Dispose() {
  HOTFIX(this);
  if (!_assetLoader) return Debugger::LogError("释放资源失败，资源不存在！SingleABLoader");
  _assetLoader->Dispose();
  // With the AssetLoader gone, later requests and a second dispose end in the error branch.
  _assetLoader.reset();
}

void SingleABLoader::DisposeAll() {
  HOTFIX(this);
  if (!_assetLoader) return Debugger::LogError("释放资源失败，资源不存在！SingleABLoader");
  _assetLoader->DisposeAll();
  _assetLoader.reset();
}

std::vector<std::string> SingleABLoader::RetrivalAllAssetName() const {
  HOTFIX_RETURN(std::vector<std::string>, this);
  if (_assetLoader) return _assetLoader->RetriveAllAssetName();
  Debugger::LogError("查询 AssetBundle 中资源失败，资源不存在！SingleABLoader");
  return {};
}

}  // namespace AssetBundleFW
