#pragma once
#include <cstdint>

#include "engine/graphics/FadeGroup.hpp"
#include "engine/ui/Slider.hpp"

#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

/// A bar over somebody's head, as for what is left of a thief's patience.
class NPCSlider : public NpcStatus {
 public:
  void SetSlider(std::int32_t value, std::int32_t valueMax);
  /// Lets the bar run to the value.
  void ChangeSlider(std::int32_t value);
  /// Fades it out. It stays there, and invisible.
  void Hide();

 protected:
  void Wake() override;

 private:
  static constexpr float TWEEN_TIME = 1;
  Engine::Tween tween;
  Bound<Engine::Slider> slider;
  Engine::Ref<Engine::FadeGroup> canvasGroup;
};

}  // namespace Control
