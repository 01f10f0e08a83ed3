#pragma once
#include <chrono>

struct lua_State;

namespace reflect {

/// Ends scripts that would never end. Lua's own counting hook would slow every script by half, so a thread
/// looks on instead, and interrupts only the script that has kept the game waiting for too long. A loop
/// within a coroutine that the script itself resumed can't be reached.
class Watchdog {
 public:
  /// Held while C++ waits for a script.
  explicit Watchdog(lua_State* lua);
  ~Watchdog();
  Watchdog(const Watchdog&) = delete;

  static void SetPatience(std::chrono::milliseconds patience);

 private:
  lua_State* outer;
};

}  // namespace reflect
