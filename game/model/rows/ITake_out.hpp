#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "take_out".
struct ITake_out {
  static constexpr const char* TABLE = "take_out";

  std::int32_t takeout_id = 0;
  std::string takeout_name;
  std::vector<std::int32_t> takeout_request;
};

}  // namespace Model
