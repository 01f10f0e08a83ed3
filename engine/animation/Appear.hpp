#pragma once
#include "engine/animation/Tween.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Fades its node in each time it is shown, and lets its last picture fade when it is hidden. Needs a
/// FadeGroup on the same node.
class Appear final : public Component {
 public:
  float seconds = 0.15f;
  bool resumes = false;  // shown again while it fades, it goes on from there

 protected:
  void Shown() override;
  void Hidden() override;

 private:
  Tween tween;
};

}  // namespace Engine
