#pragma once
#include <string>

namespace Engine {

/// The two folders of the game, without a slash at the end. The program sets them before anything reads them.
class Paths {
 public:
  /// What the game was shipped with; only read.
  static const std::string& Package() { return package; }
  /// What the game writes; survives the process.
  static const std::string& Data() { return data; }
  static void Set(std::string packageFolder, std::string dataFolder) {
    package = std::move(packageFolder);
    data = std::move(dataFolder);
  }

 private:
  inline static std::string package, data;
};

}  // namespace Engine
