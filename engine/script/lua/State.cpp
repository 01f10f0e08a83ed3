#include "engine/script/lua/State.hpp"

#include <bit>

#include "engine/scene/Routine.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Watchdog.hpp"

namespace reflect {
namespace {

int AddTraceback(lua_State* lua) {
  const char* message = luaL_tolstring(lua, 1, nullptr);
  luaL_traceback(lua, lua, message, 1);
  return 1;
}

/// Pushes the arguments of a call from C++, which hold until the lease ends.
void PushArguments(lua_State* lua, std::span<const Type* const> types, void* const* values, Lease& lease) {
  luaL_checkstack(lua, static_cast<int>(types.size()) + LUA_MINSTACK, nullptr);
  for (std::size_t i = 0; i < types.size(); ++i) PushArgument(lua, types[i], values[i], lease);
}

/// What the script returned for the arguments that it may change, from the index on. Nil leaves one as it is.
void TakeWritten(lua_State* lua, int index, std::span<const Type* const> types, void* const* values,
                 std::uint32_t written) {
  for (std::size_t i = 0; i < types.size(); ++i) {
    if (!(written >> i & 1)) continue;
    if (!lua_isnil(lua, index)) Write(lua, index, *types[i], values[i]);
    ++index;
  }
}

/// C++ gets such an object by its address alone, and may still use it when the script has forgotten it. So
/// the last ones stay.
void KeepForCaller(lua_State* lua, int index) {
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
  if (lua_rawget(lua, kept) != LUA_TNIL) return;
  lua_rawgeti(lua, kept, 0);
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

Engine::Routine Await(Engine::Wait wait) { co_await wait; }

class Coroutine final : public ScriptCoroutine {
 public:
  /// The thread is on the top of the environment's stack, its function and arguments on its own.
  Coroutine(lua_State* lua, lua_State* t, Lease l) : held(lua, -1), thread(t), lease(std::move(l)) {}

  bool Resume() override {
    lua_State* lua = held.Push();
    lua_pop(lua, 1);
    Watchdog watchdog(thread);
    int status = lua_resume(thread, lua, started ? 0 : lua_gettop(thread) - 1, &yielded);
    started = true;
    if (status == LUA_YIELD) return true;
    if (status == LUA_OK) return false;
    luaL_traceback(lua, thread, luaL_tolstring(thread, -1, nullptr), 0);
    std::string message = lua_tostring(lua, -1);
    lua_pop(lua, 1);
    throw ScriptError(message);
  }

  Engine::Routine Awaited() override {
    StackMark before(held.Push());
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

  Held held;
  lua_State* thread;
  Lease lease;
  int yielded = 0;
  bool started = false;
};

class Function final : public ScriptFunction {
 public:
  using Types = std::span<const Type* const>;
  Function(lua_State* lua, int index) : held(lua, index) {}

  void* Call(Types types, void* const* values, const Type* result, void* raw,
             std::uint32_t written) const override {
    Lease lease;
    lua_State* lua = held.Push();
    StackMark before(lua, -1);
    const int first = lua_gettop(lua);
    PushArguments(lua, types, values, lease);
    reflect::Call(lua, static_cast<int>(types.size()), 1 + std::popcount(written));
    if (lua_touserdata(lua, first) == &carryOn) return &carryOn;
    TakeWritten(lua, first + (result ? 1 : 0), types, values, written);
    if (!result) return nullptr;
    void* returned = TakeInto(lua, first, *result, raw);
    const Handle* object = HandleAt(lua, first);
    if (object && object->hold != Handle::Hold::Scene) KeepForCaller(lua, first);
    return returned;
  }

  std::shared_ptr<ScriptCoroutine> Start(Types types, void* const* values) const override {
    lua_State* lua = held.Push();
    StackMark before(lua, -1);
    lua_State* thread = lua_newthread(lua);
    lua_pushvalue(lua, -2);
    lua_xmove(lua, thread, 1);
    Lease lease;
    PushArguments(thread, types, values, lease);
    return std::make_shared<Coroutine>(lua, thread, std::move(lease));
  }

  bool Gone() const override { return held.Gone(); }
  bool Same(const ScriptFunction& other) const override {
    auto* same = dynamic_cast<const Function*>(&other);
    return same && held.Same(same->held);
  }

 private:
  Held held;
};

}  // namespace

Held::Held(lua_State* lua, int index)
    : state(State::Of(lua).shared_from_this()), identity(lua_topointer(lua, index)) {
  lua_pushvalue(lua, index);
  number = luaL_ref(lua, LUA_REGISTRYINDEX);
}

Held::~Held() {
  if (state->lua) luaL_unref(state->lua, LUA_REGISTRYINDEX, number);
}

lua_State* Held::Push() const {
  if (Gone()) throw ScriptError("the script's environment has ended");
  luaL_checkstack(state->lua, LUA_MINSTACK, nullptr);
  lua_rawgeti(state->lua, LUA_REGISTRYINDEX, number);
  return state->lua;
}

std::shared_ptr<const ScriptFunction> HoldFunction(lua_State* lua, int index) {
  return std::make_shared<const Function>(lua, index);
}

Engine::Routine RoutineOf(lua_State* lua, int index) {
  return RunScript(Function(lua, index).Start({}, nullptr));
}

void Call(lua_State* lua, int arguments, int results) {
  int function = lua_gettop(lua) - arguments;
  lua_pushcfunction(lua, AddTraceback);
  lua_insert(lua, function);
  Watchdog watchdog(lua);
  int status = lua_pcall(lua, arguments, results, function);
  lua_remove(lua, function);
  if (status == LUA_OK) return;
  std::string message = lua_tostring(lua, -1);
  lua_pop(lua, 1);
  throw ScriptError(message);
}

int GetField(lua_State* lua, int table, const char* name) {
  if (!lua_getmetatable(lua, table)) return lua_getfield(lua, table, name);
  lua_pop(lua, 1);
  table = lua_absindex(lua, table);
  lua_pushcfunction(lua, [](lua_State* inner) {
    lua_gettable(inner, 1);
    return 1;
  });
  lua_pushvalue(lua, table);
  lua_pushstring(lua, name);
  Call(lua, 2, 1);
  return lua_type(lua, -1);
}

int GetGlobal(lua_State* lua, const char* name) {
  lua_pushglobaltable(lua);
  const int type = GetField(lua, -1, name);
  lua_remove(lua, -2);
  return type;
}

}  // namespace reflect

namespace Engine {

LuaTable LuaTableAccess::Make(lua_State* lua, int index) {
  LuaTable table;
  if (lua_isnil(lua, index)) return table;
  if (!lua_istable(lua, index))
    throw reflect::ScriptError(std::string("table expected, got ") + luaL_typename(lua, index));
  table.held = std::make_shared<const LuaTable::Held>(lua, index);
  return table;
}

void LuaTableAccess::Push(lua_State* lua, const LuaTable& table) {
  if (!table) return lua_pushnil(lua);
  lua_State* owner = table.held->Push();
  if (owner != lua) lua_xmove(owner, lua, 1);
}

lua_State* LuaTableAccess::Push(const LuaTable& table) { return table.held->Push(); }

LuaTable::operator bool() const { return held && !held->Gone(); }

void LuaTable::Read(const std::string& name, const reflect::Type& type, void* value) const {
  if (!*this) return;
  lua_State* lua = held->Push();
  reflect::StackMark before(lua, -1);
  reflect::GetField(lua, -1, name.c_str());
  reflect::Write(lua, -1, type, value, reflect::Manner::Lenient);
}

void LuaTable::Write(const std::string& name, const reflect::Type& type, void* value) const {
  if (!held) throw reflect::ScriptError("there is no table");
  lua_State* lua = held->Push();
  reflect::StackMark before(lua, -1);
  reflect::PushCopy(lua, type, value);
  lua_setfield(lua, -2, name.c_str());
}

std::shared_ptr<const reflect::ScriptFunction> LuaTable::FindFunction(const std::string& name) const {
  if (!*this) return nullptr;
  lua_State* lua = held->Push();
  reflect::StackMark before(lua, -1);
  return reflect::GetField(lua, -1, name.c_str()) == LUA_TFUNCTION ? reflect::HoldFunction(lua, -1) : nullptr;
}

}  // namespace Engine
