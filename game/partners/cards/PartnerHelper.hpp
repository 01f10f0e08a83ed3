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

  /// Stands in a card's list of stories for one that is still to be written.
  static constexpr std::int32_t notWritten = 9999;

  // What could be done now: red dots ask.

  /// Whether the player has all the energy for dates that the level allows.
  static bool CheckVimMax(Engine::Lua& luaEnv);
  /// Whether the next level can be paid, with all that it takes to get past a limit.
  static bool CheckUpgradeLevel(Engine::Lua& luaEnv, std::int32_t cardId);
  static bool CheckUpgradeAdvanced(Engine::Lua& luaEnv, std::int32_t cardId);
  static bool CheckUpgradeCardSkill(Engine::Lua& luaEnv, std::int32_t cardId);
  /// Whether a partner would tell a story that the player hasn't heard.
  static bool CheckHasUnreadStory(Engine::Lua& luaEnv, std::int32_t cardId);
  static bool CheckAnyHasUnreadStory(Engine::Lua& luaEnv);
};

}  // namespace Control
