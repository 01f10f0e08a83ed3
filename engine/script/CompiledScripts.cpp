/*
 * Keeps compiled Lua chunks in one map behind one lock, by module and with a 128-bit hash of their
 * text. Add compiles long texts in an interpreter of its own, and Find returns a chunk only while
 * the hash of the given text still matches, so a changed script gets null.
 */
#include "engine/script/CompiledScripts.hpp"

#include <lua.hpp>
#include <map>
#include <mutex>
#include <xxhash.h>

#include "engine/core/Immortal.hpp"

namespace Engine {
namespace {

struct Chunk {
  XXH128_hash_t text;
  std::shared_ptr<const std::string> code;
};
std::mutex chunksLock;
Immortal<std::map<std::string, Chunk>> chunks;  // by module

int Append(lua_State*, const void* part, std::size_t size, void* code) {
  static_cast<std::string*>(code)->append(static_cast<const char*>(part), size);
  return 0;
}

}  // namespace

void CompiledScripts::Add(const std::string& module, std::string_view text) {
  constexpr std::size_t worthIt = 20'000;
  if (text.size() < worthIt) return;
  const std::unique_ptr<lua_State, decltype(&lua_close)> lua(luaL_newstate(), lua_close);
  if (!lua || luaL_loadbufferx(lua.get(), text.data(), text.size(), ("@" + module).c_str(), "t") != LUA_OK)
    return;
  std::string code;
  // False keeps the debug information, so errors in the loaded chunk still name script and line.
  lua_dump(lua.get(), Append, &code, false);
  // Locked only now, so that compiling doesn't hold up other threads.
  std::lock_guard hold(chunksLock);
  chunks.value[module] = {XXH3_128bits(text.data(), text.size()),
                          std::make_shared<std::string>(std::move(code))};
}

std::shared_ptr<const std::string> CompiledScripts::Find(const std::string& module, std::string_view text) {
  std::lock_guard hold(chunksLock);
  const auto found = chunks.value.find(module);
  if (found == chunks.value.end()) return nullptr;
  const auto& [known, code] = found->second;
  return XXH128_isEqual(known, XXH3_128bits(text.data(), text.size())) ? code : nullptr;
}

}  // namespace Engine
