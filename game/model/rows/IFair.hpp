/*
 * Plain data for one fair, with two costs and two awards.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "fair".
struct IFair {
  static constexpr const char* TABLE = "fair";

  std::int32_t fair_id = 0;
  std::string name;
  std::string desc;
  std::int32_t star = 0;
  std::int32_t rate = 0;
  std::vector<std::int32_t> cost_1;
  // cost_1[0] is a number, but cost_2[0] is a list that may be empty.
  std::vector<std::vector<std::int32_t>> cost_2;
  std::vector<std::vector<std::int32_t>> award_1;
  std::vector<std::vector<std::int32_t>> award_2;
  std::int32_t award_show = 0;
};

}  // namespace Model
