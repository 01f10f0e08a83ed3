/*
 * Carries calls and values between C++ and Lua, and turns errors in called scripts into C++
 * exceptions. A value that C++ keeps is pinned in the Lua registry under a number, and pushing it
 * looks that number up again. Field reads that may run a metamethod go through Call, which also
 * sets a Watchdog over the run. LuaTable's methods build on both, with a StackMark to leave the
 * stack as they found it.
 */
#include "engine/script/lua/State.hpp"

#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Function.hpp"
#include "engine/script/lua/Watchdog.hpp"

namespace reflect {
namespace {

int AddTraceback(lua_State* lua) {
  // An error value needn't be a string, so it is converted before the traceback is added.
  const char* message = luaL_tolstring(lua, 1, nullptr);
  luaL_traceback(lua, lua, message, 1);
  return 1;
}

}  // namespace

// Shares ownership of the State, so that Gone and the destructor can still ask it after the
// environment has ended. The identity serves Same, since two references to one table get different
// numbers.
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

void Call(lua_State* lua, int arguments, int results) {
  // With 2 arguments and a top of 5 the function lies at 3. The handler is inserted there and the
  // function moves to 4, so this index names the handler from then on.
  int function = lua_gettop(lua) - arguments;
  lua_pushcfunction(lua, AddTraceback);
  lua_insert(lua, function);
  Watchdog watchdog(lua);
  int status = lua_pcall(lua, arguments, results, function);
  lua_remove(lua, function);
  if (status == LUA_OK) return;
  std::string message = lua_tostring(lua, -1);
  lua_pop(lua, 1);
  if (watchdog.HasStruck()) throw ScriptEnded(message);
  throw ScriptError(message);
}

int GetField(lua_State* lua, int table, const char* name) {
  // Without a metatable the read can't run script code, and needs no protected call.
  if (!lua_getmetatable(lua, table)) return lua_getfield(lua, table, name);
  lua_pop(lua, 1);
  // A relative index would be off by one once the C function is pushed.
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
  // A coroutine has its own stack, so the value is moved over. Both must belong to one
  // environment.
  if (owner != lua) lua_xmove(owner, lua, 1);
}

lua_State* LuaTableAccess::Push(const LuaTable& table) { return table.held->Push(); }

LuaTable::operator bool() const { return held && !held->Gone(); }

void LuaTable::Read(const std::string& name, const reflect::Type& type, void* value) const {
  if (!*this) return;
  lua_State* lua = held->Push();
  // The -1 leaves out the table just pushed, so that it is removed as well.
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
  // The function is held before the mark takes it off the stack.
  return reflect::GetField(lua, -1, name.c_str()) == LUA_TFUNCTION ? reflect::HoldFunction(lua, -1) : nullptr;
}

}  // namespace Engine
