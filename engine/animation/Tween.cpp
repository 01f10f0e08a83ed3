/*
 * Builds and steers tweens: the handle's calls change a shared TweenRun, which the scene's Tweens
 * service advances; Rewind and Complete also apply at once. Steps that change a value of a node go
 * through To with a TweenProperty, three functions that find the object, read its numbers and
 * write them. Steps that compute something go through Follow, whose function gets the eased
 * fraction. Ease, Relative and Delay act on the step added last, With and On on what is added
 * next, so the order in a chain matters. Control calls raise the run's `orders`, by which a run in
 * progress notices that a callback has stepped in.
 */
#include "engine/animation/Tween.hpp"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>

#include "engine/animation/TweenRun.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/FadeGroup.hpp"
#include "engine/graphics/Graphic.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Slider.hpp"

namespace Engine {
namespace {

using Values = TweenProperty::Values;
// One bit for each entry of Values: x or red is bit 0, alpha bit 3. Entries without their bit are
// not written, so the zeros that pad a target do no harm.
constexpr unsigned xAxis = 1, yAxis = 2, zAxis = 4, xyAxes = 3, xyzAxes = 7, alphaAxis = 8, allAxes = 15;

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
Object* ComponentIn(Node& node) {
  return node.Get<T>().Get();
}
// Unchecked: the object must be the one that the same property's find function returned.
template <class T>
T& As(Object& component) {
  return static_cast<T&>(component);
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

// Alpha takes the fourth entry, as in a colour, so Fade passes the same axis and target for both.
const TweenProperty groupAlpha = {ComponentIn<FadeGroup>,
                                  [](Object& o) {
                                    return Values{0, 0, 0, As<FadeGroup>(o).alpha};
                                  },
                                  [](Object& o, const Values& v) { As<FadeGroup>(o).alpha = ToColor(v).a; }};

template <class T>
constexpr TweenProperty colorOf = {ComponentIn<T>,
                                   [](Object& o) {
                                     const Color c = As<T>(o).color;
                                     return Values{c.r, c.g, c.b, c.a};
                                   },
                                   [](Object& o, const Values& v) { As<T>(o).color = ToColor(v); }};

const TweenProperty sliderValue = {ComponentIn<Slider>,
                                   [](Object& o) { return Values{As<Slider>(o).Value()}; },
                                   [](Object& o, const Values& v) { As<Slider>(o).SetValue(v[0]); }};

const TweenProperty cameraSize = {
    ComponentIn<Camera>, [](Object& o) { return Values{As<Camera>(o).halfHeight}; },
    [](Object& o, const Values& v) { As<Camera>(o).halfHeight = ToVector(v).x; }};

/// The first part of a text over another one, of which the same part is gone.
std::string Over(const std::string& before, const std::string& after, double part) {
  // For a 2-letter text over a 5-letter one at half way, shown is 1 and gone is 3. The maximum
  // below matters when the new text is the longer one: 10 letters over 4 give 5 shown, and 5 gone
  // instead of 2, so that old letters are covered and not pushed along.
  const int shown = ToInt(std::round(RichText::Length(after) * part));
  const int gone = std::max(shown, ToInt(std::round(RichText::Length(before) * part)));
  return RichText::Head(after, shown) + RichText::Tail(before, gone);
}

/// A number from -1 to 1 that looks drawn at random and is the same each time.
double Scatter(int n) {
  auto bits = static_cast<std::uint32_t>(n + 1) * 2654435761u;
  bits = (bits ^ bits >> 15) * 2246822519u;
  // The upper 24 bits divided by 2^23 give 0 to just under 2, hence -1 to just under 1.
  return static_cast<double>(bits >> 8) / (1 << 23) - 1;
}

/// Where the nth jolt throws: to the other side each time, give or take the turn.
Vec2 Jolt(int n, int jolts, float strength, float turn) {
  // No throw at either end, so the shaking starts and finishes at the node's own place.
  if (n <= 0 || n >= jolts) return {};
  const double angle = (n % 2 * 180 + Scatter(n) * turn / 2) * std::numbers::pi / 180;
  // The throws die down evenly: of 10 jolts with strength 20, the first reaches 18 and the ninth
  // 2.
  const double length = strength * (1 - static_cast<double>(n) / jolts);
  return {static_cast<float>(std::cos(angle) * length), static_cast<float>(std::sin(angle) * length)};
}

}  // namespace

// The service shares ownership of the run, so a temporary handle may go while the tween plays on.
// The owner stays this node; On changes the target alone.
Tween::Tween(Node& node) : run(std::make_shared<TweenRun>()) {
  run->owner = run->target = node;
  node.GetScene().Service<Tweens>().List(run);
}

// The step keeps the property's address, so the property must outlive the run; those passed here
// are constants of this file.
Tween& Tween::To(const TweenProperty& property, unsigned axes, std::array<double, 4> to, float seconds) {
  if (!*this) return *this;
  TweenStep& step = run->Add(seconds);
  step.property = &property;
  step.axes = axes;
  step.to = to;
  return *this;
}

Tween& Tween::Follow(float seconds, std::function<void(double)> follow) {
  if (*this) run->Add(seconds).follow = std::move(follow);
  return *this;
}

// Decided when the step is added, for the target of that moment, whereas the object itself is
// looked up when the step first begins.
const TweenProperty& Tween::Placing() const {
  return run && run->target && run->target->GetRect() ? anchored : local;
}

// On a node that has both, the sprite comes before the graphic.
const TweenProperty& Tween::Coloring() const {
  const bool sprite = run && run->target && run->target->Get<SpriteRenderer>();
  return sprite ? colorOf<SpriteRenderer> : colorOf<Graphic>;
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
Tween& Tween::Slide(double to, float seconds) { return To(sliderValue, xAxis, {to}, seconds); }
Tween& Tween::Zoom(float halfHeight, float seconds) { return To(cameraSize, xAxis, {halfHeight}, seconds); }

Tween& Tween::Tint(Color to, float seconds) {
  return To(Coloring(), allAxes, {to.r, to.g, to.b, to.a}, seconds);
}

Tween& Tween::Fade(float alpha, float seconds) {
  // A fade group takes precedence, so that the fade covers the group and not just the node's own
  // picture.
  const bool group = *this && run->target && run->target->Get<FadeGroup>();
  return To(group ? groupAlpha : Coloring(), alphaAxis, {0, 0, 0, alpha}, seconds);
}

// The fraction runs along a path of straight lines from jolt to jolt: at 0.25 of 10 jolts, place
// is 2.5, half way between the second and the third. Linear easing gives the jolts equal time.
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
                  // Adds just the difference from the previous offset, so other movement of the
                  // node is kept. At the end the offset is zero again, and nothing of the shaking
                  // remains.
                  const Vec2 by = now - std::exchange(thrown, now);
                  node->SetLocalPosition(node->LocalPosition() + Vec3{by.x, by.y, 0});
                })
      .Ease(Ease::Linear);
}

Tween& Tween::Write(std::string text, float seconds) {
  if (!*this) return *this;
  return Follow(seconds,
                [node = run->target, before = std::optional<std::string>(), text](double part) mutable {
                  auto label = node ? node->Get<Label>() : nullptr;
                  if (!label) return;
                  // Read at the first call and not when the step is added, so that it sees what
                  // earlier steps have written. It is kept after that, for repetitions and for
                  // playing backwards.
                  if (!before) before = label->text;
                  label->text = part >= 1 ? text : Over(*before, text, part);
                });
}

Tween& Tween::Count(float from, float to, float seconds, std::function<void(float)> onStep) {
  return Follow(seconds, [from, to, onStep = std::move(onStep)](double way) {
    // The end value is passed as it is, because the sum can miss it by a rounding error.
    onStep(way == 1 ? to : static_cast<float>(from + (to - from) * way));
  });
}

Tween& Tween::CountWhole(std::int64_t from, std::int64_t to, float seconds,
                         std::function<void(std::int64_t)> onChange) {
  return Follow(seconds, [from, to, last = std::optional<std::int64_t>(),
                          onChange = std::move(onChange)](double way) mutable {
    // From 10 to 20, a way of 0.26 gives 10 + round(2.6) = 13. The last number is taken directly,
    // since a double cannot hold every large 64-bit integer.
    const auto now = way == 1 ? to : from + ToInt64(std::round(static_cast<double>(to - from) * way));
    // `last` is empty at first, so the first number is reported too; after that, frames that land
    // on the same number stay silent. A long frame may skip numbers.
    if (std::exchange(last, now) != now) onChange(now);
  });
}

Tween& Tween::Wait(float seconds) {
  // A step with neither property nor function shows nothing and just takes up time.
  if (*this) run->Add(seconds);
  return *this;
}

Tween& Tween::Then(std::function<void()> call) {
  // A step of no length at the current end of the tween. After With, it begins together with the
  // previous step instead and is called then.
  if (*this) run->Add(0).call = std::move(call);
  return *this;
}

Tween& Tween::Ease(Engine::Ease curve) {
  if (*this && !run->steps.empty()) run->steps.back().curve = curve;
  return *this;
}

Tween& Tween::Relative() {
  if (*this && !run->steps.empty()) run->steps.back().relative = true;
  return *this;
}

Tween& Tween::Delay(float seconds) {
  if (!*this || run->steps.empty()) return *this;
  // Steps added later start from the new total, so they are put off as well; steps that are
  // already there keep their beginnings.
  run->steps.back().begin += seconds;
  run->Stretch();
  return *this;
}

Tween& Tween::With() {
  // Used up by the next step added, which takes over the beginning of the step before it, that
  // step's delay included.
  if (*this) run->together = true;
  return *this;
}

Tween& Tween::On(Node& other) {
  if (*this) run->target = other;
  return *this;
}

Tween& Tween::Loop(int times) {
  if (*this) run->passes = times;
  return *this;
}

// One way counts as one pass: 2 goes there and back once.
Tween& Tween::BackAndForth(int times) {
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

// Counts each order, even one that changes nothing, so that a run whose callback gave it leaves
// off at once and does not go on with outdated steps.
Tween& Tween::Order(bool play, bool backwards) {
  if (!*this) return *this;
  ++run->orders;
  // At its end there is nothing left to play forwards; a kept tween needs Rewind first, as in
  // Restart.
  if (play && !backwards && run->AtEnd()) return *this;
  run->playing = play;
  run->backwards = backwards;
  // A paused run drops out of the service's list, so playing has to enter it again.
  if (play) run->owner->GetScene().Service<Tweens>().List(run);
  return *this;
}

Tween& Tween::Pause() { return Order(false, run && run->backwards); }
Tween& Tween::Play() { return Order(true, false); }
Tween& Tween::PlayBackwards() { return Order(true, true); }

Tween& Tween::Rewind() {
  if (*this) run->Rewind();
  return Order(false, false);
}

void Tween::Complete() {
  // An endless tween has no end to jump to, and the loop below would not finish.
  if (!*this || run->passes < 0) return;
  Order(true, false);
  const auto held = run;  // a callback may let go of this very handle
  // Read after Order has counted its own order, so that a difference means a callback gave another
  // one. The loop is needed for tweens of almost no length, which get through a single pass in
  // each Advance.
  const int order = held->orders;
  while (held->Alive() && held->playing && held->orders == order) held->Advance(1e9);
}

void Tween::Kill() {
  if (!*this) return;
  // Makes a run that is in the middle of its steps stop after the current callback.
  ++run->orders;
  run->over = true;
}

bool Tween::IsPlaying() const { return *this && run->playing; }
Tween::operator bool() const { return run && run->Alive(); }

}  // namespace Engine
