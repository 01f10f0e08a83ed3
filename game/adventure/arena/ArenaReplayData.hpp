#pragma once
#include <cstdint>
#include <string>

#include "game/adventure/battle/BattleResult.hpp"

namespace Model {

/// A fight in the arena that can be watched again.
struct ArenaReplayData {
  /// Behind the last place of the list.
  static constexpr std::int32_t UNRANKED = 201;

  std::int32_t replayId = 0;
  std::int32_t timestamp = 0;
  std::int32_t leftPid = 0;
  std::string leftName;
  std::int32_t leftBeforeRank = 0;
  std::int32_t leftRank = 0;
  std::int32_t rightPid = 0;
  std::string rightName;
  std::int32_t rightBeforeRank = 0;
  std::int32_t rightRank = 0;
  BattleResult battleResult{};
};

}  // namespace Model
