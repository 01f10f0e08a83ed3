#pragma once
#include <cstdint>

namespace Model {

/// Who stands on the other side of a battle.
enum class EnemyType : std::int32_t { Player = 1, Monster };

}  // namespace Model
