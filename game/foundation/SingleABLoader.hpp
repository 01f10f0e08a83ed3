#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Routine.hpp"

namespace Engine {
class Asset;
class Picture;
}  // namespace Engine

namespace AssetBundleFW {

class AssetLoader;

/// Called when a bundle is in, or can't be had.
using DelLoadComplete = Engine::Delegate<void()>;

/// Fetches one bundle, once, and gives out its assets.
class SingleABLoader {
 public:
  SingleABLoader(const std::string& abName, const DelLoadComplete& loadComplete);

  /// Fetches the bundle, then calls everybody back who has asked for it until then.
  Engine::Routine DownAppointAB();
  /// Calls back when the bundle is in; at once if it is in already.
  void CallWhenLoaded(const DelLoadComplete& loadComplete);
  bool IsLoading() const;
  /// Why the bundle couldn't be had; empty when it is in or on its way.
  const std::string& GetError() const;

  Engine::OrNone<std::shared_ptr<Engine::Asset>> LoadAssetObject(const std::string& assetName, bool isCache);
  Engine::OrNone<std::shared_ptr<Engine::Picture>> LoadAssetSprite(const std::string& assetName,
                                                                   bool isCache);
  void UnLoadAsset(const Engine::OrNone<std::shared_ptr<Engine::Asset>>& asset);
  /// Frees the bundle; what was taken from it stays.
  void Dispose();
  /// Frees the bundle and what was taken from it.
  void DisposeAll();
  std::vector<std::string> RetrivalAllAssetName() const;

 private:
  std::string _ABName;
  std::string _ABDownLoadPath;
  std::shared_ptr<AssetLoader> _assetLoader;  // none until the bundle is in
  Engine::Event<> _loadCompleHandle;
  bool isLoading = true;
  std::string error;
};

}  // namespace AssetBundleFW
