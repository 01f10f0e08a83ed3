#pragma once
#include <string>

namespace Engine {

/// The scenes that the game is shipped with, whatever it downloads later, and the font of the first texts.
class SceneFile {
 public:
  /// Builds a scene by name; the one before goes away, but for what it keeps. Throws when there is no such
  /// scene.
  static void Load(const std::string& name);
};

}  // namespace Engine
