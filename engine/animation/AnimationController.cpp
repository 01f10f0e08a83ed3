/*
 * Validates a controller's clips and looks them up by name or by trigger; the searches return
 * pointers into `clips`, which hold only while that vector is left unchanged.
 */
#include "engine/animation/AnimationController.hpp"

#include <algorithm>
#include <stdexcept>

namespace Engine {

void AnimationController::Check() const {
  for (auto& clip : clips) {
    const bool whole = clip.poses.parts.empty()
                           ? clip.poses.places.empty()
                           : clip.poses.Moments() * clip.poses.parts.size() == clip.poses.places.size() &&
                                 clip.poses.Moments() > 0;
    // `shows`, `hides` and `hidden` keep one bit for each part, so a number of 64 or more would
    // have no bit.
    const bool numbered = std::ranges::all_of(clip.poses.parts, [](auto& part) { return part.number < 64; });
    // Written as a negation so that a length of NaN fails too.
    if (!whole || !numbered || !(clip.seconds > 0))
      throw std::runtime_error("its clip " + clip.name + " is damaged");
  }
}

const AnimationClip* AnimationController::FindClip(std::string_view clip) const {
  const auto found = std::ranges::find(clips, clip, &AnimationClip::name);
  return found == clips.end() ? nullptr : &*found;
}

const AnimationClip* AnimationController::FindTrigger(std::string_view trigger, std::string_view tag) const {
  const AnimationClip* first = nullptr;
  for (auto& [name, clip] : triggers) {
    if (name != trigger) continue;
    const AnimationClip* found = FindClip(clip);
    if (found && found->tag == tag) return found;
    // An entry may name a clip that is not there; `first` then stays null and a later entry can
    // fill it.
    if (!first) first = found;
  }
  return first;
}

}  // namespace Engine
