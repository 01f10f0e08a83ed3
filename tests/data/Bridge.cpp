#include "tests/data/Bridge.hpp"

#include <fstream>
#include <sstream>
#include <stdexcept>

#include "engine/script/modules/NativeModules.hpp"

namespace {
std::string ReadFile(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("can't read " + path);
  return (std::ostringstream() << file.rdbuf()).str();
}
}  // namespace

std::string PackedSchemas() { return ReadFile(GENERATED "/schema/messages.pb"); }

Bridge::Bridge() : state(luaL_newstate(), lua_close) {
  lua_State* lua = state.get();
  luaL_openlibs(lua);
  luaL_requiref(lua, "pb", Engine::OpenPb, 0);
  luaL_requiref(lua, "rapidjson", Engine::OpenRapidJson, 0);
  lua_settop(lua, 0);
  lua_register(lua, "ReadSchemas", [](lua_State* to) {
    const std::string schemas = PackedSchemas();
    lua_pushlstring(to, schemas.data(), schemas.size());
    return 1;
  });
  Run(ReadFile(SOURCES "/content/lua/protobuf.lua.txt"));
  Run("LoadProtobuf(false)");
}

std::string Bridge::Run(const std::string& chunk) {
  if (luaL_loadbuffer(state.get(), chunk.data(), chunk.size(), "=test") != LUA_OK) return Finish(-1, 0);
  return Finish(0, 1);
}

std::string Bridge::Call(const char* function, std::string_view one, std::string_view two) {
  lua_State* lua = state.get();
  lua_getglobal(lua, function);
  lua_pushlstring(lua, one.data(), one.size());
  lua_pushlstring(lua, two.data(), two.size());
  return Finish(2, 1);
}

std::string Bridge::Finish(int arguments, int results) {
  lua_State* lua = state.get();
  const bool failed = arguments < 0 || lua_pcall(lua, arguments, results, 0) != LUA_OK;
  std::size_t size = 0;
  const char* text = luaL_tolstring(lua, -1, &size);
  std::string result(text, size);
  lua_settop(lua, 0);
  if (failed) throw std::runtime_error(result);
  return result;
}
