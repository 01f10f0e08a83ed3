/*
 * Plain data for one dish: texts, limits, and costs and prices as nested lists.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "food".
struct IFood {
  static constexpr const char* TABLE = "food";

  std::int32_t id = 0;
  std::string name;
  std::string desc;
  std::string icon;
  std::int32_t lvl_limit = 0;
  std::int32_t card_limit = 0;
  std::string unlock_show;
  std::int32_t time = 0;
  // Three levels deep: cost[0][1][2] is the third number in the second list of the first group.
  std::vector<std::vector<std::vector<std::int32_t>>> cost;
  std::vector<std::vector<std::int32_t>> sale_cost;
  std::vector<std::vector<std::int32_t>> price;
  std::vector<std::vector<std::int32_t>> affect;
  std::int32_t senior = 0;
};

}  // namespace Model
