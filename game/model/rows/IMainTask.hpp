/*
 * Plain data for one row, whose numbers start at 0 and whose lists start empty.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "main_task".
struct IMainTask {
  static constexpr const char* TABLE = "main_task";

  std::int32_t id = 0;
  std::string desc;
  std::int32_t condition = 0;
  std::int32_t next_to = 0;
  std::int32_t function_id = 0;
  std::string tip;
  // The elements have 64 bits, so copying them into 32-bit integers can change large values.
  std::vector<std::vector<std::int64_t>> award;
  std::int32_t judge = 0;
  std::int32_t isGuide = 0;
  std::vector<std::int32_t> notices_id;
};

}  // namespace Model
