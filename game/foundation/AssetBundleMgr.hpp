#pragma once
#include <memory>
#include <string>
#include <unordered_map>

#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Component.hpp"

#include "game/foundation/SingleABLoader.hpp"

namespace Engine {
class TextAsset;
}

namespace AssetBundleFW {

/// Where the game gets its pictures, texts and objects from, by bundle and name.
///
/// Once a bundle is in, requests are answered at once. Before that a request returns none, fetches the bundle
/// with those it needs, and calls back; the caller then asks again.
class AssetBundleMgr : public Engine::Component {
 public:
  static AssetBundleMgr& GetInstance();

  /// A picture that its bundle doesn't have gives a placeholder.
  std::shared_ptr<Engine::Picture> LoadAssetSprite(const std::string& abName, const std::string& assetName,
                                                   bool isCache, const DelLoadComplete& loadComplete);
  Engine::OrNone<std::shared_ptr<Engine::Asset>> LoadAssetObj(const std::string& abName,
                                                              const std::string& assetName, bool isCache,
                                                              const DelLoadComplete& loadComplete);
  Engine::OrNone<std::shared_ptr<Engine::TextAsset>> LoadAssetTextAsset(const std::string& abName,
                                                                        const std::string& assetName,
                                                                        bool isCache,
                                                                        const DelLoadComplete& loadComplete);
  /// A new copy of an object, at the top of the scene.
  Engine::Ref<Engine::Node> LoadAssetObjAndInstance(const std::string& abName, const std::string& assetName,
                                                    bool isCache, const DelLoadComplete& loadComplete);

  /// The bundle with all that it needs.
  Engine::Routine LoadAssetBundlePack(std::string abName, DelLoadComplete loadComplete);
  /// The bundle alone. Only the first who asks for it is called back when it is in, all others at once.
  Engine::Routine LoadSingleAssetBundle(std::string abName, DelLoadComplete loadComplete);
  /// Why a bundle isn't in after its load; empty when it is.
  std::string GetLoadError(const std::string& abName) const;
  void UnloadAllAssetBundle();

 private:
  using Loader = std::shared_ptr<SingleABLoader>;
  /// The loader that can answer now; otherwise none, and the bundle is on its way.
  Engine::OrNone<Loader> FindLoaded(const std::string& abName, const DelLoadComplete& loadComplete);
  Loader Fetch(const std::string& abName, const DelLoadComplete& loadComplete);
  static Engine::Routine Download(Loader loader);

  inline static Engine::Ref<AssetBundleMgr> _Instance;
  std::unordered_map<std::string, Loader> _dicAssetBundleArray;
};

}  // namespace AssetBundleFW
