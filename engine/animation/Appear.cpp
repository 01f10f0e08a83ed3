#include "engine/animation/Appear.hpp"

#include "engine/graphics/FadeGroup.hpp"

namespace Engine {

void Appear::Shown() {
  const auto group = GetNode().Get<FadeGroup>();
  if (!group) return;
  group->alpha = 0;
  tween = Tween(GetNode()).Fade(1, seconds).RealTime();
}

void Appear::Hidden() { tween.Kill(); }

}  // namespace Engine
