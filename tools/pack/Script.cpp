#include "tools/pack/Script.hpp"

#include <algorithm>
#include <lua.hpp>
#include <stdexcept>
#include <vector>

#include "engine/core/Files.hpp"
#include "engine/script/modules/Guarded.hpp"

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

int Read(lua_State* lua) {
  const char* path = luaL_checkstring(lua, 1);
  const auto text = Engine::Files::Read(path);
  if (!text) throw std::runtime_error(std::string(path) + " can't be read");
  lua_pushlstring(lua, text->data(), text->size());
  return 1;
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

/// A name that no script has set yet is that of one of the packer's scripts.
constexpr const char* findScripts = R"(
  local tools = ...
  pairs = dofile(tools .. "/../ordered.lua")
  setmetatable(_G, { __index = function(all, name)
    local path = tools .. "/" .. name .. ".lua"
    if not exists(path) then return nil end
    local made = dofile(path)
    rawset(all, name, made)
    return made
  end })
)";

}  // namespace

Script::Script(const Folders& folders) : lua(luaL_newstate(), lua_close) {
  lua_State* state = lua.get();
  luaL_openlibs(state);
  lua_gc(state, LUA_GCGEN, 0, 0);  // nearly all that layouts and drawings make is soon garbage
  lua_register(state, "read", Engine::Guarded<Read>);
  lua_register(state, "files", Files);
  lua_register(state, "exists", Exists);
  lua_pushstring(state, folders.content.string().c_str());
  lua_setglobal(state, "content");
  lua_pushstring(state, folders.rows.string().c_str());
  lua_setglobal(state, "rows");
  luaL_loadstring(state, findScripts);
  lua_pushstring(state, folders.tools.string().c_str());
  lua_call(state, 1, 0);
}

rapidjson::Document Script::Call(const std::string& name) {
  lua_State* state = lua.get();
  lua_settop(state, 0);
  // Through a chunk, so that errors while loading the script are caught too.
  bool failed = luaL_loadstring(state, ("return " + name + "()").c_str()) || lua_pcall(state, 0, 1, 0);
  if (failed) throw std::runtime_error(lua_isstring(state, -1) ? lua_tostring(state, -1) : "a script failed");
  rapidjson::Document result;
  static_cast<Value&>(result) = ToData(state, -1, result.GetAllocator());
  return result;
}

}  // namespace Pack
