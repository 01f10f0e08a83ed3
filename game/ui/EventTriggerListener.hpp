#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace UIFW {

/// Makes any object a button. Its handlers get the object that carries it, whichever part of it was touched.
class EventTriggerListener final : public Engine::PointerListener {
 public:
  using VoidDelegate = Engine::Delegate<void(Engine::Node*)>;
  using Handlers = Engine::Event<Engine::Node*>;

  /// The object's listener, which it gets when it has none.
  static EventTriggerListener& Get(Engine::Node& object);

  Handlers onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect, onDrag;

  /// Only what has a handler: the rest goes on to the objects above.
  bool Takes(Engine::PointerKind kind) const override;
  void OnPointer(const Engine::PointerEvent& event) override;

 private:
  const Handlers* HandlersOf(Engine::PointerKind kind) const;
};

}  // namespace UIFW
