#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "raffle_rate".
struct IRaffle_rate {
  static constexpr const char* TABLE = "raffle_rate";

  std::int32_t mechanism_id = 0;
  std::int32_t request_count = 0;
  std::vector<std::vector<std::int32_t>> item_id;
};

}  // namespace Model
