#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "random_name".
struct IRandomName {
  static constexpr const char* TABLE = "random_name";

  std::int32_t id = 0;
  std::int32_t name_type = 0;
  std::string name;
};

}  // namespace Model
