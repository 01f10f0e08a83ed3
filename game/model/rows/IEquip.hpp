#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "equip".
struct IEquip {
  static constexpr const char* TABLE = "equip";

  std::int32_t id = 0;
  std::vector<std::int32_t> attribution;
  std::int32_t refining_num = 0;
  std::vector<std::int32_t> refining_team;
};

}  // namespace Model
