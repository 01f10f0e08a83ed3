/*
 * Fades a node in with a tween when it is shown; hiding it stops that tween and sets when the
 * group's glow ends.
 */
#include "engine/animation/Appear.hpp"

#include "engine/core/Clock.hpp"
#include "engine/graphics/FadeGroup.hpp"

namespace Engine {

void Appear::Shown() {
  const auto group = GetNode().Get<FadeGroup>();
  if (!group) return;
  const double left = resumes && group->glow ? group->glow->end - Clock::Shared().Real() : 0;
  if (left > 0) {
    // Alpha has stood still since the node was hidden. With 0.1 of 0.15 seconds left, it goes on
    // from two thirds of it.
    group->alpha *= static_cast<float>(left / seconds);
  } else {
    group->alpha = 0;
    group->glow = std::make_unique<FadeGroup::Glow>();
  }
  tween = Tween(GetNode()).Fade(1, seconds).RealTime();
}

void Appear::Hidden() {
  tween.Kill();
  const auto group = GetNode().Get<FadeGroup>();
  if (!group || !group->glow) return;
  group->glow->end = Clock::Shared().Real() + seconds;
  group->glow->seconds = seconds;
}

}  // namespace Engine
