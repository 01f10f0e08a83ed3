#pragma once
#include <cstdint>

namespace Model {

/// A dish with its demand and stock.
struct Food {
  std::int32_t level = 1;
  std::int32_t demand = 0;
  std::int32_t stock = 0;
};

}  // namespace Model
