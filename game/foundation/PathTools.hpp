#pragma once
#include <string>

namespace AssetBundleFW {

/// Where bundles and the other shipped files lie.
class PathTools {
 public:
  static std::string GetPlatformName();
  static std::string GetPlatformPath();
  /// The hot-update folder: what is read in place of the packaged files.
  static std::string GetAssetBundleOutPath();
  static std::string GetLocalABRequestPath();
  static std::string GetABResourcesPath();
  /// The packaged folder.
  static std::string GetPackagedPath();
};

}  // namespace AssetBundleFW
