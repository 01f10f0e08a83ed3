/*
 * Turns a Lua value into Lua source by walking it on the Lua stack. WriteTop chooses by type what
 * is on top; WriteTable fetches each value to the top, hands it back to WriteTop and pops it, so
 * tables nest by recursion. A throw on the way leaves the values pushed so far on the stack.
 */
#include "server/Written.hpp"

#include <algorithm>
#include <cmath>
#include <fmt/format.h>
#include <stdexcept>
#include <string_view>
#include <vector>

namespace Server {
namespace {

// The view points into Lua's own memory and holds while the string is in use there. Callers check
// for a string first, since lua_tolstring would turn a number key into text in place and confuse
// lua_next.
std::string_view TextAt(lua_State* lua, int index) {
  std::size_t size = 0;
  const char* text = lua_tolstring(lua, index, &size);
  return {text, size};
}

void WriteText(std::string_view content, std::string& text) {
  text += '"';
  for (const char c : content) {
    if (c == '"' || c == '\\') text += '\\';
    if (static_cast<unsigned char>(c) < ' ') {
      // Three digits keep a following digit apart: byte 1 before "1" becomes \0011, where \11
      // would be byte 11.
      text += fmt::format("\\{:03}", static_cast<int>(c));
    } else {
      text += c;
    }
  }
  text += '"';
}

// Comparison goes by the members in their order, so isText puts numbers before texts.
struct Key {
  bool isText = false;
  lua_Integer number = 0;
  std::string_view text;
  auto operator<=>(const Key&) const = default;
};

/// The keys of the table on top of the stack, numbers first.
std::vector<Key> KeysOf(lua_State* lua) {
  std::vector<Key> keys;
  for (lua_pushnil(lua); lua_next(lua, -2); lua_pop(lua, 1)) {
    const bool isText = lua_type(lua, -2) == LUA_TSTRING;
    if (!isText && !lua_isinteger(lua, -2))
      throw std::runtime_error("a table with odd keys can't be written");
    keys.push_back(isText ? Key{true, 0, TextAt(lua, -2)} : Key{false, lua_tointeger(lua, -2), {}});
  }
  // Lua promises no order for its walk; sorting makes the text depend on the content alone.
  if (!std::ranges::is_sorted(keys)) std::ranges::sort(keys);
  return keys;
}

void WriteTop(lua_State* lua, std::string& text);

void WriteTable(lua_State* lua, std::string& text) {
  luaL_checkstack(lua, 8, "a table is nested too deep");
  text += '{';
  for (const Key& key : KeysOf(lua)) {
    text += '[';
    if (key.isText) {
      WriteText(key.text, text);
      lua_pushlstring(lua, key.text.data(), key.text.size());
    } else {
      text += fmt::format_int(key.number).c_str();
      lua_pushinteger(lua, key.number);
    }
    text += "]=";
    // This replaces the key with its value, without asking metamethods, and the table lies right
    // below.
    lua_rawget(lua, -2);
    WriteTop(lua, text);
    lua_pop(lua, 1);
    text += ",\n";
  }
  text += '}';
}

void WriteNumber(lua_State* lua, std::string& text) {
  if (lua_isinteger(lua, -1)) {
    text += fmt::format_int(lua_tointeger(lua, -1)).c_str();
    return;
  }
  const double value = lua_tonumber(lua, -1);
  if (!std::isfinite(value)) throw std::runtime_error("an endless number can't be written");
  // Hexadecimal keeps each bit and the float type: 3.0 becomes 0x1.8p+1, while the integer 3 stays
  // 3.
  text += fmt::format("{:a}", value);
}

/// Writes what is on top of the stack.
void WriteTop(lua_State* lua, std::string& text) {
  switch (lua_type(lua, -1)) {
    case LUA_TBOOLEAN:
      text += lua_toboolean(lua, -1) ? "true" : "false";
      return;
    case LUA_TNUMBER:
      return WriteNumber(lua, text);
    case LUA_TSTRING:
      return WriteText(TextAt(lua, -1), text);
    case LUA_TTABLE:
      return WriteTable(lua, text);
    default:
      throw std::runtime_error(fmt::format("a {} can't be written", luaL_typename(lua, -1)));
  }
}

}  // namespace

std::string Written(lua_State* lua, int index) {
  std::string text;
  lua_pushvalue(lua, index);
  WriteTop(lua, text);
  lua_pop(lua, 1);
  return text;
}

}  // namespace Server
