#pragma once
#include <cstdint>

namespace Control {

/// What a figure does in a duel. Those on the left use the ones that end in 1, and run_2.
enum class BattleHeroState : std::int32_t {
  attack_1,
  attack_2,
  idle_1,
  idle_2,
  run_2,
  run_3,
  injuryNor_1,
  injuryNor_2,
  injuryRotate_3,
  injuryRotate_4,
  death_1,
  death_2
};

}  // namespace Control
