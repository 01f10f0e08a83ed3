#pragma once
#include <cstdint>

namespace Model {

enum class BattleActionType : std::int32_t { Normal = 1, Skill, Crit };

/// One step of a battle, as the server computed it.
struct BattleAction {
  std::int32_t subject = 0;  // the role that acts
  BattleActionType type{};
  std::int32_t hurt = 0;
  std::int32_t rehurt = 0;
  std::int32_t cure = 0;
  std::int32_t skillId = 0;
  std::int32_t HP = 0;
  std::int32_t enemyHP = 0;
  bool beDodge = false;
  std::int32_t blood = 0;
};

}  // namespace Model
