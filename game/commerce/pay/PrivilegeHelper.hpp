#pragma once
#include <cstdint>
#include <string>

#include "game/model/IdMap.hpp"

namespace Control {

/// What month and year cards allow.
class PrivilegeHelper {
 public:
  /// From the text that the server sends for a player's cards: when each card ends, by its id.
  static Model::IdMap<std::int32_t> ParseMonthCard(const std::string& monthCardMapStr);
};

}  // namespace Control
