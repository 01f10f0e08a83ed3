/*
 * Turns pointer events on a node into calls of the handlers set for that kind. Takes and OnPointer
 * both look the kind up in HandlersOf, so what is claimed and what is called can't differ.
 */
#include "game/ui/EventTriggerListener.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

namespace UIFW {

// Repeated calls for one object reach the same listener, so handlers set earlier are still there.
EventTriggerListener& EventTriggerListener::Get(Engine::Node& object) {
  HOTFIX_RETURN(EventTriggerListener&, object);
  return object.GetOrAdd<EventTriggerListener>();
}

bool EventTriggerListener::Takes(Engine::PointerKind kind) const {
  HOTFIX_RETURN(bool, this, kind);
  const auto* handlers = HandlersOf(kind);
  return handlers && !handlers->Empty();
}

void EventTriggerListener::OnPointer(const Engine::PointerEvent& event) {
  HOTFIX(this, event);
  if (const auto* handlers = HandlersOf(event.kind)) (*handlers)(&GetNode());
}

// Null means that the kind is not supported, and both callers check for it. A new event needs a
// case here, or its handlers are never called.
const EventTriggerListener::Handlers* EventTriggerListener::HandlersOf(Engine::PointerKind kind) const {
  HOTFIX_RETURN(const Handlers*, this, kind);
  using Kind = Engine::PointerKind;
  switch (kind) {
    case Kind::Tap:
      return &onClick;
    case Kind::Press:
      return &onDown;
    case Kind::Enter:
      return &onEnter;
    case Kind::Exit:
      return &onExit;
    case Kind::Release:
      return &onUp;
    case Kind::Select:
      return &onSelect;
    case Kind::Selected:
      return &onUpdateSelect;
    case Kind::Drag:
      return &onDrag;
    default:
      return nullptr;
  }
}

}  // namespace UIFW
