/*
 * Loads the bundle that holds the manifest and answers questions about bundles from it. The load
 * routine fills _manifestObj and then raises IsLoadFinish, which the routines of AssetBundleMgr
 * wait for before they ask for dependencies. The lookups test _manifestObj themselves, so they can
 * be called at any stage and simply find nothing before the load.
 */
#include "game/foundation/ABManifestLoader.hpp"

#include "engine/assets/BundleManifest.hpp"
#include "engine/assets/BundleRequest.hpp"
#include "engine/platform/Background.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/Debugger.hpp"

namespace AssetBundleFW {

using Global::Debugger;

ABManifestLoader& ABManifestLoader::GetInstance() {
  HOTFIX_RETURN(ABManifestLoader&);
  static ABManifestLoader _Instance;
  return _Instance;
}

// Both arguments are taken by value because the routine outlives the call that starts it.
Engine::Routine ABManifestLoader::LoadManifestFileByLocal(std::string manifestPath,
                                                          Engine::Delegate<void()> completeCallback) {
  HOTFIX_TASK(this, manifestPath, completeCallback);
  Debugger::Log("通过本地加载 AssetBundle，加载 Manifest 清单文件:" + manifestPath);
  Engine::BundleRequest request(manifestPath);
  co_await Engine::UntilDone([&] { return request.Done(); });
  if (const auto bundle = request.Result()) {
    // The bundle is kept beside the manifest so that Dispose can unload it later.
    _abReadManifest = bundle;
    _manifestObj = bundle->Load<Engine::BundleManifest>(AB_Define::ASSET_BUNDLE_MANIFEST);
    // Raised after the manifest is stored and before the callback, so whoever waits for the flag
    // or is called back can query at once.
    IsLoadFinish = true;
    completeCallback();
  } else {
    Debugger::LogError("AssetBundle 下载出错！ABManifestLoader");
  }
}

std::shared_ptr<Engine::BundleManifest> ABManifestLoader::GetEngingABManifest() const {
  HOTFIX_RETURN(std::shared_ptr<Engine::BundleManifest>, this);
  if (!_manifestObj)
    Debugger::Log(" Manifest 清单文件未加载，或读取清单文件到系统类时发生错误，请检查！ABManifestLoader");
  return _manifestObj;
}

std::optional<std::vector<std::string>> ABManifestLoader::GetDepend(const std::string& abName) const {
  HOTFIX_RETURN(std::optional<std::vector<std::string>>, this, abName);
  // A listed bundle without dependencies gives an empty list, which differs from none:
  // LoadAssetBundlePack goes on with the first and gives up on the second.
  if (const auto* entry = _manifestObj ? _manifestObj->Find(abName) : nullptr) return entry->needs;
  Debugger::LogError("找不到指定 AB 包，请检查 AB 包名是否存在：" + abName);
  Debugger::LogError("AssetBundleManifest（系统类）实例赋值失败！");
  return {};
}

bool ABManifestLoader::IsExistAssetBundle(const std::string& abName) const {
  HOTFIX_RETURN(bool, this, abName);
  return _manifestObj && _manifestObj->Find(abName);
}

void ABManifestLoader::Dispose() {
  HOTFIX(this);
  if (_abReadManifest) _abReadManifest->Unload(true);
  _abReadManifest.reset();
  _manifestObj.reset();
  // Lowered again so that later requests wait for a new load.
  IsLoadFinish = false;
}

}  // namespace AssetBundleFW
