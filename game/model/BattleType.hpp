#pragma once
#include <cstdint>

namespace Model {

/// The kind of battle being played.
enum class BattleType : std::int32_t { Normal = 1, Dungeon };

}  // namespace Model
