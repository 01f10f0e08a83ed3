#pragma once

#include "engine/animation/Tween.hpp"
#include "engine/scene/Node.hpp"

namespace UIFW {

/// The ring that closes again and again round what the player should tap. It waits to be started.
inline Engine::Tween ClickEffect(Engine::Node& ring) {
  ring.SetLocalScale({1.3f, 1.3f, 1});
  return Engine::Tween(ring).Scale(0.7f, 0.5f).Ease(Engine::Ease::Linear).BackAndForth().Keep().Pause();
}

}  // namespace UIFW
