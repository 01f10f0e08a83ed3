#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A row of the table "talk".
struct ITalk {
  static constexpr const char* TABLE = "talk";

  std::int32_t id = 0;
  std::int32_t card_id = 0;
  std::string context;
};

}  // namespace Model
