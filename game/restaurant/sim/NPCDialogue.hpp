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

 protected:
  void Update() override;

 private:
  static std::string NextLine(const std::string& text);
  void FitBubble();
  /// Slides it along over its tip, to where it hides the fewest faces. Where something of the hub would lie
  /// over it all the same, it isn't seen.
  void PlaceBubble();
  /// Who spoke before is cut short where the bubbles would lie over each other.
  void HushOthers() const;
  /// Of the bubble, on the parent.
  Engine::Box Area() const;
  float FacesBelow(float shift, Engine::Vec2 size) const;
  bool IsBelowHub(float shift) const;

  Engine::Tween textTween;
  Bound<Engine::Label> content{"Tex_content"};
  static constexpr float belowHub = 1e6f;  // counts for more than all faces
  float untilCheck = 0;
  Bound<> bubble{Optional};
  bool isUnseen = false;
};

}  // namespace Control
