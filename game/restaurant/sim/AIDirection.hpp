#pragma once
#include <cstdint>

namespace Model {

/// The way somebody in the restaurant looks, along the grid: Up and Down across its columns, Left and Right
/// across its rows.
enum class AIDirection : std::int32_t { Up = 1, Down, Left, Right };

}  // namespace Model
