#pragma once
#include <string>

#include "engine/text/Label.hpp"

#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

/// Somebody's speech bubble.
class NPCDialogue : public NpcStatus {
 public:
  /// For three seconds. A new line takes the place of the one before.
  /// A text may offer several lines, divided by "|": whoever says it next takes the next one.
  void ShowDialogue(const std::string& text);

 private:
  static std::string NextLine(const std::string& text);
  void FitBubble();
  /// Slides it along over its tip, to where it hides the fewest faces and nothing of the hub lies over it.
  void PlaceBubble();
  float Hidden(float shift, Engine::Vec2 size) const;

  Engine::Tween textTween;
  Bound<Engine::Label> content{"Tex_content"};
  Bound<> bubble{Optional};
};

}  // namespace Control
