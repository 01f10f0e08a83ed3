#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "camp_affect".
struct ICamp_affect {
  static constexpr const char* TABLE = "camp_affect";

  std::int32_t camp_id = 0;
  std::string name;
  std::string icon;
  std::int32_t condition = 0;
  std::vector<std::vector<std::int32_t>> affect;
  std::vector<std::string> affect_desc;
  std::string icon_min;
};

}  // namespace Model
