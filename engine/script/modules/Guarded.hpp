#pragma once
#include <exception>
#include <lua.hpp>

namespace Engine {

/// A function for Lua whose exceptions reach the script as Lua errors.
template <lua_CFunction function>
int Guarded(lua_State* lua) {
  try {
    return function(lua);
  } catch (const std::exception& error) {
    luaL_where(lua, 1);
    lua_pushstring(lua, error.what());
  }
  lua_concat(lua, 2);
  return lua_error(lua);
}

}  // namespace Engine
