#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "shop".
struct IShop {
  static constexpr const char* TABLE = "shop";

  std::int32_t id = 0;
  std::int32_t shop_type = 0;
  std::int32_t buy_limit = 0;
  std::int32_t condition = 0;
  std::vector<std::int32_t> award;
  std::vector<std::int32_t> cost;
};

}  // namespace Model
