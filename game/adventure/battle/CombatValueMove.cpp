#include "game/adventure/battle/CombatValueMove.hpp"

#include <cstdlib>

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"

namespace Control {

using Global::SysHelper;

void CombatValueMove::CombatValueShow(bool isBloodReturn, std::int32_t BloodNum, bool isCrit, float x,
                                      float y) {
  HOTFIX(this, isBloodReturn, BloodNum, isCrit, x, y);
  const auto& texts = *SysHelper::GetLanguage();
  const auto write = [&](const char* sign, Engine::Color color, const std::string& tip) {
    const auto number = GetNode().Get<Engine::Label>();
    number->text = sign + std::to_string(std::abs(static_cast<std::int64_t>(BloodNum)));
    effect_tips->text = tip;
    number->color = effect_tips->color = color;
  };
  if (isBloodReturn) {
    write("+", {103 / 255.0f, 232 / 255.0f, 145 / 255.0f}, texts.language4500);
  } else if (isCrit) {
    write("-", {1, 100 / 255.0f, 77 / 255.0f}, texts.language4501);
  } else {
    write("-", SysHelper::GetAppointColor(0), texts.language4502);
  }
  CombatEffectRectY = y;
  GetNode().GetRect()->SetAnchoredPosition({x, y});
}

void CombatValueMove::Update() {
  HOTFIX(this);
  CombatEffectRectY += MoveSpeed;
  GetNode().GetRect()->SetAnchoredPosition({GetNode().GetRect()->AnchoredPosition().x, CombatEffectRectY});
  if (CombatEffectRectY >= highest) GetNode().Destroy();
}

}  // namespace Control
