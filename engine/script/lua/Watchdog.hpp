#pragma once
#include <chrono>

struct lua_State;

namespace reflect {

/// Stops scripts that run for too long, such as endless loops. Lua's own counting hook would slow down every
/// script by half, so a thread watches instead, and interrupts only a script that exceeds the limit. Loops in
/// coroutines that a script itself resumed can't be interrupted.
class Watchdog {
 public:
  /// Exists while C++ waits for a script.
  explicit Watchdog(lua_State* lua);
  ~Watchdog();
  Watchdog(const Watchdog&) = delete;

  static void SetPatience(std::chrono::milliseconds patience);

 private:
  lua_State* outer;
};

}  // namespace reflect
