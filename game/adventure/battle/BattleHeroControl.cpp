#include "game/adventure/battle/BattleHeroControl.hpp"

#include <array>
#include <utility>

#include "engine/animation/Animator.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"

namespace Control {

void BattleHeroControl::Wake() {
  HOTFIX(this);
  _animator = GetNode().Get<Engine::Animator>();
}

void BattleHeroControl::PlayAni(BattleHeroState state) {
  HOTFIX(this, state);
  static constexpr std::array triggers{"tri_attack_1",   "tri_attack_2",   "tri_idle_1",  "tri_idle_2",
                                       "tri_run_2",      "tri_run_3",      "injuryNor_1", "injuryNor_2",
                                       "injuryRotate_3", "injuryRotate_4", "death_1",     "death_2"};
  const auto index = static_cast<std::size_t>(state);
  if (index >= triggers.size()) return Global::Debugger::Log("错误：");
  if (_animator) _animator->SetTrigger(triggers[index]);
}

void BattleHeroControl::ShowMood(float left) {
  HOTFIX(this, left);
  const char* now = left > 0.6f ? "tri_firm" : left > 0.25f ? "tri_tempted" : "tri_melted";
  if (std::exchange(mood, now) != now && _animator) _animator->SetTrigger(now);
}

void BattleHeroControl::EndMood() {
  HOTFIX(this);
  mood = "";
  if (_animator) _animator->SetTrigger("tri_calm");
}

}  // namespace Control
