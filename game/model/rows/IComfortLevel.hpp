#pragma once
#include <cstdint>

namespace Model {

/// A row of the table "comfort_level".
struct IComfortLevel {
  static constexpr const char* TABLE = "comfort_level";

  std::int32_t id = 0;
  std::int32_t time = 0;
  std::int32_t comfort = 0;
  std::int32_t level = 0;
};

}  // namespace Model
