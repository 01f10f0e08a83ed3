#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Model {

/// A row of the table "raffle_shop".
struct IRaffle_shop {
  static constexpr const char* TABLE = "raffle_shop";

  std::int32_t item_id = 0;
  std::vector<std::int32_t> cost;
  std::string pic;
};

}  // namespace Model
