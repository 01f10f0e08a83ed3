#pragma once
#include <lua.hpp>
#include <string>

namespace Server {

/// The value at that place of the stack as Lua text that makes it again: texts, numbers, flags and tables of
/// them. Equal tables give equal texts. Throws for anything else.
std::string Written(lua_State* lua, int index);

}  // namespace Server
