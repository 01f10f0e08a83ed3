/*
 * Runs one clip in each layer and hands the outcome to the SpriteRenderer. Update adds the step to
 * each layer's time, runs the calls that fall into it, lets a finished clip give way to its
 * `next`, and then picks the pose. New clips come in through Begin, which replaces the one in the
 * same layer. Show sets what holds for the whole clip, Move the pose within it.
 */
#include "engine/animation/Animator.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

void Animator::Wake() {
  static int count = 0;
  constexpr double spread = 0.618;  // neighbours in the count end up far apart
  // Successive figures get 0.618, 0.236, 0.854 and so on.
  variation = std::fmod(++count * spread, 1.0);
  if (layers.empty() && controller && !controller->clips.empty()) Begin(&controller->clips.front());
}

void Animator::SetTrigger(const std::string& trigger) {
  if (controller) Begin(controller->FindTrigger(trigger, layers.empty() ? "" : layers.front().clip->tag));
}

void Animator::Play(const std::string& clip) {
  if (controller) Begin(controller->FindClip(clip));
}

void Animator::SetController(std::shared_ptr<AnimationController> other) {
  // The layers point into the old controller's clips, so they go before it may be released. The
  // calls stay, since they are matched by clip name.
  layers.clear();
  controller = std::move(other);
  Wake();
}

void Animator::CallAt(const std::string& clip, std::function<void()> call, float seconds) {
  calls.push_back({clip, seconds, std::move(call)});
}

const Animator::Layer* Animator::FindLayer(std::string_view layer) const {
  const auto found = std::ranges::find_if(layers, [&](auto& one) { return one.clip->layer == layer; });
  return found == layers.end() ? nullptr : &*found;
}

std::string Animator::State() const {
  std::string state;
  for (auto& layer : layers) state += (state.empty() ? "" : " ") + layer.clip->name;
  return state;
}

double Animator::Passes(const Layer& layer) {
  return layer.clip->seconds > 0 ? layer.time / layer.clip->seconds : 1;
}

// `late` is the time that the previous clip ran over. A varied clip ignores it and starts at the
// figure's own point.
void Animator::Begin(const AnimationClip* clip, double late) {
  if (!clip) return;
  auto layer = std::ranges::find_if(layers, [&](auto& one) { return one.clip->layer == clip->layer; });
  if (layer == layers.end()) layer = layers.insert(layers.end(), Layer{});
  *layer = {clip, clip->varied ? variation * static_cast<double>(clip->seconds) : late};
  ++clipsBegun;
  Show();
}

/// What stays the same until the next clip begins.
void Animator::Show() {
  sprite = GetNode().Get<SpriteRenderer>();
  if (!sprite) return;
  std::uint64_t hidden = controller->hidden;
  for (auto& [clip, time] : layers) {
    // Later layers have the last word: a part that one layer hides is visible again if the next
    // one shows it.
    hidden = (hidden & ~clip->shows) | clip->hides;
    if (clip->poses.parts.empty()) continue;
    // Shares ownership with the controller, so the poses last as long as the sprite holds them.
    sprite->poses = std::shared_ptr<const Poses>(controller, &clip->poses);
    sprite->sortingOffset = clip->sortingOffset;
  }
  sprite->hiddenParts = hidden;
  Move();
}

void Animator::Move() {
  if (!sprite) return;
  for (auto& layer : layers) {
    const auto moments = layer.clip->poses.Moments();
    if (moments == 0) continue;
    const double passes = Passes(layer);
    // Keeps the fraction of the current pass: after 5 seconds of a looping 2-second clip, passes
    // is 2.5 and within 0.5, which is moment 4 of 8. A clip that does not loop runs past 1, and
    // the minimum below holds its last pose.
    const double within = layer.clip->loops ? passes - static_cast<double>(static_cast<int>(passes)) : passes;
    sprite->moment = std::min(static_cast<std::size_t>(within * static_cast<double>(moments)), moments - 1);
  }
}

void Animator::Update() {
  const double seconds = static_cast<double>(Clock::Shared().GameStep()) * static_cast<double>(speed);
  // By index, because a call may begin a clip in a new layer and so move the vector's contents.
  for (std::size_t i = 0; i < layers.size(); ++i) Advance(i, seconds);
  Move();
}

void Animator::Advance(std::size_t index, double seconds) {
  Layer& layer = layers[index];
  const AnimationClip& clip = *layer.clip;
  const double before = layer.time, now = before + seconds;
  layer.time = now;
  if (!calls.empty() && !RunCalls(clip, before, now)) return;
  if (clip.loops || now < static_cast<double>(clip.seconds) || clip.next.empty()) return;
  // Passes on the excess: a 1-second clip found at 1.03 starts the next one at 0.03.
  Begin(controller->FindClip(clip.next), now - static_cast<double>(clip.seconds));
}

/// False when one of them began another clip, or ended the figure.
bool Animator::RunCalls(const AnimationClip& clip, double before, double now) {
  // Collected before the first one runs, because a callback may add or clear calls.
  std::vector<std::function<void()>> due;
  for (auto& call : calls) {
    if (call.clip != clip.name) continue;
    const double length = static_cast<double>(clip.seconds);
    double at = call.seconds < 0 ? length : static_cast<double>(call.seconds);
    while (clip.loops && length > 0 && at <= before) at += length;
    // The step excludes its beginning and includes its end, so a call on the border of two steps
    // runs once. In a looping 2-second clip, a call at 0.5 has moved on to 2.5 and is due in the
    // step from 2.4 to 2.6.
    if (at <= now && (at > before || before == 0)) due.push_back(call.run);
  }
  const int begun = clipsBegun;
  const Ref<Animator> self(*this);
  for (auto& run : due) {
    run();
    if (!self) return false;
  }
  return begun == clipsBegun;
}

}  // namespace Engine
