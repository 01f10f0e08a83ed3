#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/reflect/OrNone.hpp"
#include "engine/scene/Routine.hpp"

namespace Engine {
class Bundle;
class BundleManifest;
}  // namespace Engine

namespace AssetBundleFW {

/// Holds the list of all bundles with their dependencies. It is loaded before any bundle.
class ABManifestLoader {
 public:
  static ABManifestLoader& GetInstance();

  /// Calls back when the list is in. When it can't be loaded, the routine just ends: see IsLoadFinish.
  Engine::Routine LoadManifestFileByLocal(std::string manifestPath,
                                          Engine::Delegate<void()> completeCallback);
  Engine::OrNone<std::shared_ptr<Engine::BundleManifest>> GetEngingABManifest() const;
  /// All bundles that this one needs, directly and indirectly; none when it isn't listed.
  std::optional<std::vector<std::string>> GetDepend(const std::string& abName) const;
  bool IsExistAssetBundle(const std::string& abName) const;
  void Dispose();

  bool IsLoadFinish = false;

 private:
  std::shared_ptr<Engine::BundleManifest> _manifestObj;
  std::shared_ptr<Engine::Bundle> _abReadManifest;
};

}  // namespace AssetBundleFW
