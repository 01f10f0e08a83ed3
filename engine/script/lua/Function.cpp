/*
 * Runs script functions for C++, either to the end by Function::Call or in steps, as a Coroutine
 * made by Function::Start. Arguments are lent under a lease, which ends with the call or with the
 * coroutine. After a Resume that returns true, Awaited has to follow before the next one: it tells
 * what to wait for and clears the yielded values. A function that the watchdog ended is marked as
 * left out, and Push then refuses it.
 */
#include "engine/script/lua/Function.hpp"

#include <bit>

#include "engine/scene/Routine.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Watchdog.hpp"

namespace reflect {
namespace {

const std::string leftOut = "left out until the next start: ";

/// Pushes the arguments of a call from C++, which hold until the lease ends.
void PushArguments(lua_State* lua, std::span<const Type* const> types, void* const* values, Lease& lease) {
  luaL_checkstack(lua, static_cast<int>(types.size()) + LUA_MINSTACK, nullptr);
  for (std::size_t i = 0; i < types.size(); ++i) PushArgument(lua, types[i], values[i], lease);
}

/// What the script returned for the arguments that it may change, from the index on. Nil leaves one as it is.
void TakeWritten(lua_State* lua, int index, std::span<const Type* const> types, void* const* values,
                 std::uint32_t written) {
  // Results come only for the marked arguments: with written = 5 (bits 0 and 2), the value at the
  // index goes to argument 0 and the next one to argument 2.
  for (std::size_t i = 0; i < types.size(); ++i) {
    if (!(written >> i & 1)) continue;
    if (!lua_isnil(lua, index)) Write(lua, index, *types[i], values[i]);
    ++index;
  }
}

/// C++ gets such an object by its address alone, and may still use it when the script has forgotten it. So
/// the last ones stay.
void KeepForCaller(lua_State* lua, int index) {
  // Only its address matters, as a unique key in the registry.
  static constexpr char key = 0;
  constexpr lua_Integer count = 1000;
  StackMark before(lua);
  index = lua_absindex(lua, index);
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, &key) != LUA_TTABLE) {
    lua_newtable(lua);
    lua_pushvalue(lua, -1);
    lua_rawsetp(lua, LUA_REGISTRYINDEX, &key);
    lua_replace(lua, -2);
  }
  const int kept = lua_gettop(lua);  // objects by number, numbers by object
  lua_pushvalue(lua, index);
  // An object that is kept already stays in its place and takes no second one.
  if (lua_rawget(lua, kept) != LUA_TNIL) return;
  lua_rawgeti(lua, kept, 0);
  // Slot 0 holds the last place used, so places run from 1 to 1000 and then start over: 1000 %
  // 1000 + 1 = 1. The object found there is dropped from both directions.
  const lua_Integer place = lua_tointeger(lua, -1) % count + 1;
  if (lua_rawgeti(lua, kept, place) != LUA_TNIL) {
    lua_pushnil(lua);
    lua_rawset(lua, kept);
  }
  lua_pushvalue(lua, index);
  lua_rawseti(lua, kept, place);
  lua_pushvalue(lua, index);
  lua_pushinteger(lua, place);
  lua_rawset(lua, kept);
  lua_pushinteger(lua, place);
  lua_rawseti(lua, kept, 0);
}

// The wait is taken by value, so the routine has its own copy while it is suspended.
Engine::Routine Await(Engine::Wait wait) { co_await wait; }

}  // namespace

class Coroutine final : public ScriptCoroutine {
 public:
  /// The thread is on the top of the environment's stack, its function and arguments on its own.
  Coroutine(std::shared_ptr<const Function> f, lua_State* lua, lua_State* t, Lease l)
      : function(std::move(f)), held(lua, -1), thread(t), lease(std::move(l)) {}

  bool Resume() override {
    lua_State* lua = held.Push();
    lua_pop(lua, 1);
    Watchdog watchdog(thread);
    // At the first resume the function lies below its arguments, hence the top minus 1; later ones
    // pass nothing.
    int status = lua_resume(thread, lua, started ? 0 : lua_gettop(thread) - 1, &yielded);
    started = true;
    if (status == LUA_YIELD) return true;
    if (status == LUA_OK) return false;
    luaL_traceback(lua, thread, luaL_tolstring(thread, -1, nullptr), 0);
    std::string message = lua_tostring(lua, -1);
    lua_pop(lua, 1);
    function->isLeftOut = watchdog.HasStruck();
    throw ScriptError(function->isLeftOut ? leftOut + message : message);
  }

  Engine::Routine Awaited() override {
    StackMark before(held.Push());
    // Only the first yielded value counts: with 5 on the stack and 2 of them yielded, it is at
    // index 4. Without any, the routine waits for the next frame.
    Engine::Routine wait = yielded ? AwaitedAt(lua_gettop(thread) - yielded + 1) : Await(Engine::NextFrame());
    lua_pop(thread, yielded);
    return wait;
  }

 private:
  Engine::Routine AwaitedAt(int index) {
    const Handle* handle = HandleAt(thread, index);
    if (lua_isnil(thread, index)) return Await(Engine::NextFrame());
    if (handle && handle->cls) {
      void* object = AddressAt(thread, index, *handle);
      if (*handle->cls->id == typeid(Engine::Wait)) return Await(*static_cast<Engine::Wait*>(object));
      if (*handle->cls->id == typeid(Engine::Routine)) return *static_cast<Engine::Routine*>(object);
    }
    throw ScriptError("a routine can't wait for this");
  }

  std::shared_ptr<const Function> function;
  Held held;
  lua_State* thread;
  Lease lease;
  int yielded = 0;
  bool started = false;
};

lua_State* Function::Push() const {
  if (isLeftOut) throw ScriptError(leftOut + "it was ended before");
  return held.Push();
}

void* Function::Call(Types types, void* const* values, const Type* result, void* raw,
                     std::uint32_t written) const {
  Lease lease;
  lua_State* lua = Push();
  StackMark before(lua, -1);
  const int first = lua_gettop(lua);
  PushArguments(lua, types, values, lease);
  try {
    // One result is asked for even without a result type, as it may be carryOn. Lua fills missing
    // ones with nil, which leaves written arguments as they were.
    reflect::Call(lua, static_cast<int>(types.size()), 1 + std::popcount(written));
  } catch (const ScriptEnded& e) {
    isLeftOut = true;
    throw ScriptEnded(leftOut + e.what());
  }
  if (lua_touserdata(lua, first) == &carryOn) return &carryOn;
  // This comes before anything is made in raw, so a value that doesn't fit throws with raw still
  // untouched. Without a result type, the written values start in the first slot.
  TakeWritten(lua, first + (result ? 1 : 0), types, values, written);
  if (!result) return nullptr;
  void* returned = TakeInto(lua, first, *result, raw);
  const Handle* object = HandleAt(lua, first);
  if (object && object->hold != Handle::Hold::Scene) KeepForCaller(lua, first);
  return returned;
}

std::shared_ptr<ScriptCoroutine> Function::Start(Types types, void* const* values) const {
  lua_State* lua = Push();
  StackMark before(lua, -1);
  lua_State* thread = lua_newthread(lua);
  lua_pushvalue(lua, -2);
  lua_xmove(lua, thread, 1);
  Lease lease;
  PushArguments(thread, types, values, lease);
  return std::make_shared<Coroutine>(shared_from_this(), lua, thread, std::move(lease));
}

bool Function::Same(const ScriptFunction& other) const {
  auto* same = dynamic_cast<const Function*>(&other);
  return same && held.Same(same->held);
}

std::shared_ptr<const Function> HoldFunction(lua_State* lua, int index) {
  // Start uses shared_from_this, so a function has to be owned by a shared pointer.
  return std::make_shared<const Function>(lua, index);
}

Engine::Routine RoutineOf(lua_State* lua, int index) {
  return RunScript(HoldFunction(lua, index)->Start({}, nullptr));
}

}  // namespace reflect
