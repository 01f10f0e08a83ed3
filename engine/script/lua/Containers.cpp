#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Native.hpp"
#include "engine/script/modules/Guarded.hpp"

// Containers behave as tables do; functions can be called.

namespace reflect {
namespace {

using Engine::Guarded;

/// Pushes the element of the container at 1 under the key at 2; nothing when there is none.
int IndexContainer(lua_State* lua) {
  const Handle& handle = *HandleAt(lua, 1);
  void* element = FindElement(lua, *handle.type, AddressAt(lua, 1, handle), 2);
  if (!element) return 0;
  if (handle.type->kind == Kind::Set) {
    lua_pushboolean(lua, true);
  } else {
    PushPart(lua, *handle.type->element, element);
    TieToContainer(lua, 1, 2, element);
  }
  return 1;
}

void AssignToList(lua_State* lua, const Type& type, void* list) {
  Elements elements(type, list);
  auto size = static_cast<lua_Integer>(elements.Size());
  auto index = luaL_checkinteger(lua, 2);
  if (index < 1 || index > size + 1) throw ScriptError("there is no place " + std::to_string(index));
  if (lua_isnil(lua, 3) && (index > size || elements.Erase(static_cast<std::size_t>(index) - 1))) return;
  void* element = elements.Reach(static_cast<std::size_t>(index) - 1);
  if (!element) throw ScriptError("the list is full");
  Write(lua, 3, *type.element, element);
}

int AssignToContainer(lua_State* lua) {
  const Handle& handle = *HandleAt(lua, 1);
  void* address = AddressAt(lua, 1, handle);
  if (handle.type->kind == Kind::List) {
    AssignToList(lua, *handle.type, address);
    return 0;
  }
  Room room;
  void* key = Take(lua, 2, *handle.type->key, room);
  if (lua_isnil(lua, 3) || (handle.type->kind == Kind::Set && !lua_toboolean(lua, 3))) {
    handle.type->container->remove(address, key);
    return 0;
  }
  void* element = handle.type->container->insert(address, key);
  if (handle.type->kind == Kind::Map) Write(lua, 3, *handle.type->element, element);
  return 0;
}

int SizeOfContainer(lua_State* lua) {
  const Handle& handle = *HandleAt(lua, 1);
  lua_pushinteger(lua, static_cast<lua_Integer>(SizeOf(*handle.type, AddressAt(lua, 1, handle))));
  return 1;
}

int NextInList(lua_State* lua) {
  lua_Integer next = lua_tointeger(lua, 2) + 1;
  lua_settop(lua, 1);
  lua_pushinteger(lua, next);
  return IndexContainer(lua) ? 2 : 0;
}

/// A loop may remove what it meets, so it goes by the keys that were there when it began.
int NextInMap(lua_State* lua) {
  constexpr int keys = lua_upvalueindex(1), place = lua_upvalueindex(2);
  for (;;) {
    lua_settop(lua, 1);
    lua_pushinteger(lua, lua_tointeger(lua, place) + 1);
    lua_copy(lua, -1, place);
    if (lua_rawget(lua, keys) == LUA_TNIL) return 0;
    if (IndexContainer(lua)) return 2;
  }
}

int PairsOfContainer(lua_State* lua) {
  const Handle& handle = *HandleAt(lua, 1);
  const Type& type = *handle.type;
  if (type.kind == Kind::List) {
    lua_pushcfunction(lua, Guarded<NextInList>);
  } else {
    void* address = AddressAt(lua, 1, handle);
    lua_newtable(lua);
    const void* key = nullptr;
    void* value;
    for (lua_Integer i = 1; type.container->next(address, key, value); ++i) {
      PushCopy(lua, *type.key, const_cast<void*>(key));
      lua_rawseti(lua, -2, i);
    }
    lua_pushinteger(lua, 0);
    lua_pushcclosure(lua, Guarded<NextInMap>, 2);
  }
  lua_pushvalue(lua, 1);
  return 2;
}

int CallFunction(lua_State* lua) {
  const Handle& handle = *HandleAt(lua, 1);
  const Callable& callable = *handle.type->callable;
  void* function = AddressAt(lua, 1, handle);
  Room room;
  void* arguments[16];
  std::size_t count = callable.types.size();
  if (count > std::size(arguments)) throw ScriptError("too many parameters");
  for (std::size_t i = 0; i < count; ++i) {
    if (!callable.types[i]) throw ScriptError("scripts can't call this");
    arguments[i] = Take(lua, static_cast<int>(i) + 2, *callable.types[i], room);
  }
  if (!callable.result) {
    callable.call(function, arguments, nullptr);
    return 0;
  }
  void* result = room.Take(callable.result->size);
  callable.call(function, arguments, result);
  room.Keep(*callable.result, result);
  PushResult(lua, *callable.result, result);
  return 1;
}

}  // namespace

void PushMetatable(lua_State* lua, const Type& type) {
  if (BeginMetatable(lua, &type)) return;
  int table = lua_gettop(lua);
  if (type.callable) return SetFunction(lua, table, "__call", Guarded<CallFunction>);
  SetFunction(lua, table, "__index", Guarded<IndexContainer>);
  SetFunction(lua, table, "__newindex", Guarded<AssignToContainer>);
  SetFunction(lua, table, "__len", Guarded<SizeOfContainer>);
  SetFunction(lua, table, "__pairs", Guarded<PairsOfContainer>);
}

}  // namespace reflect
