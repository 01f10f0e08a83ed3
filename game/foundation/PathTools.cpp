#include "game/foundation/PathTools.hpp"

#include <filesystem>

#include "engine/platform/Paths.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"

namespace AssetBundleFW {

std::string PathTools::GetPlatformName() {
  HOTFIX_RETURN(std::string);
  return "Android";
}

std::string PathTools::GetPlatformPath() {
  HOTFIX_RETURN(std::string);
  return Engine::Paths::Data();
}

std::string PathTools::GetAssetBundleOutPath() {
  HOTFIX_RETURN(std::string);
  return GetPlatformPath() + "/" + GetPlatformName();
}

std::string PathTools::GetLocalABRequestPath() {
  HOTFIX_RETURN(std::string);
  return "file://" + GetAssetBundleOutPath();
}

std::string PathTools::GetABResourcesPath() {
  HOTFIX_RETURN(std::string);
  return Engine::Paths::Package() + "/" + AB_Define::AB_RESOURCES_FOLDER;
}

std::string PathTools::GetContentPath(const std::string& file) {
  HOTFIX_RETURN(std::string, file);
  const bool isDownloaded = !isPackagedOnly && std::filesystem::exists(GetAssetBundleOutPath() + "/" + file);
  return (isDownloaded ? GetLocalABRequestPath() : GetPackagedPath()) + "/" + file;
}

std::string PathTools::GetPackagedPath() {
  HOTFIX_RETURN(std::string);
  return Engine::Paths::Package() + "/" + GetPlatformName();
}

}  // namespace AssetBundleFW
