#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A partner's values in the restaurant.
struct Card {
  std::int32_t Id = 0;
  std::string Job;
  std::int32_t Sale_time = 0;
  std::int32_t Order_time = 0;
  std::int32_t Cook_speed = 0;
  std::int32_t Tips_rate = 0;
  std::int32_t Collect_time = 0;
  std::int32_t OfflineGold = 0;
};

}  // namespace Model
