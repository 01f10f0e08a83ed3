#pragma once
#include <string>
#include <vector>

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
  /// Looks where over its tip the bubble hides the least. A line for which there is no room isn't said, or no
  /// longer.
  void FindRoom();
  void Slide(float shift);
  /// How far it may slide to either side.
  float Reach() const;
  /// The nearest shift that leaves all of it on the screen.
  float OnScreen(float shift) const;
  /// Who speaks is so near the screen's edge that the bubble can't stay above him.
  bool IsLeaving(float shift) const;
  Engine::Box AreaAt(float shift) const;
  /// Of something that floats over the map, on the screen.
  static Engine::Box Area(const Engine::Node& item);
  /// In square units.
  float HiddenAt(float shift, const std::vector<Engine::Box>& things) const;
  /// Faces, the signs of empty places, and all else that floats there.
  std::vector<Engine::Box> ThingsToSpare() const;
  /// Neither over another bubble nor below something of the hub.
  bool IsFree(float shift) const;
  static bool IsBelowHub(const Engine::Box& area);

  Engine::Tween textTween;
  Bound<Engine::Label> content{"Tex_content"};
  Bound<> bubble{Optional};
  float aim = 0;  // how far it wants to be shifted
  float untilCheck = 0;
};

}  // namespace Control
