#pragma once
#include <cstdint>
#include <string>

namespace Engine {

/// The player's settings: numbers and texts by key, stored in the data folder. A value of the other type
/// reads as missing.
class Preferences {
 public:
  static bool HasKey(const std::string& key);
  static std::int32_t GetInt(const std::string& key, std::int32_t otherwise = 0);
  static std::string GetString(const std::string& key, const std::string& otherwise = {});
  /// Stored immediately. If that fails, it is logged, and the value lasts until the program ends.
  static void SetInt(const std::string& key, std::int32_t value);
  static void SetString(const std::string& key, const std::string& value);
  static void DeleteKey(const std::string& key);

  /// Makes the next call read the file again.
  static void Reload();
};

}  // namespace Engine
