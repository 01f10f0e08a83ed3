/*
 * Plain data for one row, with lists of up to three levels that start empty and are not checked
 * against each other.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "talent_tree".
struct ITalent_tree {
  static constexpr const char* TABLE = "talent_tree";

  std::int32_t id = 0;
  std::string name;
  std::string icon;
  std::int32_t group = 0;
  std::vector<std::int32_t> next_node;
  std::int32_t limit = 0;
  // One level deeper than value and condition: cost[0][1] is still a list.
  std::vector<std::vector<std::vector<std::int32_t>>> cost;
  std::int32_t obj = 0;
  std::vector<std::string> desc;
  std::vector<std::vector<std::int32_t>> value;
  std::vector<std::vector<std::int32_t>> condition;
};

}  // namespace Model
