#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "equip".
struct IEquip {
  std::int32_t id = 0;
  std::vector<std::int32_t> attribution;
  std::int32_t refining_num = 0;
  std::vector<std::int32_t> refining_team;
};

}  // namespace Model
