#pragma once
#include <cstdint>
#include <vector>

namespace Model {

/// A row of the table "raffle_jackpot".
struct IRaffle_jackpot {
  static constexpr const char* TABLE = "raffle_jackpot";

  std::int32_t id = 0;
  std::vector<std::int32_t> item_id;
  std::int32_t rate = 0;
  std::int32_t bonus_type = 0;
};

}  // namespace Model
