#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "random_shop".
struct IRandomShop {
  static constexpr const char* TABLE = "random_shop";

  std::int32_t id = 0;
  std::vector<std::vector<std::int64_t>> award;
  std::int32_t rate = 0;
  std::vector<std::int32_t> cost;
};

}  // namespace Model
