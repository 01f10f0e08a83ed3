#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// The kinds of pointer events. Kinds of one group are sent to the same object: the nearest that takes any of
/// them receives all of them that it takes.
enum class PointerKind {
  Enter,
  Exit,  // a pressed pointer enters or leaves it; Exit also when it is lifted, or drags something else
  Press,
  Release,  // Release is sent wherever the pointer is by then
  Tap,      // pressed and released on it, without a drag
  BeginDrag,
  Drag,
  EndDrag,  // a pointer that was pressed on it, or on a node below it, moves
  Drop,     // something was dragged here and released
  Scroll,   // a mouse wheel turns
  Select,
  Selected,
  Deselect  // it was pressed last, and so gets keyboard input; Selected is sent in each frame
};

struct PointerEvent {
  PointerKind kind;
  int finger = 0;
  Vec2 at;            // on the Screen
  Vec2 moved;         // since the finger's last event; for Scroll, the lines turned
  Vec3 world;         // the position in the world, by the camera that shows the pressed object
  Ref<Node> over;     // the top-most object there, whoever receives the event
  Ref<Node> dragged;  // the object that receives the drag
};

/// A component that receives events of pointers over its node and the nodes below it. Each event goes to the
/// nearest node with a listener that takes this kind, and there to all listeners. So a row can be tapped
/// while its list can be dragged.
class PointerListener : public Component {
 public:
  virtual bool Takes(PointerKind kind) const = 0;
  /// Whether it takes a drag in this direction; if not, the drag is offered to the nodes above.
  virtual bool TakesDrag(Vec2 /*direction*/) const { return true; }
  virtual void OnPointer(const PointerEvent& event) = 0;
};

}  // namespace Engine
