#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "customer_team".
struct ICustomer_team {
  static constexpr const char* TABLE = "customer_team";

  std::int32_t customer_team_id = 0;
  std::int32_t type = 0;
  std::vector<std::int32_t> group_by;
};

}  // namespace Model
