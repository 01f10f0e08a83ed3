#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "customer_friendship".
struct ICustomer_friendship {
  static constexpr const char* TABLE = "customer_friendship";

  std::int32_t friendship_lvl = 0;
  std::vector<std::int32_t> cost;
  std::int32_t tip_rate = 0;
  std::int32_t tip_add = 0;
};

}  // namespace Model
