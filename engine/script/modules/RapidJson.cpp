/*
 * Turns JSON text into Lua values and back, working directly on the Lua stack. For decoding, the
 * reader's events go to a Builder that nests tables in place; for encoding, Write and WriteTable
 * call each other down through the value and stream it to a writer. Both directions share the null
 * marker and the list metatable, so an empty list survives the way there and back. OpenRapidJson
 * registers that metatable before scripts can call the functions.
 */
#include <cstdint>
#include <lua.hpp>
#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/NativeModules.hpp"

namespace Engine {

namespace {
// Holds in both directions: 100 nested levels pass, the 101st is refused. When encoding, it also
// ends the walk through a table that contains itself.
constexpr int deepest = 100;
constexpr char listMark[] = "rapidjson.array";

using Writer = rapidjson::Writer<rapidjson::StringBuffer>;

// A nil can't be stored in a table, so null is a light userdata with a null address, which
// compares equal to any other such one.
void PushNull(lua_State* lua) { lua_pushlightuserdata(lua, nullptr); }

/// Builds Lua values on the stack from the JSON reader's events: each list or object lies below its next
/// element.
class Builder : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, Builder> {
 public:
  explicit Builder(lua_State* state) : lua(state) {}

  bool Null() { return PushNull(lua), Store(); }
  bool Bool(bool value) { return lua_pushboolean(lua, value), Store(); }
  bool Int(int value) { return Int64(value); }
  bool Uint(unsigned value) { return Int64(value); }
  bool Int64(std::int64_t value) { return lua_pushinteger(lua, value), Store(); }
  // Lua integers are signed: 9223372036854775807 stays an integer, while 9223372036854775808 and
  // above become floats and may lose their last digits.
  bool Uint64(std::uint64_t value) {
    return std::in_range<std::int64_t>(value) ? Int64(static_cast<std::int64_t>(value))
                                              : Double(static_cast<double>(value));
  }
  bool Double(double value) { return lua_pushnumber(lua, value), Store(); }
  bool String(const char* text, rapidjson::SizeType size, bool) {
    return lua_pushlstring(lua, text, size), Store();
  }
  // The key waits on the stack until Store finds it below its value.
  bool Key(const char* text, rapidjson::SizeType size, bool) {
    return lua_pushlstring(lua, text, size), true;
  }
  bool StartObject() { return Start(); }
  bool EndObject(rapidjson::SizeType) { return End(); }
  bool StartArray() {
    if (!Start()) return false;
    luaL_setmetatable(lua, listMark);
    return true;
  }
  bool EndArray(rapidjson::SizeType) { return End(); }

 private:
  bool Start() {
    // Returning false makes the reader stop with kParseErrorTermination, which Decode reports as
    // too deep.
    if (++depth > deepest) return false;
    luaL_checkstack(lua, 4, nullptr);
    lua_newtable(lua);
    return true;
  }
  // The depth falls first, so that Store sees a finished outermost table as the result and looks
  // for no parent.
  bool End() {
    --depth;
    return Store();
  }
  /// Puts the value on top where it belongs: behind the key below it, or at the end of the list below it.
  bool Store() {
    // The outermost value stays on the stack, where Decode returns it.
    if (depth == 0) return true;
    // A key is a string, so a table right below the value can only be its list. In {"a":[5]}, 5
    // finds the list below it and becomes element 1; the closed list then finds "a" and goes into
    // the object.
    if (lua_istable(lua, -2)) {
      lua_rawseti(lua, -2, static_cast<lua_Integer>(lua_rawlen(lua, -2)) + 1);
    } else {
      lua_rawset(lua, -3);
    }
    return true;
  }

  lua_State* lua;
  int depth = 0;
};

int Decode(lua_State* lua) {
  std::size_t size = 0;
  const char* text = luaL_checklstring(lua, 1, &size);
  rapidjson::MemoryStream stream(text, size);
  Builder builder(lua);
  rapidjson::Reader reader;
  if (const auto result = reader.Parse(stream, builder); !result) {
    // Start is the only handler that returns false, so a termination can only mean the depth.
    const bool tooDeep = result.Code() == rapidjson::kParseErrorTermination;
    throw std::runtime_error(std::string("broken JSON: ") +
                             (tooDeep ? "nested too deeply" : GetParseError_En(result.Code())));
  }
  return 1;
}

void Write(lua_State* lua, Writer& json, int depth);

// The value must be a string or a number; lua_tolstring turns a number into a string in its own
// stack slot.
void WriteText(lua_State* lua, Writer& json, int index, bool key) {
  std::size_t size = 0;
  const char* text = lua_tolstring(lua, index, &size);
  const auto length = static_cast<rapidjson::SizeType>(size);
  if (key)
    json.Key(text, length);
  else
    json.String(text, length);
}

/// Whether the table on top counts as a list: it says so, or its keys are 1 to n and nothing else.
bool IsList(lua_State* lua) {
  if (lua_getmetatable(lua, -1)) {
    luaL_getmetatable(lua, listMark);
    const bool marked = lua_rawequal(lua, -1, -2);
    lua_pop(lua, 2);
    // The mark decides without a look at the keys; WriteTable then writes the positions up to the
    // length and leaves out named keys.
    if (marked) return true;
  }
  // {7, 8} has length 2 and 2 keys, a list; {7, 8, x = 9} has length 2 but 3 keys, an object. An
  // unmarked empty table is an object too.
  const auto length = lua_rawlen(lua, -1);
  lua_Unsigned keys = 0;
  for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) ++keys;
  return length > 0 && keys == length;
}

void WriteTable(lua_State* lua, Writer& json, int depth) {
  if (depth > deepest) throw std::runtime_error("the table is nested too deeply for JSON");
  luaL_checkstack(lua, 6, nullptr);
  if (IsList(lua)) {
    json.StartArray();
    const auto length = static_cast<lua_Integer>(lua_rawlen(lua, -1));
    for (lua_Integer i = 1; i <= length; ++i) {
      // A hole in a marked list gives nil here and is written as null.
      lua_rawgeti(lua, -1, i);
      Write(lua, json, depth);
      lua_pop(lua, 1);
    }
    json.EndArray();
    return;
  }
  json.StartObject();
  for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
    lua_pushvalue(lua, -2);  // Turning the key itself into text would confuse lua_next.
    // Numbers pass as well, so the key 5 becomes "5"; a boolean or table key is refused.
    if (!lua_isstring(lua, -1)) throw std::runtime_error("a JSON key is text or a number");
    WriteText(lua, json, -1, true);
    lua_pop(lua, 1);
    Write(lua, json, depth);
  }
  json.EndObject();
}

/// Writes the value on top and leaves it there.
void Write(lua_State* lua, Writer& json, int depth) {
  switch (lua_type(lua, -1)) {
    case LUA_TNIL:
      json.Null();
      break;
    case LUA_TBOOLEAN:
      json.Bool(lua_toboolean(lua, -1));
      break;
    case LUA_TSTRING:
      WriteText(lua, json, -1, false);
      break;
    case LUA_TTABLE:
      WriteTable(lua, json, depth + 1);
      break;
    case LUA_TNUMBER:
      // Integers keep all 64 bits, and the subtypes stay apart: 3 is written as 3, but 3.0 as 3.0.
      // Double returns false for infinities and for NaN.
      if (lua_isinteger(lua, -1)) {
        json.Int64(lua_tointeger(lua, -1));
      } else if (!json.Double(lua_tonumber(lua, -1))) {
        throw std::runtime_error("JSON has no infinite numbers");
      }
      break;
    case LUA_TLIGHTUSERDATA:
      if (!lua_touserdata(lua, -1)) {
        json.Null();
        break;
      }
      [[fallthrough]];
    default:
      throw std::runtime_error(std::string("JSON has no ") + luaL_typename(lua, -1));
  }
}

int Encode(lua_State* lua) {
  // An explicit nil is accepted and gives null; a call without arguments is an error.
  luaL_checkany(lua, 1);
  lua_settop(lua, 1);
  rapidjson::StringBuffer text;
  Writer json(text);
  Write(lua, json, 0);
  lua_pushlstring(lua, text.GetString(), text.GetSize());
  return 1;
}

int Array(lua_State* lua) {
  lua_settop(lua, 1);
  // Without a table it makes a new one. A given table is marked itself, not copied, and loses the
  // metatable it had.
  if (lua_isnil(lua, 1)) {
    lua_newtable(lua);
    lua_replace(lua, 1);
  }
  luaL_checktype(lua, 1, LUA_TTABLE);
  luaL_setmetatable(lua, listMark);
  return 1;
}
}  // namespace

int OpenRapidJson(lua_State* lua) {
  static constexpr luaL_Reg functions[] = {
      {"decode", Guarded<Decode>}, {"encode", Guarded<Encode>}, {"array", Array}, {nullptr, nullptr}};
  // The metatable stays in the registry under its name, so the stack copy can go.
  luaL_newmetatable(lua, listMark);
  lua_pop(lua, 1);
  luaL_newlib(lua, functions);
  PushNull(lua);
  lua_setfield(lua, -2, "null");
  return 1;
}

}  // namespace Engine
