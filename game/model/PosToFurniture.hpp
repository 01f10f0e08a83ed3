#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// What the player owns for one place of a restaurant's map, and what stands there.
struct PosToFurniture {
  std::int32_t usingFurni = 0;  // 0: nothing
  bool isSpecial = false;       // worktop, cashier, wall, floor, fence or door: never empty
  std::vector<std::int32_t> posToFurniLis;
};

}  // namespace Model
