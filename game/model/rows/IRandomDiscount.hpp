#pragma once
#include <cstdint>

namespace Model {

/// A row of the table "random_discount".
struct IRandomDiscount {
  static constexpr const char* TABLE = "random_discount";

  std::int32_t id = 0;
  std::int32_t discount = 0;
  std::int32_t rate = 0;
};

}  // namespace Model
