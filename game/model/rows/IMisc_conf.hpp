#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A single setting: a row of the table "misc_conf".
struct IMisc_conf {
  std::string key;
  std::vector<std::string> desc;
  std::vector<std::int32_t> value;
};

}  // namespace Model
