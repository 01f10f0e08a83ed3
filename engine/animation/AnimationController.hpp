#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/graphics/Poses.hpp"

namespace Engine {

/// One movement of a figure, such as walking to the lower right.
struct AnimationClip {
  std::string name, tag;
  std::string layer;    // clips of different layers run side by side: somebody walks, and blinks
  std::string next;     // the clip that follows automatically; without one, the last pose stays
  float seconds = 1;    // one pass
  bool loops = false;   // repeats until another clip of the layer starts
  bool varied = false;  // starts at a different moment for each figure, so that not all breathe in step
  /// Parts that it always shows or hides, one bit for each.
  std::uint64_t shows = 0, hides = 0;
  Poses poses;         // none: those of the other layers stay
  Vec3 sortingOffset;  // of the figure, while these poses last
  template <class A>
  void Fields(A& a) {
    a(name, tag, layer, next, seconds, loops, varied, shows, hides, poses);
    a(sortingOffset.x, sortingOffset.y, sortingOffset.z);
  }
};

/// The clips of a kind of figure, and the triggers that start them. Described by the scripts in
/// content/animation.
class AnimationController final : public Asset {
 public:
  struct Trigger {
    std::string name, clip;
    template <class A>
    void Fields(A& a) {
      a(name, clip);
    }
  };
  std::vector<AnimationClip> clips;  // an animator begins with the first
  std::vector<Trigger> triggers;
  std::uint64_t hidden = 0;  // parts that only a clip's `shows` brings out

  /// Throws std::runtime_error when its numbers contradict each other, as in a damaged file.
  void Check() const;
  /// Null when there is none.
  const AnimationClip* FindClip(std::string_view clip) const;
  /// The clip that the trigger begins; null when it begins none. Of several, the one with the tag of the clip
  /// that runs: so somebody who is hit goes on looking the same way.
  const AnimationClip* FindTrigger(std::string_view trigger, std::string_view tag) const;
  template <class A>
  void Fields(A& a) {
    a(clips, triggers, hidden);
  }
};

}  // namespace Engine
