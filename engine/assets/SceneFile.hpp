#pragma once
#include <string>

namespace Engine {

/// The scenes shipped with the game, which downloads never replace, and the font of the first texts.
class SceneFile {
 public:
  /// Replaces the current scene by the one with this name; kept nodes stay. Throws when there is no such
  /// scene.
  static void Load(const std::string& name);
};

}  // namespace Engine
