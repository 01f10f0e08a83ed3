#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "explore".
struct IExplore {
  static constexpr const char* TABLE = "explore";

  std::int32_t explore_id = 0;
  std::int32_t lvl_limit = 0;
  std::string map_name;
  std::string map_path;
  std::vector<std::int32_t> cost;
  std::vector<std::int32_t> show;
  std::vector<std::int32_t> drop2;
};

}  // namespace Model
