/*
 * Plain data for one game function and where it leads.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "function".
struct IFunction {
  static constexpr const char* TABLE = "function";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::string desc;
  std::int32_t lvl_limit = 0;
  std::string jump_to;
  // 0 is the default, so it can't show by itself whether a value was set.
  std::int32_t jump_index = 0;
  std::vector<std::int32_t> production;
  std::vector<std::vector<std::string>> induce;
};

}  // namespace Model
