#include "engine/ui/ScrollView.hpp"

#include <algorithm>
#include <cmath>

#include "engine/core/Clock.hpp"
#include "engine/input/Input.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/ui/Layouts.hpp"

namespace Engine {
namespace {

constexpr float wheelLine = 120;  // how far a line of the mouse wheel moves

constexpr float restingSpeed = 10;   // slower than this is standing
constexpr float rollingSpeed = 200;  // nobody aims at what is faster: a tap only stops it

/// What is left of a speed after a while: a seventh after a second.
float Slowed(float speed, float seconds) {
  return std::abs(speed) < restingSpeed ? 0 : speed * std::pow(0.135f, seconds);
}

float Along(Vec2 v, bool vertical) { return vertical ? v.y : v.x; }

struct Span {
  float low, high;
  Span(const Box& box, bool vertical)
      : low(vertical ? box.bottom : box.left), high(vertical ? box.Top() : box.Right()) {}
};

}  // namespace

ScrollView::Margins ScrollView::Measure(bool vertical) const {
  if (!content || !content->GetRect() || !content->Parent() || !content->Parent()->GetRect()) return {};
  const Span view(content->Parent()->GetRect()->Bounds(), vertical),
      own(content->GetRect()->Bounds(), vertical);
  const float at = Along(content->LocalPosition().XY(), vertical),
              scale = Along(content->LocalScale().XY(), vertical);
  return {view.low - at - own.low * scale, view.high - at - own.high * scale};
}

Vec2 ScrollView::Position() const {
  const Margins x = Measure(false), y = Measure(true);
  return {x.Range() > 0 ? x.toLow / x.Range() : 0, y.Range() > 0 ? y.toLow / y.Range() : 1};
}

void ScrollView::SetPosition(Vec2 to) {
  if (!content) return;
  Layouts::Rebuild(*content);
  speed = {};
  for (bool vertical : {false, true}) {
    const Margins margins = Measure(vertical);
    if (margins.Range() > 0) MoveBy(vertical, margins.toLow - Along(to, vertical) * margins.Range());
  }
}

void ScrollView::ScrollTo(const Node& target) {
  if (!content || !content->Parent() || !content->Parent()->GetRect() || !target.GetRect()) return;
  Layouts::Rebuild(*content);
  speed = {};
  const Box area = target.GetRect()->Bounds();
  const Vec2 low = InView(target.World().Point({area.left, area.bottom, 0}));
  const Vec2 high = InView(target.World().Point({area.Right(), area.Top(), 0}));
  for (bool vertical : {false, true}) {
    const Span view(content->Parent()->GetRect()->Bounds(), vertical);
    const float below = view.low - Along(low, vertical), above = view.high - Along(high, vertical);
    MoveWithin(vertical, above < 0 ? above : std::max(0.0f, std::min(below, above)));
  }
}

void ScrollView::MoveBy(bool vertical, float distance) {
  if (!Moves(vertical) || distance == 0) return;
  Vec3 at = content->LocalPosition();
  (vertical ? at.y : at.x) += distance;
  content->SetLocalPosition(at);
}

void ScrollView::MoveWithin(bool vertical, float distance) {
  MoveBy(vertical, distance);
  MoveBy(vertical, Correction(vertical));
}

float ScrollView::Correction(bool vertical) const {
  const Margins margins = Measure(vertical);
  if (margins.Range() > 0) return std::clamp(0.0f, margins.toHigh, margins.toLow);
  // One that fits stands at the end where its pivot is; in doubt, where reading begins.
  const float pivot = content && content->GetRect() ? Along(content->GetRect()->Pivot(), vertical) : 0;
  return pivot > 0.5f || (vertical && pivot == 0.5f) ? margins.toHigh : margins.toLow;
}

Vec2 ScrollView::InView(Vec3 world) const { return content->Parent()->World().Inverse().Point(world).XY(); }

bool ScrollView::Takes(PointerKind kind) const {
  if (kind != PointerKind::Drag && kind != PointerKind::Scroll) {
    return kind == PointerKind::BeginDrag || kind == PointerKind::EndDrag;
  }
  return finger >= 0 || TakesDrag({1, 0}) || TakesDrag({0, 1});
}

bool ScrollView::TakesDrag(Vec2 direction) const {
  if (!content || finger >= 0) return false;
  const bool vertical = std::abs(direction.y) > std::abs(direction.x);
  return Moves(vertical) && Measure(vertical).Range() > 0;
}

void ScrollView::OnPointer(const PointerEvent& event) {
  const bool ours = event.finger == finger;
  if (ours && event.kind == PointerKind::EndDrag) finger = -1;
  if (!content || !content->Parent()) return;
  if (event.kind == PointerKind::Scroll) {
    speed = {};
    MoveWithin(false, event.moved.x * wheelLine);
    MoveWithin(true, -event.moved.y * wheelLine);
    return;
  }
  const Vec2 at = InView(event.world);
  if (event.kind == PointerKind::BeginDrag) {
    finger = event.finger;
    held = at;
    placed = content->LocalPosition().XY();
  } else if (!ours) {
    return;
  }
  for (bool vertical : {false, true}) Pull(vertical, Along(at - held, vertical));
  held = at;
}

void ScrollView::Pull(bool vertical, float distance) {
  const Margins ends = Measure(vertical);
  if (ends.Range() <= 0) return;
  if (!elastic) return MoveWithin(vertical, distance);
  const float free =
      distance > 0 ? std::clamp(ends.toLow, 0.0f, distance) : std::clamp(ends.toHigh, distance, 0.0f);
  // The farther beyond its end, the harder it goes.
  const float view = Along(content->Parent()->GetRect()->Size(), vertical);
  const float give = 0.5f * std::max(0.0f, 1 - std::abs(Correction(vertical)) * 2 / view);
  MoveBy(vertical, free + (distance - free) * give);
}

bool ScrollView::IsTouched() const {
  const auto& input = Input::Current();
  for (int one : input.Fingers()) {
    const auto& pointer = input.PointerOf(one);
    if (pointer.down && pointer.over && pointer.over->IsChildOf(GetNode())) return true;
  }
  return false;
}

void ScrollView::Update() {
  const float seconds = Clock::Shared().RealStep();
  if (!content || seconds <= 0) return;
  const Vec2 at = content->LocalPosition().XY();
  const bool touched = IsTouched();
  for (bool vertical : {false, true}) {
    float& now = speed[vertical];
    if (touched && std::abs(now) > rollingSpeed && now * Correction(vertical) <= 0)  // else it is coming back
      Input::Current().CancelTaps(GetNode());
    if (finger >= 0) {
      now += 0.4f * (Along(at - placed, vertical) / seconds - now);
    } else {
      if (touched || !inertia) now = 0;
      Glide(vertical, seconds);
    }
  }
  placed = at;
  const Vec2 position = Position();
  if ((position - told).Length() < 1e-4f) return;
  told = position;
  onChanged(position);
}

void ScrollView::Glide(bool vertical, float seconds) {
  float& now = speed[vertical];
  const float back = Correction(vertical);
  if (!elastic || back == 0) {
    now = Slowed(now, seconds);
    return elastic ? MoveBy(vertical, now * seconds) : MoveWithin(vertical, now * seconds);
  }
  // A spring that doesn't swing.
  constexpr float pull = 150, drag = 24.5f;
  now += (back * pull - now * drag) * seconds;
  if (std::abs(back) > 0.5f || std::abs(now) > restingSpeed) return MoveBy(vertical, now * seconds);
  now = 0;
  MoveBy(vertical, back);
}

void ScrollView::Hidden() {
  finger = -1;
  speed = {};
  if (!content) return;
  for (bool vertical : {false, true}) MoveWithin(vertical, 0);
}

}  // namespace Engine
