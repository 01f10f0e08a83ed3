#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "customer_trammels".
struct ICustomer_trammels {
  static constexpr const char* TABLE = "customer_trammels";

  std::int32_t trammels_lvl = 0;
  std::vector<std::int32_t> cost;
  std::int32_t lvlup_limit = 0;
  std::int32_t power_rate = 0;
};

}  // namespace Model
