#pragma once
#include <cstdint>

#include "game/model/IdMap.hpp"

namespace Engine {
class Lua;
}

namespace Control {

/// What other features ask about the player's partners.
class PartnerHelper {
 public:
  /// What a partner is good at, by attribute. Empty for one that the server's scores don't list.
  static Model::IdMap<std::int32_t> GetCardAttributtion(Engine::Lua& luaEnv, std::int32_t cardId);
};

}  // namespace Control
