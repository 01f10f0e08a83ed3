#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Lets what its node shows come up softly, each time that it is shown. Needs a FadeGroup beside it.
class Appear final : public Component {
 public:
  float seconds = 0.15f;

 protected:
  void Shown() override;
  void Hidden() override;

 private:
  Tween tween;
};

}  // namespace Engine
