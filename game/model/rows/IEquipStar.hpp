#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "equip_star".
struct IEquipStar {
  static constexpr const char* TABLE = "equip_star";

  std::int32_t id = 0;
  std::int32_t equip = 0;
  std::int32_t star = 0;
  std::vector<std::int32_t> attribution;
  std::vector<std::int32_t> cost;
  std::vector<std::int32_t> recycle;
};

}  // namespace Model
