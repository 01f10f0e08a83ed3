#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "guide_group".
struct IGuideGroup {
  static constexpr const char* TABLE = "guide_group";

  std::int32_t id = 0;
  std::int32_t type = 0;
  std::vector<std::int32_t> guides;
  std::vector<std::vector<std::int32_t>> condition;
  std::int32_t skip = 0;
};

}  // namespace Model
