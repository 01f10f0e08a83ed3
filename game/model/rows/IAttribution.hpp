#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "attribution".
struct IAttribution {
  static constexpr const char* TABLE = "attribution";

  std::int32_t id = 0;
  std::string name;
  std::int32_t attribution_type = 0;
  std::int32_t score = 0;
};

}  // namespace Model
