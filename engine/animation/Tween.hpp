#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Geometry.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

struct TweenProperty;
struct TweenRun;

/// Easing curves. The two Back curves overshoot by a tenth of the change.
enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InBack, OutBack };

/// Moves, scales, fades and counts over time, step after step: `Tween(node).MoveY(120, 0.4f).Fade(0,
/// 0.2f).Then(...)`. It starts in the next tween phase, continues while its node is hidden, and ends with it.
/// Keep it in a field to stop or replay it; its callbacks must not hold it. Each step changes only the axes
/// in its name, from the value found when it first begins. Stop a tween before you start another one on the
/// same axis.
class Tween {
 public:
  static constexpr int endless = -1;

  Tween() = default;
  explicit Tween(Node& node);
  explicit Tween(Component& component) : Tween(component.GetNode()) {}

  // Steps, one after the other.

  /// In the interface the anchored position; without a rectangle the local one.
  Tween& Move(Vec2 to, float seconds);
  Tween& MoveX(float to, float seconds);
  Tween& MoveY(float to, float seconds);
  Tween& MoveLocal(Vec3 to, float seconds);
  Tween& MoveLocalX(float to, float seconds);
  Tween& MoveLocalY(float to, float seconds);
  Tween& MoveWorld(Vec2 to, float seconds);
  Tween& MoveWorldX(float to, float seconds);
  Tween& MoveWorldY(float to, float seconds);
  Tween& MoveWorldZ(float to, float seconds);
  /// Both axes; the depth keeps its scale.
  Tween& Scale(float to, float seconds);
  Tween& ScaleX(float to, float seconds);
  Tween& ScaleY(float to, float seconds);
  /// About the axis that points at the viewer, in degrees, anticlockwise.
  Tween& Rotate(float degrees, float seconds);
  /// The opacity of the node's fade group; without one, that of its own picture, text or sprite.
  Tween& Fade(float alpha, float seconds);
  /// The colour of the node's own picture, text or sprite.
  Tween& Tint(Color to, float seconds);
  /// The value of its slider.
  Tween& Slide(double to, float seconds);
  /// How much its camera sees: half the height, in world units.
  Tween& Zoom(float halfHeight, float seconds);
  /// Writes a text over the one that its label shows, letter by letter, with tags whole.
  Tween& Write(std::string text, float seconds);
  /// Shakes the node around its position, where it ends. `turn` is the largest angle, in degrees, between a
  /// jolt and the line of the previous one.
  Tween& Shake(float strength, float seconds, int jolts = 10, float turn = 90);
  /// Calls back with the value in each frame.
  Tween& Count(float from, float to, float seconds, std::function<void(float)> onStep);
  /// Calls back with each whole number that it reaches, the first and the last included.
  Tween& CountWhole(std::int64_t from, std::int64_t to, float seconds,
                    std::function<void(std::int64_t)> onChange);
  Tween& Wait(float seconds);
  /// Called after all previous steps, in each repetition, but never while playing backwards.
  Tween& Then(std::function<void()> call);

  // Modify the previous step.

  Tween& Ease(Engine::Ease curve);
  /// The target value is added to the value at the start.
  Tween& Relative();
  Tween& Delay(float seconds);

  // Modify the next step.

  /// It starts together with the previous one.
  Tween& With();
  /// It and all later steps apply to another node. Steps of a destroyed node do nothing.
  Tween& On(Node& other);

  // Modify the whole tween.

  /// Plays it `times` times, each time from its start.
  Tween& Loop(int times = endless);
  /// Plays it `times` times, every second time backwards.
  Tween& BackAndForth(int times = endless);
  Tween& RealTime();
  /// Can be played again after its end.
  Tween& Keep();
  Tween& OnUpdate(std::function<void()> call);
  /// Called when it reaches its end, also by Complete, but not after Kill, nor when it is back at its start.
  Tween& OnDone(std::function<void()> call);

  // Control. Does nothing once the tween is over or its node is destroyed.

  Tween& Pause();
  /// Continues forwards.
  Tween& Play();
  /// Plays backwards to the start, and pauses there.
  Tween& PlayBackwards();
  /// Back to the state at its start, paused.
  Tween& Rewind();
  Tween& Restart() { return Rewind().Play(); }
  /// Jumps to the end, with all remaining callbacks. Does nothing to an endless tween.
  void Complete();
  /// Stops where it is, without further callbacks.
  void Kill();
  bool IsPlaying() const;
  /// False once it is over or killed, or its node destroyed.
  explicit operator bool() const;

 private:
  Tween& To(const TweenProperty& property, unsigned axes, std::array<double, 4> to, float seconds);
  Tween& Follow(float seconds, std::function<void(double)> follow);
  Tween& Order(bool play, bool backwards);
  const TweenProperty& Placing() const;
  const TweenProperty& Coloring() const;
  std::shared_ptr<TweenRun> run;
};

/// A curve's value at a fraction of the time, from 0 to 1.
double Eased(Ease curve, double part);

}  // namespace Engine
