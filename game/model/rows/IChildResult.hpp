#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "child_result".
struct IChildResult {
  static constexpr const char* TABLE = "child_result";

  std::int32_t result_id = 0;
  std::int32_t race = 0;
  std::int32_t rate = 0;
  std::int32_t attribute_add = 0;
  std::int32_t marry = 0;
  std::string desc;
  std::string job;
};

}  // namespace Model
