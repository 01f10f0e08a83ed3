#pragma once
#include <atomic>
#include <chrono>

struct lua_Debug;
struct lua_State;

namespace reflect {

/// Ends scripts that run for too long, such as endless loops, or take too much memory. Lua's own counting
/// hook would slow down every script by half, so a thread watches instead, and interrupts only a script that
/// exceeds the limit. From then on all that the script tries fails, so that none of its pcalls keeps it
/// going.
class Watchdog {
 public:
  /// Exists while C++ waits for a script. With `isPart` it is a coroutine that a script runs itself, and the
  /// two count as one.
  explicit Watchdog(lua_State* lua, bool isPart = false);
  ~Watchdog();
  Watchdog(const Watchdog&) = delete;

  /// Whether the script was ended for what it did, and not for what the script around it does.
  bool HasStruck() const { return isToBlame; }

  /// An environment has grown to this size. Whoever takes too much of it is interrupted.
  static void CheckMemory(std::size_t used);
  static void SetPatience(std::chrono::milliseconds patience);

  /// A script may not take a large part of the memory once all scripts hold more than this.
  static inline std::size_t memoryLimit = 128 << 20;  // the game's own need 5 MB

 private:
  static void OnSignal(int);
  static void CollectFirst(lua_State* lua, lua_Debug* where);
  void Interrupt(void (*hook)(lua_State*, lua_Debug*));

  lua_State* lua;
  Watchdog* outer;
  bool isPart;
  unsigned begun;          // at this step of the thread that watches
  std::size_t usedBefore;  // memory
  std::atomic<bool> isToBlame = false;
};

}  // namespace reflect
