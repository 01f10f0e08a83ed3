/*
 * Plain data for one achievement, with numbers at 0 and texts and lists empty until filled.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "achievement".
struct IAchievementTask {
  static constexpr const char* TABLE = "achievement";

  std::int32_t id = 0;
  std::string name;
  std::string desc;
  std::int32_t condition = 0;
  std::int32_t next_to = 0;
  std::int32_t function_id = 0;
  // 64-bit, so don't narrow its values to std::int32_t.
  std::vector<std::vector<std::int64_t>> award;
  std::int32_t group = 0;
  std::int32_t judge = 0;
};

}  // namespace Model
