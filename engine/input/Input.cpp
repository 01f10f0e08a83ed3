#include "engine/input/Input.hpp"

#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

using Kind = PointerKind;
constexpr float dragThreshold = 24;  // a thumb rolls so far without meaning it; phones allow as much

constexpr unsigned Bit(Kind kind) { return 1u << static_cast<unsigned>(kind); }
constexpr unsigned Bits(std::initializer_list<Kind> kinds) {
  unsigned all = 0;
  for (Kind kind : kinds) all |= Bit(kind);
  return all;
}

/// The kinds that go to the same object.
unsigned Family(Kind kind) {
  for (unsigned family : {Bits({Kind::Enter, Kind::Exit}), Bits({Kind::Press, Kind::Release}),
                          Bits({Kind::BeginDrag, Kind::Drag, Kind::EndDrag}),
                          Bits({Kind::Select, Kind::Selected, Kind::Deselect})})
    if (family & Bit(kind)) return family;
  return Bit(kind);
}

template <class F>
bool AnyListener(const Node& node, F&& wanted) {
  for (auto& component : node.Components())
    if (auto* listener = dynamic_cast<PointerListener*>(component.get()))
      if (listener->IsShown() && wanted(*listener)) return true;
  return false;
}

bool TakesAny(const PointerListener& listener, unsigned kinds) {
  for (int kind = 0; kinds >> kind; ++kind)
    if (kinds >> kind & 1 && listener.Takes(static_cast<Kind>(kind))) return true;
  return false;
}

/// The nearest object that takes a kind, from a node upwards.
template <class F>
Ref<Node> Taker(const Ref<Node>& from, Kind kind, F&& also) {
  const unsigned family = Family(kind);
  for (Node* node = from.Get(); node; node = node->Parent())
    if (AnyListener(*node, [&](PointerListener& one) { return TakesAny(one, family) && also(one); }))
      return node;
  return {};
}
Ref<Node> Taker(const Ref<Node>& from, Kind kind) {
  return Taker(from, kind, [](PointerListener&) { return true; });
}

/// Tells all components of an object; what hides or destroys them meanwhile leaves the others out.
void Send(const Ref<Node>& node, Kind kind, PointerEvent event) {
  if (!node) return;
  event.kind = kind;
  std::vector<Ref<PointerListener>> listeners = node->GetAll<PointerListener>();
  for (auto& listener : listeners) {
    if (!listener || !listener->IsShown() || !listener->Takes(kind)) continue;
    Scene::Guard("touch", [&] { listener->OnPointer(event); });
  }
}

}  // namespace

Input::Input(Scene& scene) {
  scene.OnPhase(Scene::Phase::Input, [this] { Frame(); });
}

Input& Input::Current() { return Scene::Current().Service<Input>(); }

const Input::Pointer& Input::PointerOf(int finger) const {
  static const Pointer untouched;
  auto found = touches.find(finger);
  return found == touches.end() ? untouched : found->second;
}

std::vector<int> Input::Fingers() const {
  std::vector<int> all;
  for (auto& [finger, touch] : touches)
    if (touch.down || touch.released) all.push_back(finger);
  return all;
}

void Input::Press(int finger, Vec2 at) { news.push_back({.what = News::Press, .finger = finger, .at = at}); }
void Input::Release(int finger) { news.push_back({.what = News::Release, .finger = finger}); }
void Input::Wheel(Vec2 at, Vec2 lines) { news.push_back({.what = News::Wheel, .at = at, .lines = lines}); }
void Input::Press(Key key) { news.push_back({.what = News::KeyDown, .key = key}); }
void Input::Release(Key key) { news.push_back({.what = News::KeyUp, .key = key}); }
void Input::Type(std::string text) { news.push_back({.what = News::Text, .text = std::move(text)}); }
void Input::Compose(std::string text) { news.push_back({.what = News::Compose, .text = std::move(text)}); }

void Input::Move(int finger, Vec2 at) {
  // A mouse reports a thousand places a second; the last one of a frame is enough.
  if (!news.empty() && news.back().what == News::Move && news.back().finger == finger) news.pop_back();
  news.push_back({.what = News::Move, .finger = finger, .at = at});
}

void Input::Frame() {
  for (auto& [finger, touch] : touches) touch.pressed = touch.released = false;
  typed.clear();
  wheel = 0;
  shown += Clock::step;
  if (lastTapped && lastTapped->IsActiveSelf() && !lastTapped->IsActive()) ScreenChanged();
  const auto told = std::exchange(news, {});
  for (auto one = told.begin(); one != told.end(); ++one) {
    Handle(*one);
    if (one->what != News::Release) continue;
    news.insert(news.begin(), one + 1, told.end());  // what a tap has opened fills itself first
    break;
  }
  if (selected && !selected->IsActive()) Select(nullptr);
  Send(selected, Kind::Selected, {});
}

void Input::Handle(const News& one) {
  const bool control = IsDown(Key::Control), shift = IsDown(Key::Shift);
  switch (one.what) {
    case News::Press:
      return OnPress(one.finger, one.at);
    case News::Move:
      return OnMove(one.finger, one.at);
    case News::Release:
      actedAt = Clock::Shared().Real();
      return OnRelease(one.finger);
    case News::Wheel: {
      const Hit hit = Hit::At(one.at);
      if (!hit.node) wheel += one.lines.y;
      return Send(Taker(hit.node, Kind::Scroll), Kind::Scroll, {.at = one.at, .moved = one.lines});
    }
    case News::KeyDown:
      actedAt = Clock::Shared().Real();
      keys.insert(one.key);
      typed.push_back({.key = one.key, .control = control, .shift = shift});
      return;
    case News::KeyUp:
      keys.erase(one.key);
      return;
    case News::Text:
      composing.clear();
      typed.push_back({.text = one.text});
      return;
    case News::Compose:
      composing = one.text;
      return;
  }
}

PointerEvent Input::Event(int finger, const Touch& touch, const Hit& hit, Vec2 moved) const {
  const Camera* camera = touch.camera.Get();
  return {.finger = finger,
          .at = touch.at,
          .moved = moved,
          .world = camera ? camera->ToWorld(touch.at) : Vec3(),
          .over = hit.node,
          .dragged = touch.dragged};
}

void Input::OnPress(int finger, Vec2 at) {
  if (touches[finger].down) OnRelease(finger);
  Touch& touch = touches[finger];
  const Hit hit = Hit::At(at);
  touch = {};
  touch.at = touch.start = at;
  touch.down = touch.pressed = true;
  touch.SetOver(hit.node);
  touch.camera = hit.camera;
  touch.begunOn = hit.node;
  touch.astray = IsSecondTap(at);
  if (!touch.astray) {
    touch.held = Taker(hit.node, Kind::Press);
    touch.tapped = lastTapped = Taker(hit.node, Kind::Tap);
    isLastOver = false;
    lastTapAt = at;
  }
  const auto event = Event(finger, touch, hit, {});
  const auto selects = Taker(hit.node, Kind::Select);
  Enter(touch, Taker(hit.node, Kind::Enter), event);
  Send(touch.held, Kind::Press, event);
  Select(selects.Get());
}

bool Input::HasJustActed() {
  constexpr double frames = 2.5 * Clock::step;  // a form that opens late in one frame asks in the next
  const double since = Clock::Shared().Real() - actedAt;
  return since >= 0 && since < frames;
}

void Input::ScreenChanged() {
  actedAt = Clock::Shared().Real();
  changedAt = shown;
  if (!lastTapped || lastTapped->IsActive()) return;
  lastTapped = {};
  isLastOver = true;
}

void Input::CountLastTapOnce() {
  changedAt = shown;
  lastTapped = {};
  isLastOver = true;
  for (auto& [finger, touch] : touches)
    if (touch.down) touch.tapped = {};  // the second one may have begun
}

/// What was there already and is tapped again means it.
bool Input::IsSecondTap(Vec2 at) const {
  constexpr double doubleTap = 0.3;
  constexpr float reach = 60;
  if (shown - changedAt > doubleTap || (at - lastTapAt).Length() > reach) return false;
  return isLastOver || Taker(Hit::At(at).node, Kind::Tap) != lastTapped;
}

void Input::CancelTaps(const Node& on) {
  for (auto& [finger, touch] : touches) {
    if (!touch.down || !touch.over || !touch.over->IsChildOf(on)) continue;
    if (touch.tapped) CountLastTapOnce();  // a second tap would reach what has just come to lie there
    Enter(touch, {}, Event(finger, touch, {touch.over}, {}));
  }
}

void Input::Enter(Touch& touch, const Ref<Node>& node, const PointerEvent& event) {
  if (touch.entered == node) return;
  Send(std::exchange(touch.entered, node), Kind::Exit, event);
  Send(touch.entered, Kind::Enter, event);
}

/// A thumb that only rolls is still where it came down. What is pressed is drawn smaller, but whoever pressed
/// its edge is still on it.
Hit Input::Under(const Touch& touch) const {
  constexpr float smaller = 0.94f;
  const Vec2 at = touch.moved ? touch.at : touch.start;
  const Hit hit = Hit::At(at);
  if (!touch.tapped || !touch.camera || Taker(hit.node, Kind::Tap) == touch.tapped) return hit;
  const Vec2 middle = touch.camera->ToScreen(touch.tapped->WorldPosition());
  const Hit inwards = Hit::At(middle + (at - middle) * smaller);
  return Taker(inwards.node, Kind::Tap) == touch.tapped ? inwards : hit;
}

void Input::OnMove(int finger, Vec2 at) {
  Touch& touch = touches[finger];
  const Vec2 moved = at - std::exchange(touch.at, at);
  if (!touch.down) return;
  const bool far = (at - touch.start).Length() > dragThreshold;
  touch.moved |= far;
  const Hit hit = Under(touch);
  touch.SetOver(hit.node);
  const auto event = Event(finger, touch, hit, moved);
  if (!touch.dragging && far) BeginDrag(touch, event);
  if (touch.dragging) return Send(touch.dragged, Kind::Drag, Event(finger, touch, hit, moved));
  Enter(touch, Taker(hit.node, Kind::Enter), event);
}

void Input::BeginDrag(Touch& touch, PointerEvent event) {
  const Vec2 way = touch.at - touch.start;
  const auto taker =
      Taker(touch.begunOn, Kind::Drag, [&](PointerListener& one) { return one.TakesDrag(way); });
  if (!taker) return;
  touch.dragging = true;
  touch.dragged = event.dragged = taker;
  touch.tapped = {};
  if (touch.entered != taker) Enter(touch, {}, event);
  if (touch.held != taker) Send(std::exchange(touch.held, {}), Kind::Release, event);
  Send(taker, Kind::BeginDrag, event);
}

void Input::OnRelease(int finger) {
  Touch& touch = touches[finger];
  if (!touch.down) return;
  touch.down = false;
  touch.released = true;
  const Hit hit = Under(touch);
  const auto event = Event(finger, touch, hit, {});
  const bool taps = touch.tapped && Taker(hit.node, Kind::Tap) == touch.tapped;
  Send(touch.held, Kind::Release, event);
  if (taps) {
    changedAt = shown;
    Send(touch.tapped, Kind::Tap, event);
  }
  if (touch.dragging) {
    Send(Taker(hit.node, Kind::Drop), Kind::Drop, event);
    Send(touch.dragged, Kind::EndDrag, event);
  }
  Enter(touch, {}, event);
}

void Input::Tap(Node& node) { Send(Taker(node, Kind::Tap), Kind::Tap, {.over = node}); }

void Input::Select(Node* node) {
  if (selected == node) return;
  const Ref<Node> before = std::exchange(selected, node);
  Send(before, Kind::Deselect, {});
  if (selected == node) Send(selected, Kind::Select, {});
}

}  // namespace Engine
