#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "sign".
struct ISign {
  static constexpr const char* TABLE = "sign";

  std::int32_t id = 0;
  std::vector<std::int32_t> reward;
};

}  // namespace Model
