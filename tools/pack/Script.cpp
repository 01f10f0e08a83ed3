#include "tools/pack/Script.hpp"

#include <algorithm>
#include <lua.hpp>
#include <stdexcept>
#include <vector>

namespace Pack {
namespace {

using rapidjson::Value;
using Allocator = rapidjson::Document::AllocatorType;

Value Text(lua_State* lua, int at, Allocator& memory) {
  std::size_t size = 0;
  const char* text = lua_tolstring(lua, at, &size);
  return Value(text, static_cast<rapidjson::SizeType>(size), memory);
}

/// Tables with a first element are lists, all others objects, their keys sorted: a result never depends on
/// the order in which Lua happens to keep them.
Value ToData(lua_State* lua, int at, Allocator& memory) {
  at = lua_absindex(lua, at);
  luaL_checkstack(lua, 8, "tables are nested too deeply");
  switch (lua_type(lua, at)) {
    case LUA_TBOOLEAN:
      return Value(lua_toboolean(lua, at) != 0);
    case LUA_TSTRING:
      return Text(lua, at, memory);
    case LUA_TNUMBER:
      return lua_isinteger(lua, at) ? Value(static_cast<std::int64_t>(lua_tointeger(lua, at)))
                                    : Value(static_cast<double>(lua_tonumber(lua, at)));
    case LUA_TTABLE:
      break;
    default:
      return Value();
  }
  if (auto count = static_cast<lua_Integer>(lua_rawlen(lua, at)); count > 0) {
    Value list(rapidjson::kArrayType);
    for (lua_Integer i = 1; i <= count; ++i) {
      lua_rawgeti(lua, at, i);
      list.PushBack(ToData(lua, -1, memory), memory);
      lua_pop(lua, 1);
    }
    return list;
  }
  Value object(rapidjson::kObjectType);
  lua_pushnil(lua);
  while (lua_next(lua, at)) {
    lua_pushvalue(lua, -2);
    Value key = Text(lua, -1, memory);
    lua_pop(lua, 1);
    object.AddMember(key, ToData(lua, -1, memory), memory);
    lua_pop(lua, 1);
  }
  std::sort(object.MemberBegin(), object.MemberEnd(), [](auto& a, auto& b) {
    return std::string_view(a.name.GetString(), a.name.GetStringLength()) <
           std::string_view(b.name.GetString(), b.name.GetStringLength());
  });
  return object;
}

int Files(lua_State* lua) {
  std::vector<std::string> names;
  std::error_code missing;
  for (auto& entry : std::filesystem::directory_iterator(luaL_checkstring(lua, 1), missing))
    names.push_back(entry.path().filename().string());
  std::ranges::sort(names);
  lua_newtable(lua);
  for (std::size_t i = 0; i < names.size(); ++i) {
    lua_pushstring(lua, names[i].c_str());
    lua_rawseti(lua, -2, static_cast<lua_Integer>(i + 1));
  }
  return 1;
}

int Exists(lua_State* lua) {
  lua_pushboolean(lua, std::filesystem::exists(luaL_checkstring(lua, 1)));
  return 1;
}

}  // namespace

Script::Script(const std::filesystem::path& content, const std::filesystem::path& toolFolder)
    : lua(luaL_newstate(), lua_close), tools(toolFolder) {
  luaL_openlibs(lua.get());
  lua_register(lua.get(), "files", Files);
  lua_register(lua.get(), "exists", Exists);
  lua_pushstring(lua.get(), content.string().c_str());
  lua_setglobal(lua.get(), "content");
  lua_pushstring(lua.get(), tools.string().c_str());
  lua_setglobal(lua.get(), "tools");
}

rapidjson::Document Script::Call(const std::string& name, const std::string& argument) {
  lua_State* state = lua.get();
  lua_settop(state, 0);
  lua_getglobal(state, name.c_str());
  bool failed = false;
  if (lua_isnil(state, -1)) {
    lua_settop(state, 0);
    failed = luaL_dofile(state, (tools / (name + ".lua")).string().c_str());
    if (!failed) {
      lua_pushvalue(state, -1);
      lua_setglobal(state, name.c_str());
    }
  }
  if (!failed) {
    lua_pushstring(state, argument.c_str());
    failed = lua_pcall(state, 1, 1, 0) != LUA_OK;
  }
  if (failed) throw std::runtime_error(lua_isstring(state, -1) ? lua_tostring(state, -1) : "a script failed");
  rapidjson::Document result;
  static_cast<Value&>(result) = ToData(state, -1, result.GetAllocator());
  return result;
}

}  // namespace Pack
