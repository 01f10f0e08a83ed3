/*
 * Gives Lua three functions that work on one shared MessageCodec. The codec lives in a Lua
 * userdata that is the first upvalue of each function, so it stays alive as long as one of them
 * does.
 */
#include <lua.hpp>
#include <memory>
#include <string>

#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/MessageCodec.hpp"
#include "engine/script/modules/NativeModules.hpp"

namespace Engine {

namespace {
// The view points into Lua's own string, so it holds only while that string stays on the stack.
std::string_view Text(lua_State* lua, int index) {
  std::size_t size = 0;
  const char* text = luaL_checklstring(lua, index, &size);
  return {text, size};
}

MessageCodec& Codec(lua_State* lua) {
  return *static_cast<MessageCodec*>(lua_touserdata(lua, lua_upvalueindex(1)));
}

// Lua frees the userdata's memory itself, so only the destructor runs here.
int Destroy(lua_State* lua) {
  std::destroy_at(static_cast<MessageCodec*>(lua_touserdata(lua, 1)));
  return 0;
}

int Load(lua_State* lua) {
  Codec(lua).Load(Text(lua, 1));
  return 0;
}

using Conversion = std::string (MessageCodec::*)(const std::string&, std::string_view) const;

template <Conversion convert>
int Convert(lua_State* lua) {
  const std::string result = (Codec(lua).*convert)(std::string(Text(lua, 1)), Text(lua, 2));
  lua_pushlstring(lua, result.data(), result.size());
  return 1;
}
}  // namespace

int OpenPb(lua_State* lua) {
  static constexpr luaL_Reg functions[] = {{"load", Guarded<Load>},
                                           {"encode", Guarded<Convert<&MessageCodec::Encode>>},
                                           {"decode", Guarded<Convert<&MessageCodec::Decode>>},
                                           {nullptr, nullptr}};
  luaL_newlibtable(lua, functions);
  // The codec is constructed before it gets its metatable, so __gc can't meet raw memory.
  std::construct_at(static_cast<MessageCodec*>(lua_newuserdatauv(lua, sizeof(MessageCodec), 0)));
  lua_createtable(lua, 0, 1);
  lua_pushcfunction(lua, Destroy);
  lua_setfield(lua, -2, "__gc");
  lua_setmetatable(lua, -2);
  // Pops the userdata and makes it upvalue 1, where Codec looks.
  luaL_setfuncs(lua, functions, 1);
  return 1;
}

}  // namespace Engine
