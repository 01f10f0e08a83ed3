#pragma once
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"

namespace Engine {
class Sound;
}

namespace Global {

/// The music of a place that is left again: then what was heard before goes on.
class PlaceMusic {
 public:
  void Play(const std::string& piece);
  /// Leaves any other music alone that has begun meanwhile.
  void End();

 private:
  static Engine::OrNone<std::shared_ptr<Engine::Sound>> Playing();

  std::string own;
  std::shared_ptr<Engine::Sound> before;
};

}  // namespace Global
