#pragma once
#include <cstdint>

#include "game/ui/UIComponent.hpp"

namespace Engine {
class Label;
}

namespace Control {

/// A number that rises from a side: what a bite took, or what came back.
class CombatValueMove : public UIFW::UIComponent {
 public:
  void CombatValueShow(bool isBloodReturn, std::int32_t BloodNum, bool isCrit, float x, float y);

 protected:
  void Update() override;

 private:
  static constexpr float MoveSpeed = 2;  // canvas units a step
  static constexpr float highest = 150;
  float CombatEffectRectY = 0;
  Bound<Engine::Label> effect_tips;
};

}  // namespace Control
