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
  /// Looks where above the speaker the bubble hides the least, and tells how much that is. It stays where
  /// that is bearable: whoever reads it doesn't want it to move.
  float FindRoom(float bearable);
  void Slide(float shift);
  /// How far it may slide to either side.
  float Reach() const;
  /// The nearest shift that leaves all of it on the screen.
  float OnScreen(float shift) const;
  /// Who speaks is so near the screen's edge that the bubble can't stay above him.
  bool IsLeaving(float shift) const;
  Engine::Box AreaAt(Engine::Vec2 place) const;
  /// Of something that floats over the map, on the screen.
  static Engine::Box Area(const Engine::Node& item);

  struct Thing {
    Engine::Box area;
    float weight;
  };
  /// In square units, and the weight of each thing that it touches.
  float HiddenAt(Engine::Vec2 place, const std::vector<Thing>& things) const;
  /// Faces, the signs of empty places, and all that floats there.
  std::vector<Thing> ThingsToSpare() const;
  /// On the screen, and not below something of the hub.
  bool IsFree(Engine::Vec2 place) const;
  static bool IsBelowHub(const Engine::Box& area);

  // What floats over heads is left free before any face. For what is tapped a line isn't even begun;
  // another's speech, or no room at all, also ends it.
  static constexpr float sign = 1e5f, vital = 1e7f, speech = 1e9f, noRoom = 1e11f;

  Engine::Tween textTween;
  Bound<Engine::Label> content{"Tex_content"};
  Bound<> bubble{Optional};
  Engine::Vec2 aim;  // how far it wants to be shifted, and raised
  float untilCheck = 0;
};

}  // namespace Control
