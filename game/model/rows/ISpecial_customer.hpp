#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "special_customer".
struct ISpecial_customer {
  static constexpr const char* TABLE = "special_customer";

  std::int32_t id = 0;
  std::string name;
  std::vector<std::int32_t> request;
  std::int32_t create_level_range = 0;
};

}  // namespace Model
