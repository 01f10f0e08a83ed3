#pragma once
#include <cstdint>

namespace Model {

/// How a battle ended.
enum class BattleResult : std::int32_t { Win = 1, Fail };

}  // namespace Model
