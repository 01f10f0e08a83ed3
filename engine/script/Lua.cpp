#include "engine/script/Lua.hpp"

#include <cstdlib>
#include <optional>
#include <unordered_map>

#include "engine/script/CompiledScripts.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Watchdog.hpp"
#include "engine/script/modules/Guarded.hpp"

namespace Engine {
namespace {

using reflect::Manner;
using reflect::StackMark;

struct TextHash {
  using is_transparent = void;
  std::size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
};
template <class T>
using ByName = std::unordered_map<std::string, T, TextHash, std::equal_to<>>;

/// A script that takes too much is interrupted; C++, which uses the same memory, always gets what it asks
/// for. Only a single text or table of that size is refused.
void* Allocate(void* data, void* block, std::size_t before, std::size_t size) {
  auto& state = *static_cast<reflect::State*>(data);
  if (!block) before = 0;  // it tells the kind of object then
  if (size > reflect::Watchdog::memoryLimit) return nullptr;
  void* changed = nullptr;
  if (size == 0) {
    std::free(block);
  } else if (changed = std::realloc(block, size); !changed) {
    return nullptr;
  }
  state.memory += size - before;
  if (size > before && state.memory > reflect::Watchdog::memoryLimit)
    reflect::Watchdog::CheckMemory(state.memory);
  return changed;
}

/// An error that no script can catch, for C++ has asked for what failed.
int Throw(lua_State* lua) {
  const char* message = lua_tostring(lua, -1);
  throw reflect::ScriptError(message ? message : "an error without a message");
}

/// Binary chunks could break the interpreter, so scripts load text only.
int LoadText(lua_State* lua) {
  lua_settop(lua, 4);
  bool scoped = !lua_isnil(lua, 4);
  std::size_t size;
  const char* chunk = luaL_checklstring(lua, 1, &size);
  if (luaL_loadbufferx(lua, chunk, size, luaL_optstring(lua, 2, chunk), "t") != LUA_OK) {
    lua_pushnil(lua);
    lua_insert(lua, -2);
    return 2;
  }
  if (scoped) {
    lua_pushvalue(lua, 4);
    lua_setupvalue(lua, -2, 1);
  }
  return 1;
}

void Remove(lua_State* lua, const char* table, std::initializer_list<const char*> names) {
  lua_getglobal(lua, table);
  for (const char* name : names) {
    lua_pushnil(lua);
    lua_setfield(lua, -2, name);
  }
  lua_pop(lua, 1);
}

/// Calls the function of the library that the first upvalue holds, while it is watched that the coroutine
/// ends.
int RunWatched(lua_State* lua, lua_State* coroutine) {
  lua_pushvalue(lua, lua_upvalueindex(1));
  lua_insert(lua, 1);
  std::optional<reflect::Watchdog> watchdog;
  if (coroutine) watchdog.emplace(coroutine, true);
  lua_call(lua, lua_gettop(lua) - 1, LUA_MULTRET);
  return lua_gettop(lua);
}

int Resume(lua_State* lua) { return RunWatched(lua, lua_tothread(lua, 1)); }
int ResumeWrapped(lua_State* lua) { return RunWatched(lua, lua_tothread(lua, lua_upvalueindex(2))); }

int Wrap(lua_State* lua) {
  lua_pushvalue(lua, lua_upvalueindex(1));
  lua_insert(lua, 1);
  lua_call(lua, lua_gettop(lua) - 1, 1);
  lua_getupvalue(lua, -1, 1);  // its coroutine
  lua_pushcclosure(lua, ResumeWrapped, 2);
  return 1;
}

void WatchCoroutines(lua_State* lua) {
  lua_getglobal(lua, LUA_COLIBNAME);
  for (auto& [name, function] : {luaL_Reg{"resume", Resume}, luaL_Reg{"wrap", Wrap}}) {
    lua_getfield(lua, -1, name);
    lua_pushcclosure(lua, function, 1);
    lua_setfield(lua, -2, name);
  }
  lua_pop(lua, 1);
}

/// Without what reads files, runs programs or loads machine code: scripts do such things through the game.
void OpenLibraries(lua_State* lua) {
  static constexpr luaL_Reg libraries[] = {
      {LUA_GNAME, luaopen_base},          {LUA_LOADLIBNAME, luaopen_package}, {LUA_TABLIBNAME, luaopen_table},
      {LUA_STRLIBNAME, luaopen_string},   {LUA_MATHLIBNAME, luaopen_math},    {LUA_UTF8LIBNAME, luaopen_utf8},
      {LUA_COLIBNAME, luaopen_coroutine}, {LUA_OSLIBNAME, luaopen_os},        {LUA_DBLIBNAME, luaopen_debug}};
  for (auto& library : libraries) {
    luaL_requiref(lua, library.name, library.func, 1);
    lua_pop(lua, 1);
  }
  Remove(lua, LUA_GNAME, {"dofile", "loadfile"});
  Remove(lua, LUA_LOADLIBNAME, {"loadlib", "searchpath", "path", "cpath"});
  Remove(lua, LUA_STRLIBNAME, {"dump"});
  Remove(lua, LUA_OSLIBNAME, {"execute", "exit", "getenv", "remove", "rename", "setlocale", "tmpname"});
  lua_getglobal(lua, LUA_DBLIBNAME);
  lua_getfield(lua, -1, "traceback");
  lua_newtable(lua);
  lua_insert(lua, -2);
  lua_setfield(lua, -2, "traceback");
  lua_setglobal(lua, LUA_DBLIBNAME);
  lua_pop(lua, 1);
  lua_register(lua, "load", LoadText);
  WatchCoroutines(lua);
}

}  // namespace

struct Lua::Inside {
  std::shared_ptr<reflect::State> state = std::make_shared<reflect::State>();
  lua_State* lua = lua_newstate(Allocate, state.get());
  std::vector<Loader> loaders;
  std::unordered_map<const reflect::Class*, ByName<std::shared_ptr<void>>> rows;
  ByName<std::vector<std::string>> names;
  ByName<std::map<std::string, std::string>> nameMaps;

  /// The searcher behind `require`.
  static int Search(lua_State* lua) {
    auto& inside = *static_cast<Inside*>(lua_touserdata(lua, lua_upvalueindex(1)));
    std::string module = luaL_checkstring(lua, 1);
    for (auto& loader : inside.loaders) {
      auto source = loader(module);
      if (!source) continue;
      const auto compiled = CompiledScripts::Find(module, *source);
      const std::string& chunk = compiled ? *compiled : *source;
      if (luaL_loadbufferx(lua, chunk.data(), chunk.size(), ("@" + module).c_str(), compiled ? "b" : "t") !=
          LUA_OK)
        throw reflect::ScriptError(lua_tostring(lua, -1));
      return 1;
    }
    lua_pushstring(lua, ("no loader knows '" + module + "'").c_str());
    return 1;
  }

  /// Only modules in C++ and the loaders answer `require`.
  void SetSearchers() {
    StackMark before(lua);
    lua_getglobal(lua, LUA_LOADLIBNAME);
    lua_getfield(lua, -1, "searchers");
    lua_rawgeti(lua, -1, 1);  // the one for package.preload
    lua_newtable(lua);
    lua_insert(lua, -2);
    lua_rawseti(lua, -2, 1);
    lua_pushlightuserdata(lua, this);
    lua_pushcclosure(lua, Guarded<Search>, 1);
    lua_rawseti(lua, -2, 2);
    lua_setfield(lua, -3, "searchers");
  }

  /// A row from its global; none when there is no such table.
  std::shared_ptr<void> Make(const reflect::Class& cls, const std::string& name) {
    StackMark before(lua);
    if (reflect::GetGlobal(lua, name.c_str()) != LUA_TTABLE) return nullptr;
    auto row = reflect::MakeShared(cls);
    Fill(cls, name, row.get());
    return row;
  }

  /// Fills a row anew; false when its table is gone.
  bool Refill(const reflect::Class& cls, const std::string& name, void* row) {
    StackMark before(lua);
    if (reflect::GetGlobal(lua, name.c_str()) != LUA_TTABLE) return false;
    Fill(cls, name, row);
    return true;
  }

  /// From the table on the top.
  void Fill(const reflect::Class& cls, const std::string& name, void* row) {
    state->row = name;
    const std::shared_ptr<void> forget(nullptr, [this](void*) { state->row.clear(); });
    reflect::WriteFields(lua, lua_gettop(lua), cls, row, Manner::Lenient);
  }
};

Lua::Lua() : inside(std::make_unique<Inside>()) {
  lua_State* lua = inside->lua;
  if (!lua) throw std::bad_alloc();
  lua_atpanic(lua, Throw);
  inside->state->lua = lua;
  *static_cast<reflect::State**>(lua_getextraspace(lua)) = inside->state.get();
  OpenLibraries(lua);
  inside->SetSearchers();
  reflect::OpenNative(lua);
}

Lua::~Lua() {
  for (auto& [slot, replacement] : inside->state->filled)
    if (slot->replacement == replacement.get()) slot->replacement = nullptr;
  inside->state->filled.clear();
  inside->state->lua = nullptr;  // what C++ still holds is gone from here on
  lua_close(inside->lua);
}

void Lua::AddLoader(Loader loader) { inside->loaders.push_back(std::move(loader)); }

void Lua::AddModule(const std::string& name, int (*open)(lua_State*)) {
  StackMark before(inside->lua);
  luaL_getsubtable(inside->lua, LUA_REGISTRYINDEX, LUA_PRELOAD_TABLE);
  lua_pushcfunction(inside->lua, open);
  lua_setfield(inside->lua, -2, name.c_str());
}

void Lua::Run(std::string_view chunk, const std::string& name, const LuaTable& globals) {
  lua_State* lua = inside->lua;
  StackMark before(lua);
  if (luaL_loadbufferx(lua, chunk.data(), chunk.size(), ("=" + name).c_str(), "t") != LUA_OK)
    throw reflect::ScriptError(lua_tostring(lua, -1));
  if (globals) {
    LuaTableAccess::Push(lua, globals);
    lua_setupvalue(lua, -2, 1);
  }
  reflect::Call(lua, 0, 0);
}

LuaTable Lua::Globals() const {
  StackMark before(inside->lua);
  lua_pushglobaltable(inside->lua);
  return LuaTableAccess::Make(inside->lua, -1);
}

LuaTable Lua::NewScope() const {
  lua_State* lua = inside->lua;
  StackMark before(lua);
  lua_newtable(lua);
  lua_newtable(lua);
  lua_pushglobaltable(lua);
  lua_setfield(lua, -2, "__index");
  lua_setmetatable(lua, -2);
  return LuaTableAccess::Make(lua, -1);
}

std::vector<Any> Lua::Call(const std::string& table, const std::string& function,
                           const std::vector<Any>& arguments) {
  lua_State* lua = inside->lua;
  StackMark before(lua);
  int first = lua_gettop(lua) + 2;
  if (reflect::GetGlobal(lua, table.c_str()) != LUA_TTABLE ||
      reflect::GetField(lua, -1, function.c_str()) != LUA_TFUNCTION)
    throw reflect::ScriptError("no function " + table + "." + function);
  for (auto& argument : arguments) reflect::PushAny(lua, argument);
  reflect::Call(lua, static_cast<int>(arguments.size()), LUA_MULTRET);
  std::vector<Any> results;
  for (int i = first; i <= lua_gettop(lua); ++i) results.push_back(reflect::AnyAt(lua, i));
  return results;
}

std::shared_ptr<void> Lua::FindRow(const reflect::Class& cls, std::string_view name) {
  auto& rows = inside->rows[&cls];
  if (auto found = rows.find(name); found != rows.end()) return found->second;
  std::string key(name);
  auto row = inside->Make(cls, key);
  if (row) rows.emplace(std::move(key), row);
  return row;
}

const std::vector<std::string>& Lua::Names(std::string_view name) {
  if (auto found = inside->names.find(name); found != inside->names.end()) return found->second;
  std::string key(name);
  return inside->names[key] = Globals().Get<std::vector<std::string>>(key);
}

const std::map<std::string, std::string>& Lua::NameMap(std::string_view name) {
  if (auto found = inside->nameMaps.find(name); found != inside->nameMaps.end()) return found->second;
  std::string key(name);
  return inside->nameMaps[key] = Globals().Get<std::map<std::string, std::string>>(key);
}

void Lua::RefreshRows() {
  for (auto& [cls, rows] : inside->rows)
    std::erase_if(
        rows, [this, cls = cls](auto& row) { return !inside->Refill(*cls, row.first, row.second.get()); });
  for (auto& [name, list] : inside->names) list = Globals().Get<std::vector<std::string>>(name);
  for (auto& [name, map] : inside->nameMaps) map = Globals().Get<std::map<std::string, std::string>>(name);
}

void Lua::Tick() { lua_gc(inside->lua, LUA_GCSTEP, 0); }

}  // namespace Engine
