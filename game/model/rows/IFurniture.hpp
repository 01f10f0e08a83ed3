/*
 * Plain data for one row; the lists stand side by side as separate members, and nothing here keeps
 * their lengths equal.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "furniture".
struct IFurniture {
  static constexpr const char* TABLE = "furniture";

  std::int32_t id = 0;
  std::string name;
  std::int32_t type = 0;
  std::int32_t lvl = 0;
  std::vector<float> pos_fit;
  std::int32_t spin = 0;
  std::vector<std::string> order_pos;
  std::vector<std::string> sit;
  std::vector<std::int32_t> sit_direction;
  std::vector<float> sit_pos_fit;
  // One string, while sit and sit_direction are lists, so an index that fits those would pick a
  // single character here.
  std::string sit_pos_index;
  std::vector<std::string> leave_pos;
  std::string gold_pos;
  std::vector<float> food_pos_fit;
  std::vector<std::string> walk_unable;
  std::string empty_prefab;
  std::vector<float> empty_pos_fit;
  std::string picture;
};

}  // namespace Model
