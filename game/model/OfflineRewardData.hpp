#pragma once
#include <cstdint>

namespace Model {

/// What the restaurant earned while the player was away.
struct OfflineRewardData {
  std::int32_t offlineTime = 0;  // seconds
  std::int64_t revenue = 0;
  std::int32_t timeMax = 0;  // more seconds than this don't count
};

}  // namespace Model
