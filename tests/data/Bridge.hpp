#pragma once
#include <lua.hpp>
#include <memory>
#include <string>
#include <string_view>

/// A Lua state with the codec as the game's scripts set it up. An error in Lua is a std::runtime_error here.
class Bridge {
 public:
  Bridge();
  std::string Encode(std::string_view message, std::string_view json) {
    return Call("ProtobufEncode", message, json);
  }
  std::string Decode(std::string_view message, std::string_view bytes) {
    return Call("ProtobufDecode", message, bytes);
  }
  /// What a chunk returns, as text.
  std::string Run(const std::string& chunk);

 private:
  std::string Call(const char* function, std::string_view one, std::string_view two);
  std::string Finish(int arguments, int results);
  std::unique_ptr<lua_State, decltype(&lua_close)> state;
};

/// The packed schemas that the build has made.
std::string PackedSchemas();
