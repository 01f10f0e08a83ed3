#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/reflect/OrNone.hpp"

namespace Engine {
class Asset;
class Bundle;
class Picture;
}  // namespace Engine

namespace AssetBundleFW {

/// Takes single assets out of a loaded bundle.
class AssetLoader {
 public:
  explicit AssetLoader(Engine::OrNone<std::shared_ptr<Engine::Bundle>> bundle);

  Engine::OrNone<std::shared_ptr<Engine::Asset>> LoadAssetObject(const std::string& assetName, bool isCache);
  Engine::OrNone<std::shared_ptr<Engine::Picture>> LoadAssetSprite(const std::string& assetName,
                                                                   bool isCache);
  /// Forgets an asset; its memory is free as soon as nothing shows it.
  bool UnLoadAsset(const Engine::OrNone<std::shared_ptr<Engine::Asset>>& asset);
  /// Frees the bundle; what was taken from it stays.
  void Dispose();
  /// Frees the bundle and what was taken from it.
  void DisposeAll();
  std::vector<std::string> RetriveAllAssetName() const;

 private:
  template <class T>
  std::shared_ptr<T> Load(const std::string& assetName, bool isCache, const std::string& mention);

  std::shared_ptr<Engine::Bundle> _currenAssetBundle;
  std::unordered_map<std::string, std::shared_ptr<Engine::Asset>> _ht;  // what was asked for to be kept
};

}  // namespace AssetBundleFW
