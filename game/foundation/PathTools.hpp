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
  /// Where to read a file of the content: the downloaded one where there is one, else the packaged one.
  static std::string GetContentPath(const std::string& file);

  /// Set while downloaded files are out of use.
  inline static bool isPackagedOnly = false;
};

}  // namespace AssetBundleFW
