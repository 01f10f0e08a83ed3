#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// What can befall an object under a pointer. Kinds on one line belong together: whoever takes one of them is
/// the one who gets the others too, as far as it takes them.
enum class PointerKind {
  Enter,
  Exit,  // a pressed pointer is over it; Exit also when it is lifted, or drags something else now
  Press,
  Release,  // Release comes wherever the pointer is by then
  Tap,      // pressed and released on it, without a drag
  BeginDrag,
  Drag,
  EndDrag,  // a pointer that was pressed on it, or on something below it, moves on
  Drop,     // what was dragged is let go over it
  Scroll,   // a mouse wheel turns
  Select,
  Selected,
  Deselect  // it was pressed last, and so hears the keyboard; Selected comes each frame
};

struct PointerEvent {
  PointerKind kind;
  int finger = 0;
  Vec2 at;            // on the Screen
  Vec2 moved;         // since the finger's last event; for Scroll, the lines turned
  Vec3 world;         // the place as the camera sees it that showed what was pressed
  Ref<Node> over;     // the top-most object there, whoever hears of it
  Ref<Node> dragged;  // the one that hears of the drag
};

/// A component that hears of the pointers over its node and all below it. Of each kind, only the nearest
/// object hears that takes it, but with all its components. So a row can be tapped and its list still be
/// dragged.
class PointerListener : public Component {
 public:
  virtual bool Takes(PointerKind kind) const = 0;
  /// Whether a drag that sets out this way is for it; if not, it is offered to the objects above.
  virtual bool TakesDrag(Vec2 /*way*/) const { return true; }
  virtual void OnPointer(const PointerEvent& event) = 0;
};

}  // namespace Engine
