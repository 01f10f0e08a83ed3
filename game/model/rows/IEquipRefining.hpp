#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "equip_refining".
struct IEquipRefining {
  static constexpr const char* TABLE = "equip_refining";

  std::int32_t id = 0;
  std::int32_t rate = 0;
  std::vector<std::vector<std::int32_t>> attri_rate;
};

}  // namespace Model
