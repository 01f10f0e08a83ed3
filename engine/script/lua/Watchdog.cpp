#include "engine/script/lua/Watchdog.hpp"

#include <condition_variable>
#include <mutex>
#include <pthread.h>
#include <signal.h>
#include <thread>

#include "engine/script/lua/State.hpp"

namespace reflect {
namespace {

using std::chrono::milliseconds;

std::atomic<Watchdog*> current = nullptr;
std::atomic<unsigned> calls = 0;  // from C++ to a script, the outermost ones
std::atomic<unsigned> steps = 0;  // of the thread that watches
constexpr milliseconds step{200};
std::atomic<milliseconds> patience = milliseconds(20'000);

/// Stays until the script has ended, whatever it catches.
void SetHook(lua_State* lua, lua_Hook hook) {
  lua_sethook(lua, hook, LUA_MASKCALL | LUA_MASKRET | LUA_MASKLINE | LUA_MASKCOUNT, 1);
}

void EndForTime(lua_State* lua, lua_Debug*) { luaL_error(lua, "the script has run for too long"); }
void EndForMemory(lua_State* lua, lua_Debug*) { luaL_error(lua, "the script takes too much memory"); }

class Thread {
 public:
  explicit Thread(void (*onSignal)(int)) {
    struct sigaction action {};
    action.sa_handler = onSignal;
    action.sa_flags = SA_RESTART;
    sigaction(SIGURG, &action, nullptr);  // ignored by default, and used by nobody here
    thread = std::jthread([this](std::stop_token stop) { Watch(stop); });
  }

 private:
  /// Counts its own steps, so time that the whole process was suspended doesn't matter.
  void Watch(std::stop_token stop) {
    std::mutex mutex;
    std::unique_lock lock(mutex);
    unsigned seen = calls;
    milliseconds waited{0};
    while (!stop.stop_requested()) {
      wake.wait_for(lock, stop, step, [] { return false; });
      ++steps;
      bool same = current && seen == calls;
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

Watchdog::Watchdog(lua_State* l, bool part)
    : lua(l), outer(current), isPart(part && outer), begun(steps), usedBefore(State::Of(l).memory) {
  static Thread thread(OnSignal);
  if (isPart) {
    begun = outer->begun;
    usedBefore = outer->usedBefore;
  }
  if (!outer) ++calls;
  current = this;
}

Watchdog::~Watchdog() {
  current = outer;
  // An interrupt that came too late must not hit the next script.
  const lua_Hook hook = lua_gethook(lua);
  if (hook) lua_sethook(lua, nullptr, 0, 0);
  if (!isToBlame) return;
  if (isPart) {
    outer->Interrupt(hook);
  } else {
    ++calls;  // whoever called it has all its time again
  }
}

void Watchdog::Interrupt(lua_Hook hook) {
  isToBlame = true;
  SetHook(lua, hook);
}

/// Runs on the script's own thread, where Lua allows a hook to be set at any moment. A script that has only
/// just begun is interrupted, too: the one around it may do nothing but call such.
void Watchdog::OnSignal(int) {
  Watchdog* watchdog = current;
  if (!watchdog) return;
  watchdog->Interrupt(EndForTime);
  watchdog->isToBlame = (steps - watchdog->begun + 1) * step >= patience.load();
}

void Watchdog::CheckMemory(std::size_t used) {
  Watchdog* watchdog = current;
  if (watchdog && !lua_gethook(watchdog->lua) && used > watchdog->usedBefore + memoryLimit / 8)
    watchdog->Interrupt(CollectFirst);
}

/// Much of what a script took may be garbage by now.
void Watchdog::CollectFirst(lua_State* lua, lua_Debug* where) {
  lua_gc(lua, LUA_GCCOLLECT);
  if (State::Of(lua).memory > memoryLimit / 4 * 3) {
    SetHook(lua, EndForMemory);
    EndForMemory(lua, where);
  }
  lua_sethook(lua, nullptr, 0, 0);
  if (Watchdog* watchdog = current) watchdog->isToBlame = false;
}

void Watchdog::SetPatience(milliseconds p) { patience = p; }

}  // namespace reflect
