#pragma once
#include "engine/core/Delegate.hpp"
#include "engine/input/PointerEvent.hpp"

namespace Control {

/// Tells the tutorial that its target was tapped. Whatever the target itself does with the tap happens all
/// the same.
class GuideEventTrigger final : public Engine::PointerListener {
 public:
  Engine::Event<> onClick;

  bool Takes(Engine::PointerKind kind) const override;
  void OnPointer(const Engine::PointerEvent& event) override;

 protected:
  void Hidden() override;
};

}  // namespace Control
