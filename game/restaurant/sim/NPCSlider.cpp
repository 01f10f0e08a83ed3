#include "game/restaurant/sim/NPCSlider.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

void NPCSlider::Wake() {
  HOTFIX(this);
  NpcStatus::Wake();
  canvasGroup = GetNode().Get<Engine::FadeGroup>();
}

void NPCSlider::SetSlider(std::int32_t value, std::int32_t valueMax) {
  HOTFIX(this, value, valueMax);
  slider->max = valueMax;
  slider->SetValue(value);
  ShowHandTween(true);
}

void NPCSlider::ChangeSlider(std::int32_t value) {
  HOTFIX(this, value);
  tween.Kill();
  tween = Engine::Tween(*slider).Slide(value, TWEEN_TIME);
}

void NPCSlider::Hide() {
  HOTFIX(this);
  Engine::Tween(*canvasGroup).Fade(0, 1);
}

}  // namespace Control
