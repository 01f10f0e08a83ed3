#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "child_raise".
struct IChildRaise {
  static constexpr const char* TABLE = "child_raise";

  std::int32_t raise_lvl = 0;
  std::int32_t grade = 0;
  std::int32_t type = 0;
  std::string name;
  std::vector<std::int32_t> cost;
  std::vector<std::int32_t> award;
  std::int32_t attribute_add = 0;
};

}  // namespace Model
