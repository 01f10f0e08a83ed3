#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace UIFW {

/// Lets the tutorial hear taps on an object, beside the object's own handlers.
class GuideEventTrigger final : public Engine::PointerListener {
 public:
  Engine::Event<Engine::Node*> onClick;

  bool Takes(Engine::PointerKind kind) const override;
  void OnPointer(const Engine::PointerEvent& event) override;
};

}  // namespace UIFW
