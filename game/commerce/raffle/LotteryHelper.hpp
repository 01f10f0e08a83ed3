#pragma once

namespace Engine {
class Lua;
}

namespace Control {

/// What the raffle has for the player now.
class LotteryHelper {
 public:
  /// Whether ten tickets at once can be paid.
  static bool CheckLotteryFast(Engine::Lua& luaEnv);
  /// Whether a partner that the player lacks can be had in exchange.
  static bool CheckExchangeCard(Engine::Lua& luaEnv);
};

}  // namespace Control
