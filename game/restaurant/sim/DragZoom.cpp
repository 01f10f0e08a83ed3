#include "game/restaurant/sim/DragZoom.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/input/Input.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"

namespace Control {

using Engine::Input;
using Engine::Node;
using Engine::Vec2;
using Engine::Vec3;
using Global::SysDefine;

namespace {

/// Beyond a limit the map rests as long as its rounded place doesn't pass it.
float Limited(float place, float limit) {
  const float rounded = std::nearbyint(place);
  if (place > limit && rounded > limit) return limit;
  if (place < -limit && rounded < -limit) return -limit;
  return place;
}

void MoveTo(Node& map, Vec2 place) { map.SetWorldPosition({place.x, place.y, map.WorldPosition().z}); }

}  // namespace

DragZoom::DragZoom() : _defaultCamSize(SysDefine::defaultCamSize), _minCamSize(SysDefine::minCamSize) {
  HOTFIX(this);
}

void DragZoom::Update() {
  HOTFIX(this);
  ReadPointer();
  if (!visitedMap && WorldWindow::IsAnyOpen()) return;  // the map is hidden
  PinchZoom();
  WheelZoom();
  Drag();
  Limit();
}

void DragZoom::ReadPointer() {
  HOTFIX(this);
  const auto& input = Input::Current();
  const auto fingers = input.Fingers();
  _pointer = {.at = input.Primary().at, .pressed = !fingers.empty()};
  if (!fingers.empty()) {
    _pointer.at = {};
    _pointer.overInterface = input.PointerOf(fingers.front()).overInterface;
  }
  for (const int number : fingers) {
    const auto& finger = input.PointerOf(number);
    _pointer.at = _pointer.at + finger.at * (1 / static_cast<float>(fingers.size()));
    _pointer.pressed &= finger.pressed;
    _pointer.held |= finger.down;
    _pointer.moved |= finger.moved;
    _pointer.astray |= finger.astray;
  }
  _pointer.released = !fingers.empty() && !_pointer.held;
  // A finger more or less takes the pointer elsewhere, but not the map.
  if (std::exchange(_fingers, static_cast<int>(fingers.size())) != _fingers && targetObjTran) Anchor();
}

Vec2 DragZoom::WorldPoint() const {
  HOTFIX_RETURN(Vec2, this);
  return GetNode().Get<Engine::Camera>()->ToWorld(_pointer.at).XY();
}

void DragZoom::Anchor() {
  HOTFIX(this);
  _offset = targetObjTran->WorldPosition().XY() - WorldPoint();
}

void DragZoom::ChangeSize(float change) {
  HOTFIX(this, change);
  float& size = GetNode().Get<Engine::Camera>()->halfHeight;
  size = std::clamp(size + change, _minCamSize, _defaultCamSize);
  SysDefine::currCamSize = size;
}

void DragZoom::PinchZoom() {
  HOTFIX(this);
  const auto& input = Input::Current();
  const auto fingers = input.Fingers();
  if (GuideManager::Instance().CheckExecutingGuide() || fingers.size() != 2) return;
  const auto &first = input.PointerOf(fingers[0]), &second = input.PointerOf(fingers[1]);
  if (!first.overInterface && !first.released) GetRayObjTran(true);
  if (!targetObjTran) return;
  Anchor();
  const float distance = (first.at - second.at).Length();
  if (lastTouchDis == -1) lastTouchDis = distance;
  const float step = _zoomSpeed * Engine::Clock::Shared().GameStep();
  if (distance != lastTouchDis) ChangeSize(distance > lastTouchDis ? -step : step);
  lastTouchDis = distance;
  // Else a map seen from farther away would stand beyond its edges, and jump at the next touch.
  IniMapMoveDis(*targetObjTran, SysDefine::currShopPid);
}

/// What lies under the mouse stays there.
void DragZoom::WheelZoom() {
  HOTFIX(this);
  const float lines = Input::Current().WheelOverWorld();
  const auto map = ShownMap();
  if (lines == 0 || targetObjTran || !map || !map->IsActive() ||
      GuideManager::Instance().CheckExecutingGuide())
    return;
  const Vec2 offset = map->WorldPosition().XY() - WorldPoint();
  ChangeSize(-lines);
  IniMapMoveDis(*map, SysDefine::currShopPid);
  const Vec2 place = offset + WorldPoint();
  MoveTo(*map, {std::clamp(place.x, -_mapMoveX, _mapMoveX), std::clamp(place.y, -_mapMoveY, _mapMoveY)});
}

void DragZoom::Drag() {
  HOTFIX(this);
  if (GuideManager::Instance().CheckExecutingGuide() || Input::Current().IsDown(Engine::Key::Control)) return;
  if (_pointer.moved || _fingers > 1) _touchedFurniture = nullptr;
  if (_pointer.pressed) {
    _touchedFurniture = nullptr;
    // A touch that ended during a lesson, or with Control held, hasn't let go of its map.
    if (!followCoroutine.IsRunning()) targetObjTran = nullptr;
    if (!_pointer.overInterface) GetRayObjTran(_fingers > 1 || _pointer.astray);
    if (targetObjTran) Anchor();
  }
  if (_pointer.held && targetObjTran) {
    CheckDirection();
    if (_mouseX_Dir != MouseDirection::None || _mouseY_Dir != MouseDirection::None) StopReturn();
    _targetPos = _offset + WorldPoint();
    Vec2 place = targetObjTran->WorldPosition().XY();
    if (_mouseX_Dir != MouseDirection::None) place.x = _targetPos.x;
    if (_mouseY_Dir != MouseDirection::None && _mapMoveY != 0.4f) place.y = _targetPos.y;
    MoveTo(*targetObjTran, place);
  }
  if (!_pointer.released) return;
  _mouseX_Dir = _mouseY_Dir = MouseDirection::None;
  targetObjTran = nullptr;
  if (const auto furniture = std::exchange(_touchedFurniture, {})) ClickFurniture(*furniture);
}

/// A drag that turns back takes the map along from where it is.
void DragZoom::CheckDirection() {
  HOTFIX(this);
  const auto check = [this](float now, float& before, MouseDirection& direction, MouseDirection more,
                            MouseDirection less) {
    if (before == -1) before = now;
    if (now == before) return;
    const auto turned = now > before ? more : less;
    if (std::exchange(direction, turned) != turned) Anchor();
    before = now;
  };
  check(_pointer.at.x, _floTemp_X, _mouseX_Dir, MouseDirection::Right, MouseDirection::Left);
  check(_pointer.at.y, _floTemp_Y, _mouseY_Dir, MouseDirection::Up, MouseDirection::Down);
}

void DragZoom::Limit() {
  HOTFIX(this);
  if (!targetObjTran) return;
  const auto& input = Input::Current();
  if (_pointer.pressed || (input.IsDown(Engine::Key::Control) && input.IsDown(Engine::Key::Secondary)))
    IniMapMoveDis(*targetObjTran, SysDefine::currShopPid);
  const Vec3 place = targetObjTran->WorldPosition();
  MoveTo(*targetObjTran, {Limited(place.x, _mapMoveX), Limited(place.y, _mapMoveY)});
}

void DragZoom::IniMapMoveDis(Node& map, std::int32_t shopPid) {
  HOTFIX(this, map, shopPid);
  _zoomMultiple = _defaultCamSize / GetNode().Get<Engine::Camera>()->halfHeight;
  const auto sprite = map.Get<Engine::SpriteRenderer>();
  const Engine::Box bounds = sprite ? sprite->Bounds() : Engine::Box();
  const Vec3 scale = map.LocalScale();
  // A map smaller than the view stays in the middle.
  _mapMoveX = std::max(0.0f, (bounds.width * scale.x - _camWide / _zoomMultiple) * 0.5f);
  _mapMoveY = std::max(0.0f, (bounds.height * scale.y - _camHigh / _zoomMultiple) * 0.5f);
  const auto* shop = SysDefine::dicShops.Find(shopPid);
  if (!shop) return;
  (*shop)->mapMoveX = _mapMoveX;
  (*shop)->mapMoveY = _mapMoveY;
}

Engine::Ref<Node> DragZoom::ShownMap() const {
  HOTFIX_RETURN(Engine::Ref<Node>, this);
  if (visitedMap) return visitedMap;
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  return shop ? (*shop)->targetObjTran : nullptr;
}

void DragZoom::GetRayObjTran(bool mapOnly) {
  HOTFIX(this, mapOnly);
  if (GuideManager::Instance().CheckExecutingGuide()) return;
  const auto pick = [this](std::string_view tag) {
    return Engine::BoxCollider::Pick(*GetNode().Get<Engine::Camera>(), _pointer.at, tag);
  };
  // In somebody else's restaurant nothing acts, and the map goes along below everything.
  mapOnly |= !Global::BlackBoard::Instance().CanRayHit;
  auto hit = pick(mapOnly ? SysDefine::TAG_SCENES_MAP : "");
  constexpr const char* people[] = {
      SysDefine::TAG_THIEF,    SysDefine::TAG_RICHMAN,      SysDefine::TAG_GARBAGE,
      SysDefine::TAG_CUSTOMER, SysDefine::TAG_BUSINESS,     SysDefine::TAG_BUSINESS_EVENT,
      SysDefine::TAG_COOK,     SysDefine::TAG_CASHIER,      SysDefine::TAG_WAITER,
      SysDefine::TAG_PROMOTER, SysDefine::TAG_CUSTOMER_SALE};
  if (hit && std::ranges::find(people, hit->tag) != std::end(people)) return ClickNPC(*hit);
  // A drag may begin on furniture.
  if (hit && hit->tag == SysDefine::TAG_FURNITURE) {
    _touchedFurniture = hit;
    hit = pick(SysDefine::TAG_SCENES_MAP);
  }
  // The land around the map has no collider, and belongs to it all the same.
  if (!hit) hit = ShownMap();
  if (!hit || !hit->IsActive()) return;
  if (hit->tag == SysDefine::TAG_SCENES_MAP) {
    targetObjTran = hit;
  } else {
    Global::Debugger::Log("找不到目标对象，请检查 Tag 标签是否正确，或对象是否含有碰撞体：" + hit->tag);
  }
}

void DragZoom::Visit(Engine::Ref<Node> map) {
  HOTFIX(this, map);
  StopReturn();
  visitedMap = std::move(map);
  targetObjTran = nullptr;
  if (const auto shown = ShownMap()) IniMapMoveDis(*shown, SysDefine::currShopPid);
}

Vec2 DragZoom::MapPlace() const {
  HOTFIX_RETURN(Vec2, this);
  if (returning) return returnsTo;
  const auto map = ShownMap();
  return map ? map->WorldPosition().XY() : Vec2();
}

void DragZoom::ReturnTo(Vec2 place, float afterSeconds) {
  HOTFIX(this, place, afterSeconds);
  StopReturn();
  const auto map = ShownMap();
  if (!map) return;
  returnsTo = place;
  returning =
      Engine::Tween(*map).Wait(afterSeconds).MoveWorld(place, 0.6f).Ease(Engine::Ease::InOutQuad).RealTime();
}

void DragZoom::StopReturn() {
  HOTFIX(this);
  returning.Kill();
}

void DragZoom::StartFollowCustomer(Engine::Ref<Node> target, float seconds) {
  HOTFIX(this, target, seconds);
  StopReturn();
  StopFollowCustomer();
  targetObjTran = ShownMap();
  followTarget = std::move(target);
  followCoroutine = StartRoutine(FollowCustomer(seconds));
}

void DragZoom::StopFollowCustomer() {
  HOTFIX(this);
  if (!followCoroutine.IsRunning()) return;
  followCoroutine.Stop();
  followCoroutine = {};
  targetObjTran = nullptr;
}

Engine::Routine DragZoom::FollowCustomer(float seconds) {
  HOTFIX_TASK(this, seconds);
  const double begun = Engine::Clock::Shared().Real();
  const auto shown = ShownMap();
  const Vec2 from = shown ? shown->WorldPosition().XY() : Vec2();
  while (followTarget) {
    if (const auto map = ShownMap()) {
      MoveTo(*map, {});
      const Vec2 place = followTarget->WorldPosition().XY() * -1;
      const double gone = Engine::Clock::Shared().Real() - begun;
      const double part = gone < seconds ? Engine::Eased(Engine::Ease::InOutQuad, gone / seconds) : 1;
      MoveTo(*map, from + (place - from) * static_cast<float>(part));
    }
    co_await Engine::EndOfFrame();
  }
  targetObjTran = nullptr;
  ReturnTo({}, 0);  // whoever went home leaves an empty street
}

}  // namespace Control
