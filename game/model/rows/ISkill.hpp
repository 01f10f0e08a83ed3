/*
 * Plain data for one row, with whole numbers that start at 0, so trigger_rate can't hold a
 * fraction.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "skill".
struct ISkill {
  static constexpr const char* TABLE = "skill";

  std::int32_t id = 0;
  std::string name;
  std::string skill_icon;
  std::string desc;
  std::int32_t skill_type = 0;
  std::int32_t group = 0;
  std::int32_t level = 0;
  std::int32_t trigger_rate = 0;
  // Each inner list has its own length, so check it before indexing.
  std::vector<std::vector<std::int32_t>> affect;
  std::int32_t affect_order = 0;
  std::vector<std::int32_t> update_cost;
  std::int32_t next_to = 0;
};

}  // namespace Model
