/*
 * Plain data for one building row, which has its type and level as fields beside the id.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "building".
struct IBuilding {
  static constexpr const char* TABLE = "building";

  std::int32_t id = 0;
  std::string name;
  std::int32_t type = 0;
  std::int32_t lvl = 0;
  std::string pic;
  std::string desc;
  std::int32_t time = 0;
  std::int32_t drop = 0;
  // An inner list may be empty as well, so check both sizes.
  std::vector<std::vector<std::int32_t>> lvl_up;
  std::int32_t condition = 0;
  std::vector<std::vector<std::int32_t>> rewards;
  std::vector<std::vector<std::int32_t>> random_rewards;
  std::string anim;
};

}  // namespace Model
