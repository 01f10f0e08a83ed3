#pragma once
#include <cstdint>

#include "engine/animation/Tween.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

#include "game/restaurant/sim/MouseDirection.hpp"

namespace Control {

class CustomerController;

/// Drags, zooms and taps the restaurant's map. The camera that carries it stays where it is, the map moves
/// below it.
class DragZoom : public Engine::Component {
 public:
  DragZoom();

  /// The map being moved; none when idle. What floats over it follows every frame meanwhile.
  Engine::Ref<Engine::Node> targetObjTran;

  /// Works out how far a restaurant's map may be moved.
  void IniMapMoveDis(Engine::Node& map, std::int32_t shopPid);
  /// Moves somebody else's map in place of the restaurant's own; with none, its own again.
  void Visit(Engine::Ref<Engine::Node> map);
  /// Keeps an object in the middle of the screen, and takes some time to get there.
  void StartFollowCustomer(Engine::Ref<Engine::Node> target, float seconds = 0);
  void StopFollowCustomer();
  /// After something was shown elsewhere the map glides back, unless the player takes hold of it.
  void ReturnTo(Engine::Vec2 place, float afterSeconds);
  void StopReturn();
  Engine::Vec2 MapPlace() const;
  /// Asks somebody's group in. Whether it comes is a matter of tables, of the queue and of luck.
  void ManualCustomerConsume(CustomerController& customer);

 protected:
  void Update() override;

 private:
  /// The mouse, or what stands for it where fingers touch: the place between them.
  struct Pointer {
    Engine::Vec2 at;
    bool pressed = false, held = false, released = false;
    bool moved = false;          // one of the fingers did
    bool overInterface = false;  // the first finger
    bool astray = false;         // one came down in a double tap on something else
  };
  void ReadPointer();
  void PinchZoom();
  void WheelZoom();
  void Drag();
  void CheckDirection();
  void Limit();

  /// Takes hold of the map, or lets what stands on it act. `mapOnly` looks through all that does.
  void GetRayObjTran(bool mapOnly);
  /// A finger came down on somebody.
  void ClickNPC(Engine::Node& npc);
  /// A finger was lifted from a piece of furniture where it had come down.
  void ClickFurniture(Engine::Node& furniture);
  /// Remembers where on the map the pointer is, for it to stay there.
  void Anchor();
  Engine::Vec2 WorldPoint() const;
  void ChangeSize(float change);
  Engine::Ref<Engine::Node> ShownMap() const;
  Engine::Routine FollowCustomer(float seconds);

  Pointer _pointer;
  int _fingers = 0;
  Engine::Ref<Engine::Node> _touchedFurniture;  // acts when the finger is lifted, unless that drags
  Engine::Vec2 _targetPos;
  Engine::Vec2 _offset;  // from the point under the pointer to the map's middle
  MouseDirection _mouseX_Dir = MouseDirection::None;
  MouseDirection _mouseY_Dir = MouseDirection::None;
  float _floTemp_X = -1;  // where the pointer was when its direction was last looked at
  float _floTemp_Y = -1;
  float _mapMoveX = 0;  // how far the map's middle may go to either side
  float _mapMoveY = 0;
  float _defaultCamSize;
  float _minCamSize;
  float _zoomSpeed = 15;  // a second
  float _camWide = 23;    // what the camera covers at its widest, as far as the map's limits are concerned
  float _camHigh = 19;
  float _zoomMultiple = 1;
  Engine::Tween returning;
  Engine::Vec2 returnsTo;
  Engine::RoutineHandle followCoroutine;
  Engine::Ref<Engine::Node> followTarget;
  float lastTouchDis = -1;
  Engine::Ref<Engine::Node> visitedMap;
};

}  // namespace Control
