#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "daily_task".
struct IDailyTask {
  static constexpr const char* TABLE = "daily_task";

  std::int32_t id = 0;
  std::string desc;
  std::int32_t judge = 0;
  std::int32_t condition = 0;
  std::int32_t function_id = 0;
  std::vector<std::int64_t> award;
  std::int32_t active = 0;
  std::vector<std::int32_t> level;
};

}  // namespace Model
