/*
 * Loads assets by name from one bundle and keeps those for which the caller asks. Both public
 * loads share the template Load, which looks in _ht before it turns to the bundle. A loader made
 * without a bundle remains usable: its loads log an error and give none, and its list of names is
 * empty.
 */
#include "game/foundation/AssetLoader.hpp"

#include "engine/assets/Bundle.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"

namespace AssetBundleFW {

using Global::Debugger;

AssetLoader::AssetLoader(std::shared_ptr<Engine::Bundle> bundle) : _currenAssetBundle(std::move(bundle)) {
  HOTFIX(this, _currenAssetBundle);
  // Tests the member, because the parameter has already been moved from.
  if (!_currenAssetBundle) Debugger::LogError("AssetLoader—— 构造函数参数 AssetBundle == null，请检查！");
}

template <class T>
std::shared_ptr<T> AssetLoader::Load(const std::string& assetName, bool isCache, const std::string& mention) {
  const auto kept = _ht.find(assetName);
  // A kept asset is found by name alone; asked for as another type, it fails the cast and gives
  // none.
  if (kept != _ht.end()) return std::dynamic_pointer_cast<T>(kept->second);
  auto asset = _currenAssetBundle ? _currenAssetBundle->Load<T>(assetName) : nullptr;
  if (!asset) Debugger::LogError("AssetBundle 中指定资源加载失败！" + mention);
  // Failures aren't kept, so the next request tries the bundle again.
  if (asset && isCache) _ht[assetName] = asset;
  return asset;
}

std::shared_ptr<Engine::Asset> AssetLoader::LoadAssetObject(const std::string& assetName, bool isCache) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Asset>, this, assetName, isCache);
  return Load<Engine::Asset>(assetName, isCache, "AssetLoader");
}

std::shared_ptr<Engine::Picture> AssetLoader::LoadAssetSprite(const std::string& assetName, bool isCache) {
  HOTFIX_RETURN(std::shared_ptr<Engine::Picture>, this, assetName, isCache);
  return Load<Engine::Picture>(assetName, isCache, assetName);
}

bool AssetLoader::UnLoadAsset(const std::shared_ptr<Engine::Asset>& asset) {
  HOTFIX_RETURN(bool, this, asset);
  if (!asset) {
    Debugger::LogError("资源不存在，无法卸载！AssetLoader——UnloadAsset()");
    return false;
  }
  // Removes every name under which this asset is kept, as the search goes by the asset and not by
  // its key.
  std::erase_if(_ht, [&](auto& entry) { return entry.second == asset; });
  if (_currenAssetBundle) _currenAssetBundle->Release(asset);
  return true;
}

void AssetLoader::Dispose() {
  HOTFIX(this);
  if (_currenAssetBundle) _currenAssetBundle->Unload(false);
}

void AssetLoader::DisposeAll() {
  HOTFIX(this);
  // The kept assets are let go before the bundle frees them, so that no later load returns one
  // from _ht.
  _ht.clear();
  if (_currenAssetBundle) _currenAssetBundle->Unload(true);
}

std::vector<std::string> AssetLoader::RetriveAllAssetName() const {
  HOTFIX_RETURN(std::vector<std::string>, this);
  return _currenAssetBundle ? _currenAssetBundle->AssetNames() : std::vector<std::string>();
}

}  // namespace AssetBundleFW
