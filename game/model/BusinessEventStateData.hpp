#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace Model {

struct IBusiness_event;

/// The business event under way, with its buffs.
struct BusinessEventStateData {
  std::int32_t lastRefreshTime = 0;  // server seconds
  std::vector<std::int32_t> buffList;
  std::shared_ptr<IBusiness_event> currentEvent;
  std::int32_t nextRefreshBuffTime = 0;  // server seconds
  std::int32_t eventCostIndex = 0;       // the request that the player can serve; -1: none
};

}  // namespace Model
