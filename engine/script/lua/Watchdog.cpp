#include "engine/script/lua/Watchdog.hpp"

#include <atomic>
#include <condition_variable>
#include <lua.hpp>
#include <mutex>
#include <pthread.h>
#include <signal.h>
#include <thread>

namespace reflect {
namespace {

using std::chrono::milliseconds;

std::atomic<lua_State*> running = nullptr;
std::atomic<unsigned> calls = 0;  // from C++ to a script, the outermost ones
std::atomic<milliseconds> patience = milliseconds(20'000);

void Interrupt(lua_State* lua, lua_Debug*) {
  lua_sethook(lua, nullptr, 0, 0);
  luaL_error(lua, "the script has run for too long");
}

/// Runs on the script's own thread, where Lua allows a hook to be set at any moment.
void OnSignal(int) {
  if (lua_State* lua = running)
    lua_sethook(lua, Interrupt, LUA_MASKCALL | LUA_MASKRET | LUA_MASKLINE | LUA_MASKCOUNT, 1);
}

class Thread {
 public:
  Thread() {
    struct sigaction action {};
    action.sa_handler = OnSignal;
    action.sa_flags = SA_RESTART;
    sigaction(SIGURG, &action, nullptr);  // ignored by default, and used by nobody here
    thread = std::jthread([this](std::stop_token stop) { Watch(stop); });
  }

 private:
  /// Counts its own steps, so time that the whole process was suspended doesn't matter.
  void Watch(std::stop_token stop) {
    constexpr milliseconds step{200};
    std::mutex mutex;
    std::unique_lock lock(mutex);
    unsigned seen = calls;
    milliseconds waited{0};
    while (!stop.stop_requested()) {
      wake.wait_for(lock, stop, step, [] { return false; });
      bool same = running && seen == calls;
      waited = same ? waited + step : milliseconds(0);
      seen = calls;
      if (waited >= patience.load()) pthread_kill(scripts, SIGURG);
    }
  }

  pthread_t scripts = pthread_self();
  std::condition_variable_any wake;
  std::jthread thread;
};

}  // namespace

Watchdog::Watchdog(lua_State* lua) : outer(running.exchange(lua)) {
  static Thread thread;
  if (!outer) ++calls;
}

Watchdog::~Watchdog() {
  lua_State* lua = running.exchange(outer);
  // An interrupt that came too late must not hit the next script.
  if (!outer && lua_gethook(lua)) lua_sethook(lua, nullptr, 0, 0);
}

void Watchdog::SetPatience(milliseconds p) { patience = p; }

}  // namespace reflect
