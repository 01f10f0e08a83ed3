#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "head".
struct IHead {
  static constexpr const char* TABLE = "head";

  std::int32_t id = 0;
  std::string icon;
  std::int32_t icon_type = 0;
  std::vector<std::int32_t> unlock;
};

}  // namespace Model
