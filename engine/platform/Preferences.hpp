#pragma once
#include <cstdint>
#include <string>

namespace Engine {

/// The player's choices by key: numbers and texts, kept in the data folder. A value of the other kind reads
/// as missing.
class Preferences {
 public:
  static bool HasKey(const std::string& key);
  static std::int32_t GetInt(const std::string& key, std::int32_t otherwise = 0);
  static std::string GetString(const std::string& key, const std::string& otherwise = {});
  /// Stored at once. If the disk refuses, the value holds for this process and the log says so.
  static void SetInt(const std::string& key, std::int32_t value);
  static void SetString(const std::string& key, const std::string& value);
  static void DeleteKey(const std::string& key);

  /// Forgets what is in memory; the next call reads the file again.
  static void Reload();
};

}  // namespace Engine
