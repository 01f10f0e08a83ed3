#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "misc_conf": a single setting.
struct IMisc_conf {
  static constexpr const char* TABLE = "misc_conf";

  std::string key;
  std::vector<std::string> desc;
  std::vector<std::int32_t> value;
};

}  // namespace Model
