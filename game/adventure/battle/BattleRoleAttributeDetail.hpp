#pragma once
#include <cstdint>

namespace Model {

/// All battle values of one side.
struct BattleRoleAttributeDetail {
  std::int32_t combat = 0;
  std::int32_t warrior = 0;
  std::int32_t king = 0;
  std::int32_t wisdom = 0;
  std::int32_t speed = 0;
  std::int32_t hedge = 0;
  std::int32_t defense = 0;
  std::int32_t critRate = 0;
  std::int32_t critDamage = 0;
  std::int32_t reflexRate = 0;
  std::int32_t reflexDamage = 0;
  std::int32_t recoverDamage = 0;
  std::int32_t vamRate = 0;
  std::int32_t vamDamage = 0;
  std::int32_t hedgeIgnore = 0;
  std::int32_t defenseIgnore = 0;
  std::int32_t reflexIgnore = 0;
  std::int32_t abuseDamage = 0;
};

}  // namespace Model
