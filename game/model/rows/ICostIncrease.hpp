#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "cost_increase".
struct ICostIncrease {
  static constexpr const char* TABLE = "cost_increase";

  std::int32_t id = 0;
  std::vector<std::int32_t> cost;
};

}  // namespace Model
