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

/// How a change spreads over its time. The two that overshoot do so by a tenth of the way.
enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InBack, OutBack };

/// Moves, scales, fades and counts over time, step after step: `Tween(node).MoveY(120, 0.4f).Fade(0,
/// 0.2f).Then(...)`. It plays from the next tween phase on, also while its node is hidden, and dies with it.
/// Kept in a field, it is the handle to stop or replay it; its callbacks must not hold it. Each step writes
/// only the axes it names, and starts from the value that it finds when it first begins. Whoever starts a
/// second tween on the same axis stops the first.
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
  /// Throws the node about its place and leaves it there. `turn` is how far, in degrees, a jolt may leave the
  /// line of the one before.
  Tween& Shake(float strength, float seconds, int jolts = 10, float turn = 90);
  /// Calls with each value on the way.
  Tween& Count(float from, float to, float seconds, std::function<void(float)> onStep);
  /// Calls with each whole number that it reaches, the first and the last included.
  Tween& CountWhole(std::int64_t from, std::int64_t to, float seconds,
                    std::function<void(std::int64_t)> onChange);
  Tween& Wait(float seconds);
  /// Called when all steps before it are over, in each repetition, but never backwards.
  Tween& Then(std::function<void()> call);

  // About the step before them.

  Tween& Ease(Engine::Ease curve);
  /// What was named as the goal is added to the value found at the start.
  Tween& Relative();
  Tween& Delay(float seconds);

  // About the step after them.

  /// It begins together with the one before it.
  Tween& With();
  /// It and all that follow move another node. Those of a node that is gone do nothing.
  Tween& On(Node& other);

  // About the whole.

  /// Plays it so many times from its start; `endless` is allowed.
  Tween& Loop(int times = endless);
  /// Plays it so many times, every other time backwards.
  Tween& BackAndForth(int times = endless);
  Tween& RealTime();
  /// Can be played again after its end.
  Tween& Keep();
  Tween& OnUpdate(std::function<void()> call);
  /// Called once it has come to its end, also by Complete; not by Kill, and not when it came back to its
  /// start.
  Tween& OnDone(std::function<void()> call);

  // Control. Nothing happens where the tween or its node is gone.

  Tween& Pause();
  /// Goes on, forwards.
  Tween& Play();
  /// Plays back to the start, and waits there.
  Tween& PlayBackwards();
  /// Everything as when it first began, and waiting.
  Tween& Rewind();
  Tween& Restart() { return Rewind().Play(); }
  /// Everything that is left happens now, callbacks included. An endless one has no end and stays as it is.
  void Complete();
  /// Leaves everything as it is; no callback runs any more.
  void Kill();
  bool IsPlaying() const;
  /// False once it is over or killed, or its node is gone.
  explicit operator bool() const;

 private:
  Tween& To(const TweenProperty& property, unsigned axes, std::array<double, 4> to, float seconds);
  Tween& Follow(float seconds, std::function<void(double)> follow);
  Tween& Order(bool play, bool backwards);
  const TweenProperty& Placing() const;
  const TweenProperty& Coloring() const;
  std::shared_ptr<TweenRun> run;
};

/// A curve's value, from 0 to 1, at a part of the time.
double Eased(Ease curve, double part);

}  // namespace Engine
