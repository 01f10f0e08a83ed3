#pragma once
#include <cstdint>
#include <string>

#include "game/model/EnemyType.hpp"

namespace Model {

/// An opponent in the arena.
struct ArenaEnemyData {
  std::int32_t enemyId = 0;
  EnemyType enemyType{};
  std::string icon;
  std::string name;
  std::string campName;
  std::int32_t rank = 0;
  std::int32_t combat = 0;
  std::int32_t warrior = 0;
  std::int32_t king = 0;
  std::int32_t wisdom = 0;
};

}  // namespace Model
