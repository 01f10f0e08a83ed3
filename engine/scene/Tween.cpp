/*
 * Plays timed changes of nodes. The Tween methods append steps to a shared TweenRun, a time line
 * on which each step has a beginning and a length. A list for the scene advances the playing runs
 * in the Tweens phase; a run moves its position and shows the steps it touches, forwards or
 * backwards, over one or more passes. A step reads its starting values when first reached, not
 * when added. Callbacks may pause, kill or turn the tween that calls them, so the control methods
 * count their calls, and a changed count ends the advance in progress.
 */
#include "engine/scene/Tween.hpp"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>
#include <vector>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Graphic.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/FadeGroup.hpp"

namespace Engine {

using Values = std::array<double, 4>;

/// Something that a step can change: which part of the node holds it, and how it is read and written.
struct TweenProperty {
  // May return null for a node that lacks the part; the step then takes its time but changes
  // nothing.
  Object* (*find)(Node&);
  // Reading and writing handle all four values, so that Show can change some axes and write the
  // others back as read.
  Values (*read)(Object&);
  void (*write)(Object&, const Values&);
};

namespace {

// Bit i stands for slot i of Values, so alpha, 8, is slot 3.
constexpr unsigned xAxis = 1, yAxis = 2, zAxis = 4, xyAxes = 3, xyzAxes = 7, alphaAxis = 8, allAxes = 15;
constexpr double tolerance =
    1e-4;  // the steps' sum falls short of a round number of seconds by its last digits

struct Step {
  const TweenProperty* property = nullptr;
  unsigned axes = 0;
  bool relative = false;
  Ease curve = Ease::OutQuad;
  // Keeps a finished step from being shown again in each frame.
  enum { Before, Running, After } state = Before;
  double begin = 0, seconds = 0;  // on the tween's time line
  Values from{}, to{};
  Ref<Node> node;
  Ref<Object> part;  // of the node; found when the step first begins
  bool begun = false;
  std::function<void(double)> follow;  // instead of a property: gets the curve's value
  std::function<void()> call;

  double End() const { return begin + seconds; }
  void Begin();
  void Show(double time);  // from 0 to 1
};

void Step::Begin() {
  // Later passes reuse the first values. Otherwise a repeat would start from wherever the node is
  // by then, and a relative goal would be added to twice: from 10 by 5 must stay 15.
  if (begun) return;
  begun = true;
  if (!property || !node) return;
  part = property->find(*node);
  if (!part) return;
  from = property->read(*part);
  if (!relative) return;
  for (std::size_t i = 0; i < to.size(); ++i) to[i] += from[i];
}

void Step::Show(double time) {
  const double way = Eased(curve, time);
  if (follow) return follow(way);
  if (!part) return;
  Values now = property->read(*part);
  // At the end the goal itself is taken, so that rounding leaves no remainder. A curve that
  // overshoots gives values beyond 1 on the way.
  for (std::size_t i = 0; i < now.size(); ++i)
    if (axes >> i & 1) now[i] = way == 1 ? to[i] : from[i] + (to[i] - from[i]) * way;
  property->write(*part, now);
}

}  // namespace

/// A tween's steps on one time line, and where it stands on it.
struct TweenRun {
  Ref<Node> owner;
  std::vector<Step> steps;
  Ref<Node> target;  // of the steps to come
  bool together = false;
  double total = 0;
  double at = 0;  // within the present pass over the line
  // A negative number of passes has no last one and repeats without end.
  int pass = 0, passes = 1;
  bool passOver = false;
  bool backAndForth = false, backwards = false, playing = true, realTime = false, kept = false, over = false;
  bool listed = false;  // the scene advances it
  int orders = 0;       // calls of the control methods; a callback may make some
  std::function<void()> onUpdate, onDone;

  bool Alive() const { return !over && owner; }
  bool LastPass() const { return pass == passes - 1; }
  bool AtEnd() const { return passOver && LastPass(); }
  Step& Add(double seconds);
  void Stretch();
  void Advance(double seconds);
  void Rewind();

 private:
  // False when a callback took over.
  bool Forward(double seconds);
  bool Backward(double seconds);
  bool Show();
  bool ShowForwards(double time);
  bool ShowBackwards(double time);
  void Finish();
};

Step& TweenRun::Add(double seconds) {
  // After a step from 0 to 2 seconds, the next begins at 2, or at 0 if With was called in between.
  const double begin = together && !steps.empty() ? steps.back().begin : total;
  together = false;
  Step& step = steps.emplace_back();
  step.node = target;
  step.begin = begin;
  step.seconds = std::max(seconds, 0.0);
  Stretch();
  return step;
}

void TweenRun::Stretch() {
  for (auto& step : steps) total = std::max(total, step.End());
}

void TweenRun::Advance(double seconds) {
  const int before = orders;
  if (!(backwards ? Backward(seconds) : Forward(seconds))) return;
  if (onUpdate) onUpdate();
  // A callback gave an order or the owner is gone, and that decision stands.
  if (orders != before || !Alive()) return;
  // Played back to its start, a run rests there without OnDone and can be played again.
  if (backwards && pass == 0 && at <= 0) playing = false;
  if (!backwards && AtEnd()) Finish();
}

// Covers several passes if the time allows. With a total of 1, a position of 0.75 and 0.5 seconds,
// the first turn ends the pass with 0.25 left, and the second opens the next pass and stops at
// 0.25.
bool TweenRun::Forward(double seconds) {
  do {
    if (passOver && !LastPass()) {
      passOver = false;
      at = 0;
      ++pass;
      // A plain repeat puts the steps back to their start; back and forth goes on from the end
      // values.
      if (!backAndForth && !ShowBackwards(0)) return false;
    }
    const double left = total - at;
    passOver = seconds + tolerance >= left;
    at = passOver ? total : at + seconds;
    if (!Show()) return false;
    // What is left may open another pass. A line no longer than the tolerance uses up hardly any
    // time, so it gets one pass per call instead of spinning here.
    seconds -= left;
  } while (passOver && !LastPass() && seconds > tolerance && total > tolerance);
  return true;
}

// The mirror of Forward: on going back into an earlier plain pass, the steps are first set to
// their end values.
bool TweenRun::Backward(double seconds) {
  passOver = false;
  do {
    if (at <= 0 && pass > 0) {
      at = total;
      --pass;
      if (!backAndForth && !ShowForwards(total)) return false;
    }
    const double left = at;
    at = seconds + tolerance >= left ? 0 : at - seconds;
    if (!Show()) return false;
    seconds -= left;
  } while (at <= 0 && pass > 0 && seconds > tolerance && total > tolerance);
  return true;
}

bool TweenRun::Show() {
  // Odd passes of back and forth run the line in reverse: with a total of 2, position 0.5 means
  // time 1.5. Played backwards, such a pass has rising time, so equal flags mean forwards.
  const bool returning = backAndForth && pass % 2 == 1;
  const double time = returning ? total - at : at;
  return returning == backwards ? ShowForwards(time) : ShowBackwards(time);
}

bool TweenRun::ShowForwards(double time) {
  const int before = orders;
  for (std::size_t i = 0; i < steps.size(); ++i) {
    if (steps[i].state == Step::After || time + tolerance < steps[i].begin) continue;
    const bool ends = time + tolerance >= steps[i].End();
    // Set before the callbacks, so a call that throws is not repeated in the next frame.
    steps[i].state = ends ? Step::After : Step::Running;
    steps[i].Begin();
    // A step without length ends as soon as it is reached, so the division does not meet zero
    // seconds.
    steps[i].Show(ends ? 1 : (time - steps[i].begin) / steps[i].seconds);
    // Calls fire when the tween plays forwards, not when Backward replays a pass.
    if (ends && steps[i].call && !backwards) steps[i].call();
    if (orders != before || !Alive()) return false;
  }
  return true;
}

bool TweenRun::ShowBackwards(double time) {
  const int before = orders;
  // In reverse order, so that where steps change the same value, the earliest writes last and
  // leaves its starting value.
  for (std::size_t i = steps.size(); i-- > 0;) {
    // At time 0 even steps that end there go back, such as a call at the very start; otherwise it
    // would not fire in the next pass.
    if (steps[i].state == Step::Before || (time > 0 && time + tolerance >= steps[i].End())) continue;
    const bool starts = time <= steps[i].begin + tolerance;
    steps[i].state = starts ? Step::Before : Step::Running;
    steps[i].Show(starts ? 0 : (time - steps[i].begin) / steps[i].seconds);
    if (orders != before || !Alive()) return false;
  }
  return true;
}

void TweenRun::Finish() {
  // Settled before OnDone, which may then rewind a kept tween and play it.
  playing = false;
  over = !kept;
  if (onDone) onDone();
}

void TweenRun::Rewind() {
  ShowBackwards(0);
  at = 0;
  pass = 0;
  passOver = backwards = playing = false;
}

/// The tweens of a scene that play.
class Tweens {
 public:
  explicit Tweens(Scene& scene) {
    scene.OnPhase(Scene::Phase::Tweens, [this] { Advance(); });
  }
  void List(const std::shared_ptr<TweenRun>& run) {
    // A run listed twice would advance twice a frame.
    if (run->listed) return;
    run->listed = true;
    runs.push_back(run);
  }

 private:
  void Advance() {
    const auto& clock = Clock::Shared();
    for (std::size_t i = 0, count = runs.size(); i < count; ++i) {
      // Held by its own pointer, since a callback may add tweens and move the list. Those added
      // wait for the next frame.
      auto run = runs[i];
      if (!run->Alive() || !run->playing) continue;
      Scene::Guard("tween", [&] { run->Advance(run->realTime ? clock.RealStep() : clock.GameStep()); });
    }
    // Paused runs leave the list too, and Order lists them again.
    std::erase_if(runs, [](auto& run) {
      if (run->Alive() && run->playing) return false;
      run->listed = false;
      if (!run->Alive()) Release(*run);
      return true;
    });
  }
  /// What its callbacks hold goes now, even if somebody keeps the handle.
  static void Release(TweenRun& run) {
    run.steps.clear();
    run.onUpdate = run.onDone = nullptr;
  }
  std::vector<std::shared_ptr<TweenRun>> runs;
};

double Eased(Ease curve, double part) {
  // Exact at both ends, because Show and the counters compare with 1. A slightly negative part,
  // which the tolerance allows, counts as 0.
  if (part <= 0) return 0;
  if (part >= 1) return 1;
  constexpr double overshoot = 1.70158;  // a tenth of the way
  const double rest = 1 - part;
  switch (curve) {
    case Ease::Linear:
      return part;
    case Ease::InQuad:
      return part * part;
    case Ease::OutQuad:
      return 1 - rest * rest;
    case Ease::InOutQuad:
      return part < 0.5 ? 2 * part * part : 1 - 2 * rest * rest;
    case Ease::InBack:
      return part * part * ((overshoot + 1) * part - overshoot);
    // The back curves leave the range from 0 to 1: halfway, this one gives about 1.09 before it
    // settles at 1.
    case Ease::OutBack:
      return 1 - rest * rest * ((overshoot + 1) * rest - overshoot);
  }
  return part;
}

namespace {

Values FromVector(Vec3 v) { return {v.x, v.y, v.z, 0}; }
Vec3 ToVector(const Values& v) {
  return {static_cast<float>(v[0]), static_cast<float>(v[1]), static_cast<float>(v[2])};
}
Color ToColor(const Values& v) {
  return {static_cast<float>(v[0]), static_cast<float>(v[1]), static_cast<float>(v[2]),
          static_cast<float>(v[3])};
}
Object* Itself(Node& node) { return &node; }
template <class T>
Object* Part(Node& node) {
  return node.Get<T>().Get();
}
template <class T>
T& As(Object& part) {
  // Holds because a property's read and write receive what its own find returned.
  return static_cast<T&>(part);
}

const TweenProperty anchored = {
    [](Node& node) -> Object* { return node.GetRect(); },
    [](Object& o) {
      const Vec2 at = As<Rect>(o).AnchoredPosition();
      return Values{at.x, at.y};
    },
    [](Object& o, const Values& v) { As<Rect>(o).SetAnchoredPosition(ToVector(v).XY()); }};

const TweenProperty local = {Itself, [](Object& o) { return FromVector(As<Node>(o).LocalPosition()); },
                             [](Object& o, const Values& v) { As<Node>(o).SetLocalPosition(ToVector(v)); }};

const TweenProperty world = {Itself, [](Object& o) { return FromVector(As<Node>(o).WorldPosition()); },
                             [](Object& o, const Values& v) { As<Node>(o).SetWorldPosition(ToVector(v)); }};

const TweenProperty scale = {Itself, [](Object& o) { return FromVector(As<Node>(o).LocalScale()); },
                             [](Object& o, const Values& v) { As<Node>(o).SetLocalScale(ToVector(v)); }};

const TweenProperty rotation = {
    Itself, [](Object& o) { return FromVector(As<Node>(o).LocalRotation()); },
    [](Object& o, const Values& v) { As<Node>(o).SetLocalRotation(ToVector(v)); }};

const TweenProperty groupAlpha = {Part<FadeGroup>,
                                  [](Object& o) {
                                    return Values{0, 0, 0, As<FadeGroup>(o).alpha};
                                  },
                                  [](Object& o, const Values& v) { As<FadeGroup>(o).alpha = ToColor(v).a; }};

const TweenProperty color = {Part<Graphic>,
                             [](Object& o) {
                               // The whole colour is read and written, so a fade leaves red, green
                               // and blue as they are.
                               const Color c = As<Graphic>(o).color;
                               return Values{c.r, c.g, c.b, c.a};
                             },
                             [](Object& o, const Values& v) { As<Graphic>(o).color = ToColor(v); }};

/// A number from -1 to 1 that looks drawn at random and is the same each time.
double Scatter(int n) {
  auto bits = static_cast<std::uint32_t>(n + 1) * 2654435761u;
  bits = (bits ^ bits >> 15) * 2246822519u;
  // The upper 24 bits divided by 2 to the 23rd give 0 to just under 2, which is then shifted down
  // by 1.
  return static_cast<double>(bits >> 8) / (1 << 23) - 1;
}

/// Where the nth jolt throws: to the other side each time, give or take the turn.
Vec2 Jolt(int n, int jolts, float strength, float turn) {
  if (n <= 0 || n >= jolts) return {};
  // Odd jolts point to 180 degrees, even ones to 0; a turn of 90 varies this by up to 45 either
  // way.
  const double angle = (n % 2 * 180 + Scatter(n) * turn / 2) * std::numbers::pi / 180;
  // Dies down evenly: strength 10 over 5 jolts throws 8 at the first and 2 at the fourth.
  const double length = strength * (1 - static_cast<double>(n) / jolts);
  return {static_cast<float>(std::cos(angle) * length), static_cast<float>(std::sin(angle) * length)};
}

}  // namespace

Tween::Tween(Node& node) : run(std::make_shared<TweenRun>()) {
  run->owner = run->target = node;
  // Listed at once and playing, so the steps must be added before the next Tweens phase; an empty
  // line would be over at its first advance.
  node.GetScene().Part<Tweens>().List(run);
}

Tween& Tween::To(const TweenProperty& property, unsigned axes, std::array<double, 4> to, float seconds) {
  // With an empty handle or a tween that is over, the building methods do nothing, so a chain can
  // go on.
  if (!*this) return *this;
  Step& step = run->Add(seconds);
  // Kept by address, so the property must outlive the tween, as the constants above do.
  step.property = &property;
  step.axes = axes;
  step.to = to;
  return *this;
}

Tween& Tween::Follow(float seconds, std::function<void(double)> follow) {
  if (*this) run->Add(seconds).follow = std::move(follow);
  return *this;
}

const TweenProperty& Tween::Placing() const {
  // Decided for the target at this moment, so On must come before the move it is meant for.
  return run && run->target && run->target->GetRect() ? anchored : local;
}

Tween& Tween::Move(Vec2 to, float seconds) { return To(Placing(), xyAxes, {to.x, to.y}, seconds); }
Tween& Tween::MoveX(float to, float seconds) { return To(Placing(), xAxis, {to}, seconds); }
Tween& Tween::MoveY(float to, float seconds) { return To(Placing(), yAxis, {0, to}, seconds); }
Tween& Tween::MoveLocal(Vec3 to, float seconds) { return To(local, xyzAxes, FromVector(to), seconds); }
Tween& Tween::MoveLocalX(float to, float seconds) { return To(local, xAxis, {to}, seconds); }
Tween& Tween::MoveLocalY(float to, float seconds) { return To(local, yAxis, {0, to}, seconds); }
Tween& Tween::MoveWorld(Vec2 to, float seconds) { return To(world, xyAxes, {to.x, to.y}, seconds); }
Tween& Tween::MoveWorldX(float to, float seconds) { return To(world, xAxis, {to}, seconds); }
Tween& Tween::MoveWorldY(float to, float seconds) { return To(world, yAxis, {0, to}, seconds); }
Tween& Tween::MoveWorldZ(float to, float seconds) { return To(world, zAxis, {0, 0, to}, seconds); }
Tween& Tween::Scale(float to, float seconds) { return To(scale, xyAxes, {to, to}, seconds); }
Tween& Tween::ScaleX(float to, float seconds) { return To(scale, xAxis, {to}, seconds); }
Tween& Tween::ScaleY(float to, float seconds) { return To(scale, yAxis, {0, to}, seconds); }
Tween& Tween::Rotate(float degrees, float seconds) { return To(rotation, zAxis, {0, 0, degrees}, seconds); }
Tween& Tween::Tint(Color to, float seconds) { return To(color, allAxes, {to.r, to.g, to.b, to.a}, seconds); }

Tween& Tween::Fade(float alpha, float seconds) {
  const bool group = *this && run->target && run->target->Get<FadeGroup>();
  return To(group ? groupAlpha : color, alphaAxis, {0, 0, 0, alpha}, seconds);
}

Tween& Tween::Shake(float strength, float seconds, int jolts, float turn) {
  if (!*this) return *this;
  return Follow(seconds,
                [node = run->target, thrown = Vec2(), strength, jolts, turn](double part) mutable {
                  if (!node) return;
                  const double place = part * jolts;
                  const int last = ToInt(place);
                  const Vec2 from = Jolt(last, jolts, strength, turn),
                             to = Jolt(last + 1, jolts, strength, turn);
                  const Vec2 now = from + (to - from) * static_cast<float>(place - last);
                  // Adds just the change since the last throw: after 3, a throw of 5 moves by 2.
                  // Other movements of the node are kept, and the final throw of 0 takes the shake
                  // back out.
                  const Vec2 by = now - std::exchange(thrown, now);
                  node->SetLocalPosition(node->LocalPosition() + Vec3{by.x, by.y, 0});
                })
      .Ease(Ease::Linear);
}

Tween& Tween::Count(float from, float to, float seconds, std::function<void(float)> onStep) {
  return Follow(seconds, [from, to, onStep = std::move(onStep)](double way) {
    onStep(way == 1 ? to : static_cast<float>(from + (to - from) * way));
  });
}

Tween& Tween::CountWhole(std::int64_t from, std::int64_t to, float seconds,
                         std::function<void(std::int64_t)> onChange) {
  return Follow(seconds, [from, to, last = std::optional<std::int64_t>(),
                          onChange = std::move(onChange)](double way) mutable {
    // The goal is given as it is, since a large difference loses digits as a double. Halfway from
    // 0 to 3 gives 2.
    const auto now = way == 1 ? to : from + ToInt64(std::round(static_cast<double>(to - from) * way));
    // The last number starts empty, so the first one is reported too; after that, only changes
    // are.
    if (std::exchange(last, now) != now) onChange(now);
  });
}

Tween& Tween::Wait(float seconds) {
  if (*this) run->Add(seconds);
  return *this;
}

Tween& Tween::Then(std::function<void()> call) {
  if (*this) run->Add(0).call = std::move(call);
  return *this;
}

Tween& Tween::Ease(Engine::Ease curve) {
  // Ease, Relative and Delay change the step added last, so they follow it in a chain.
  if (*this && !run->steps.empty()) run->steps.back().curve = curve;
  return *this;
}

Tween& Tween::Relative() {
  if (*this && !run->steps.empty()) run->steps.back().relative = true;
  return *this;
}

Tween& Tween::Delay(float seconds) {
  if (!*this || run->steps.empty()) return *this;
  // A step from 0 to 1 delayed by 0.5 runs from 0.5 to 1.5, and the line grows to match.
  run->steps.back().begin += seconds;
  run->Stretch();
  return *this;
}

Tween& Tween::With() {
  if (*this) run->together = true;
  return *this;
}

Tween& Tween::On(Node& other) {
  // The owner stays the same: its end ends the tween, while a lost target merely silences the
  // steps that change its properties.
  if (*this) run->target = other;
  return *this;
}

Tween& Tween::Loop(int times) {
  if (*this) run->passes = times;
  return *this;
}

Tween& Tween::BackAndForth(int times) {
  // Each direction counts as a pass, so 2 means there and back once.
  if (*this) run->backAndForth = true;
  return Loop(times);
}

Tween& Tween::RealTime() {
  if (*this) run->realTime = true;
  return *this;
}

Tween& Tween::Keep() {
  if (*this) run->kept = true;
  return *this;
}

Tween& Tween::OnUpdate(std::function<void()> call) {
  if (*this) run->onUpdate = std::move(call);
  return *this;
}

Tween& Tween::OnDone(std::function<void()> call) {
  if (*this) run->onDone = std::move(call);
  return *this;
}

Tween& Tween::Order(bool play, bool backwards) {
  if (!*this) return *this;
  // Counted even if nothing changes below, so that an advance in progress notices it.
  ++run->orders;
  // At the end nothing is left to play; a kept tween needs Rewind or PlayBackwards first.
  if (play && !backwards && run->AtEnd()) return *this;
  run->playing = play;
  run->backwards = backwards;
  if (play) run->owner->GetScene().Part<Tweens>().List(run);
  return *this;
}

Tween& Tween::Pause() { return Order(false, run && run->backwards); }
Tween& Tween::Play() { return Order(true, false); }
Tween& Tween::PlayBackwards() { return Order(true, true); }

Tween& Tween::Rewind() {
  if (*this) run->Rewind();
  // The order also stops an advance from which this was called.
  return Order(false, false);
}

void Tween::Complete() {
  if (!*this || run->passes < 0) return;
  Order(true, false);
  const auto held = run;  // a callback may let go of this very handle
  // A line shorter than the tolerance takes one pass per round of the loop below, and an order
  // from a callback ends it.
  const int order = held->orders;
  while (held->Alive() && held->playing && held->orders == order) held->Advance(1e9);
}

void Tween::Kill() {
  if (!*this) return;
  // OnDone is not called, and the node stays as it was last shown.
  ++run->orders;
  run->over = true;
}

bool Tween::IsPlaying() const { return *this && run->playing; }
Tween::operator bool() const { return run && run->Alive(); }

}  // namespace Engine
