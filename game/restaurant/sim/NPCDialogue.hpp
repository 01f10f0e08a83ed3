#pragma once
#include <string>

#include "engine/text/Label.hpp"

#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

/// Somebody's speech bubble.
class NPCDialogue : public NpcStatus {
 public:
  /// For three seconds. A new line takes the place of the one before.
  void ShowDialogue(const std::string& text);

 private:
  void FitBubble();

  Engine::Tween textTween;
  Bound<Engine::Label> content{"Tex_content"};
};

}  // namespace Control
