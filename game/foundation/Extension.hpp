#pragma once
#include <string>

#include "engine/core/Ref.hpp"

namespace Engine {
class Animator;
}

namespace Global {

/// Questions about the engine's objects.
class Extension {
 public:
  /// Whether it is none, or destroyed.
  static bool IsNull(const Engine::Ref<Engine::Object>& object);
  /// Whether an animation's layer is in the state of that name.
  static bool CheckState(const Engine::Animator& animator, const std::string& name,
                         const std::string& layerName);
  /// Also whether that state has been played through.
  static bool CheckStateFinish(const Engine::Animator& animator, const std::string& name,
                               const std::string& layerName);
  static bool CheckStateTag(const Engine::Animator& animator, const std::string& tagName,
                            const std::string& layerName);
};

}  // namespace Global
