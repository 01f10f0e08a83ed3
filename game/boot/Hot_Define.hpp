#pragma once
#include <cstdint>

namespace HotUpdate {

/// The fixed names and numbers of the hot update.
class Hot_Define {
 public:
  static constexpr const char* VERIFY_FILE_NAME = "VerifyFile.txt";
  /// A download gives up after so many failures in a row.
  static constexpr std::int32_t HOTFIX_RETRY_COUNT = 5;
  static constexpr const char* KEY_PROJ_VERSION = "PROJECT_VERSION";
  static constexpr const char* LUA_EDITOR_PATH = "AB_Resources/LuaFiles";
  static constexpr const char* PROTOBUF_EDITOR_PATH = "AB_Resources/Protobufs";
};

}  // namespace HotUpdate
