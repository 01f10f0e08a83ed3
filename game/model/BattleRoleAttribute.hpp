#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/model/EnemyType.hpp"

namespace Model {

enum class BattlePostion : std::int32_t { Left = 1, Right };

/// A side of a battle.
struct BattleRoleAttribute {
  std::int32_t enemyId = 0;
  EnemyType enemyType{};
  std::string name;
  std::int32_t combat = 0;
  std::int32_t initHP = 0;
  std::int32_t warrior = 0;
  std::int32_t king = 0;
  std::int32_t wisdom = 0;
  std::int32_t speed = 0;
  BattlePostion postion{};
  std::vector<std::string> cardPrefabs;
};

}  // namespace Model
