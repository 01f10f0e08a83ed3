#pragma once
#include <cstdint>

namespace Model {

/// What stands on a place of a restaurant's grid. People walk round furniture where they can.
enum class MapStatus : std::int32_t { Empty, FurnitureUsed };

}  // namespace Model
