/*
 * Renders a value as JSON text, for scripts through the function that OpenLook returns and for C++
 * through Look. Write chooses by Lua type and calls itself for what a table contains, with one
 * less depth each time. Objects and classes of C++ are rendered elsewhere, and their finished JSON
 * is put in as it is.
 */
#include <lua.hpp>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <string>

#include "engine/script/Json.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/NativeModules.hpp"

namespace Engine {
namespace {

using Json = rapidjson::Writer<rapidjson::StringBuffer>;

void Write(Json& json, lua_State* lua, int index, int depth);

void WriteRaw(Json& json, const std::string& text) {
  // The writer uses the type just to check that keys are strings, so text of another type passes,
  // too.
  json.RawValue(text.data(), text.size(), rapidjson::kObjectType);
}

void WriteText(Json& json, lua_State* lua, int index) {
  std::size_t size = 0;
  // Pushes a new string and leaves the value itself unchanged, which WriteTable needs for its
  // keys.
  const char* text = luaL_tolstring(lua, index, &size);
  json.String(text, static_cast<rapidjson::SizeType>(size));
  lua_pop(lua, 1);
}

void WriteHandle(Json& json, lua_State* lua, int index, int depth) {
  const reflect::Handle* handle = reflect::HandleAt(lua, index);
  // An object that is gone must not be read through its address, so its text stands in for it.
  if (!handle || !reflect::IsAliveAt(lua, index)) return WriteText(json, lua, index);
  const reflect::Type* type = handle->cls ? handle->cls->value : handle->type;
  WriteRaw(json, Look(*type, reflect::AddressAt(lua, index, *handle), depth));
}

// The index must be absolute, since values are pushed before it is used again. At depth 1, {a =
// {1}} becomes an object in which the inner table is just its text.
void WriteTable(Json& json, lua_State* lua, int index, int depth) {
  if (depth <= 0) return WriteText(json, lua, index);
  const lua_Unsigned size = lua_rawlen(lua, index);
  // A table with a sequence is written as an array of that sequence, without its other keys. An
  // empty table becomes {}.
  if (size > 0) {
    json.StartArray();
    for (lua_Unsigned i = 1; i <= size; ++i) {
      lua_rawgeti(lua, index, static_cast<lua_Integer>(i));
      Write(json, lua, lua_gettop(lua), depth - 1);
      lua_pop(lua, 1);
    }
    json.EndArray();
    return;
  }
  json.StartObject();
  for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1)) {
    const int value = lua_gettop(lua);
    // Converting a number key in place would confuse lua_next, so the key is written from a copy.
    WriteText(json, lua, value - 1);
    Write(json, lua, value, depth - 1);
  }
  json.EndObject();
}

void Write(Json& json, lua_State* lua, int index, int depth) {
  // Each level of nesting leaves its values on the stack, so room is asked for anew.
  luaL_checkstack(lua, LUA_MINSTACK, nullptr);
  switch (lua_type(lua, index)) {
    case LUA_TNIL:
      json.Null();
      return;
    case LUA_TBOOLEAN:
      json.Bool(lua_toboolean(lua, index));
      return;
    case LUA_TNUMBER:
      if (lua_isinteger(lua, index)) {
        json.Int64(lua_tointeger(lua, index));
      } else if (!json.Double(lua_tonumber(lua, index))) {
        json.Null();  // JSON knows no infinity
      }
      return;
    case LUA_TTABLE:
      // A class is a table as well, so this test has to come first.
      if (const reflect::Class* cls = reflect::FindClassAt(lua, index))
        return WriteRaw(json, DumpClass(cls->name, depth));
      return WriteTable(json, lua, index, depth);
    case LUA_TUSERDATA:
      return WriteHandle(json, lua, index, depth);
    default:
      return WriteText(json, lua, index);
  }
}

int LookAt(lua_State* lua) {
  rapidjson::StringBuffer text;
  Json json(text);
  const auto depth = luaL_optinteger(lua, 2, unlimitedDepth);
  Write(json, lua, 1, static_cast<int>(depth));
  lua_pushlstring(lua, text.GetString(), text.GetSize());
  return 1;
}

}  // namespace

std::string Look(const Any& value, int depth) {
  const auto* table = value.Find<LuaTable>();
  // A table that is empty or whose environment has ended can't be pushed, and is shown by its C++
  // type instead.
  if (!table || !*table) {
    const reflect::Type* type = AnyAccess::TypeOf(value);
    return type ? Look(*type, AnyAccess::Value(value).get(), depth) : "null";
  }
  lua_State* lua = LuaTableAccess::Push(*table);
  const reflect::StackMark before(lua, -1);
  rapidjson::StringBuffer text;
  Json json(text);
  Write(json, lua, lua_gettop(lua), depth);
  return {text.GetString(), text.GetSize()};
}

int OpenLook(lua_State* lua) {
  lua_pushcfunction(lua, Guarded<LookAt>);
  return 1;
}

}  // namespace Engine
