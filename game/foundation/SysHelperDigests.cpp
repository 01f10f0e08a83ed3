/*
 * Gives MD5 digests as optional strings, of the file at a path or of bytes already in memory, both
 * through Engine::Md5.
 */
#include "engine/core/Digest.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"

namespace Global {

std::optional<std::string> SysHelper::GetMD5HashFromFile(const std::string& path) {
  HOTFIX_RETURN(std::optional<std::string>, path);
  return Engine::Md5(path);
}

std::optional<std::string> SysHelper::GetMD5HashFromFile(const std::vector<std::uint8_t>& bytes) {
  HOTFIX_RETURN(std::optional<std::string>, bytes);
  return Engine::Md5(bytes);
}

}  // namespace Global
