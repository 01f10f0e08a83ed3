#pragma once
#include <cstdint>

namespace Engine {
class Lua;
}

namespace Control {

/// Whether the player can come closer to a regular now: as a friend, or by what they share.
class CustomerHelper {
 public:
  static bool CheckUpgradeFriendship(Engine::Lua& luaEnv, std::int32_t customerId);
  static bool CheckUpgradeTrammels(Engine::Lua& luaEnv, std::int32_t customerId);
  static bool CheckHasCustomerUpgradeFriendship(Engine::Lua& luaEnv);
  static bool CheckHasCustomerUpgradeTrammels(Engine::Lua& luaEnv);
};

}  // namespace Control
