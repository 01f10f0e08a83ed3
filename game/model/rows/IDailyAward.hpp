#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "daily_award".
struct IDailyAward {
  static constexpr const char* TABLE = "daily_award";

  std::int32_t id = 0;
  std::int32_t active = 0;
  std::vector<std::vector<std::int64_t>> award;
};

}  // namespace Model
