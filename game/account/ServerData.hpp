#pragma once
#include <cstdint>
#include <string>

namespace Model {

/// A game server that the player can choose.
struct ServerData {
  std::int32_t sid = 0;
  std::string name;
  std::string blockName;
  std::int32_t state = 0;
};

}  // namespace Model
