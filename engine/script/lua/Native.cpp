/*
 * Builds the global table `native` from the registry's chunks and answers what scripts do with the
 * classes in it. A dotted name becomes a path of nested tables, and a class is the table at its
 * end, with a metatable that carries the Class pointer. Reads that find nothing in that table go
 * to IndexClass, writes of new keys to AssignToClass and calls to Construct; all three get the
 * class back through ClassAt. OpenNative has to set the global before it adds anything, for
 * PushNamespace starts there.
 */
#include "engine/script/lua/Native.hpp"

#include "engine/reflect/Registry.hpp"
#include "engine/scene/Routine.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/modules/Guarded.hpp"

// What scripts see of the game: `native.View.LoginUIForm` and its like, and `hotfix`.

namespace reflect {
namespace {

using Engine::Guarded;

constexpr char classKey = 0;  // in a class table's metatable: the class

const Field* FindStatic(const Class& cls, std::string_view name) {
  for (auto& ancestor : Ancestors(cls))
    for (auto& field : ancestor.cls->fields)
      if (field.flags & Static && field.name == name) return &field;
  return nullptr;
}

/// Methods are looked for once, then stand in the class's table. Those of objects are functions here, also
/// those behind properties.
int IndexClass(lua_State* lua) {
  const Class& cls = ClassAt(lua, 1);
  std::string_view name = luaL_checkstring(lua, 2);
  if (const Field* field = FindStatic(cls, name)) {
    ReadField(lua, *field, nullptr, 0, 0);
    return 1;
  }
  for (auto& ancestor : Ancestors(cls)) {
    const Method* method = FindMethod(*ancestor.cls, std::string(name));
    if (!method || !(method->flags & IsProperty) || !(method->flags & Static)) continue;
    lua_settop(lua, 0);
    return CallOneOf(lua, {ancestor.cls, method, 1, true, nullptr});
  }
  bool found = false;
  for (auto& ancestor : Ancestors(cls)) {
    // EachName groups neighbours only, so overloads have to stand side by side in the class's
    // list. The first group found hides those of further ancestors. A constructor must be the
    // class's own, since an inherited one would make an object of the ancestor.
    EachName(ancestor.cls->methods, [&](const Method* first, int count) {
      if (found || first->name != name || (first->flags & Creates && ancestor.cls != &cls)) return;
      found = true;
      PushMethod(lua, {ancestor.cls, first, count, true, nullptr});
    });
  }
  if (!found) {
    if (name != "new") NoteMissing(lua, cls, 2);  // records have none
    return 0;
  }
  // Stored raw, for a plain assignment of a missing key would go to AssignToClass, which takes
  // static fields only. The function itself stays on top as the result.
  lua_pushvalue(lua, 2);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, 1);
  return 1;
}

int AssignToClass(lua_State* lua) {
  std::string_view name = luaL_checkstring(lua, 2);
  const Field* field = FindStatic(ClassAt(lua, 1), name);
  if (!field) throw ScriptError("no static field " + std::string(name));
  WriteField(lua, *field, static_cast<char*>(const_cast<void*>(field->fixed)), 3);
  return 0;
}

/// The new record's fields from the arguments, from 2 on.
void FillInOrder(lua_State* lua, const Class& cls, char* record) {
  // Statics and fields without a type use up no argument. With two usable fields and three
  // arguments the top is 4 and `given` ends at 4, so the check after the loop throws; with two
  // arguments the top is 3 and it passes.
  int given = 2;
  for (auto& field : cls.fields) {
    if (given > lua_gettop(lua)) return;
    if (field.flags & Static || !field.type) continue;
    if (lua_isnil(lua, given) && field.type->kind == Kind::Shared)
      throw ScriptError(std::string(field.name) + " must be there");
    Write(lua, given, *field.type, record + field.offset);
    ++given;
  }
  if (given <= lua_gettop(lua)) throw ScriptError(std::string(cls.name) + " has fewer fields");
}

/// Class(...) makes an object. A record without a constructor takes its first fields in their order, or a
/// table of any of them.
int Construct(lua_State* lua) {
  const Class& cls = ClassAt(lua, 1);
  if (cls.object) throw ScriptError(std::string(cls.name) + " lives on a node: node:Add(class)");
  if (*cls.id == typeid(Engine::Routine) && lua_isfunction(lua, 2)) {
    Engine::Routine routine = RoutineOf(lua, 2);
    PushResult(lua, *cls.value, &routine);
    return 1;
  }
  // This goes through IndexClass, so the constructor is found and stored like other methods. It
  // then takes the place of the class table: for Class(a, b) the stack turns from class, a, b, new
  // into new, a, b, and the call gets two arguments.
  if (lua_getfield(lua, 1, "new") == LUA_TFUNCTION) {
    lua_replace(lua, 1);
    lua_call(lua, lua_gettop(lua) - 1, 1);
    return 1;
  }
  lua_pop(lua, 1);
  auto made = MakeShared(cls);
  if (!made) throw ScriptError(std::string(cls.name) + " can't be made");
  if (lua_gettop(lua) == 2 && lua_istable(lua, 2)) {
    WriteFields(lua, 2, cls, made.get(), Manner::New);
  } else {
    FillInOrder(lua, cls, static_cast<char*>(made.get()));
  }
  PushObject(lua, cls, made.get(), made, nullptr);
  return 1;
}

/// Pushes the table of a dotted name below `native`, made as needed.
void PushNamespace(lua_State* lua, std::string_view path) {
  lua_getglobal(lua, "native");
  while (!path.empty()) {
    // For "View.LoginUIForm" the first turn cuts "View" and leaves "LoginUIForm"; the second finds
    // no dot, takes the whole and leaves nothing, as both minimums stop at the end of the path.
    auto dot = std::min(path.find('.'), path.size());
    std::string name(path.substr(0, dot));
    path.remove_prefix(std::min(dot + 1, path.size()));
    lua_pushstring(lua, name.c_str());
    // Raw, because a table on the way may already be a class, whose __index would look for a
    // member and whose __newindex would refuse the new table.
    if (lua_rawget(lua, -2) != LUA_TTABLE) {
      lua_pop(lua, 1);
      lua_newtable(lua);
      lua_pushstring(lua, name.c_str());
      lua_pushvalue(lua, -2);
      lua_rawset(lua, -4);
    }
    lua_remove(lua, -2);
  }
}

void AddClass(lua_State* lua, const Class& cls) {
  if (std::strchr(cls.name, '<')) return;  // scripts reach instances of templates by their objects
  StackMark before(lua);
  PushNamespace(lua, cls.name);
  lua_newtable(lua);
  int metatable = lua_gettop(lua);
  lua_pushlightuserdata(lua, const_cast<Class*>(&cls));
  lua_rawsetp(lua, metatable, &classKey);
  SetFunction(lua, metatable, "__call", Guarded<Construct>);
  SetFunction(lua, metatable, "__index", Guarded<IndexClass>);
  SetFunction(lua, metatable, "__newindex", Guarded<AssignToClass>);
  lua_setmetatable(lua, -2);
}

void AddEnum(lua_State* lua, const Enum& values) {
  StackMark before(lua);
  PushNamespace(lua, values.name);
  for (auto& constant : values.constants) {
    lua_pushstring(lua, constant.name);
    lua_pushinteger(lua, constant.value);
    lua_rawset(lua, -3);
  }
}

void AddFunctions(lua_State* lua, std::span<const Method> functions) {
  EachName(functions, [&](const Method* first, int count) {
    StackMark before(lua);
    std::string_view name = first->name;
    auto dot = name.rfind('.');
    PushNamespace(lua, dot == name.npos ? "" : name.substr(0, dot));
    lua_pushstring(lua, first->name + dot + 1);
    PushMethod(lua, {nullptr, first, count, false, nullptr});
    lua_rawset(lua, -3);
  });
}

int IsAlive(lua_State* lua) {
  lua_pushboolean(lua, IsAliveAt(lua, 1));
  return 1;
}

}  // namespace

const Class* FindClassAt(lua_State* lua, int index) {
  if (!lua_getmetatable(lua, index)) return nullptr;
  lua_rawgetp(lua, -1, &classKey);
  auto* cls = static_cast<const Class*>(lua_touserdata(lua, -1));
  lua_pop(lua, 2);
  return cls;
}

const Class& ClassAt(lua_State* lua, int index) {
  if (const Class* cls = FindClassAt(lua, index)) return *cls;
  throw ScriptError(std::string("class expected, got ") + luaL_typename(lua, index));
}

void SetFunction(lua_State* lua, int table, const char* name, lua_CFunction function) {
  // `table` has to be an absolute index, for the function pushed here would shift a relative one.
  lua_pushcfunction(lua, function);
  lua_setfield(lua, table, name);
}

// Either way the table is left on top. A new one is registered before the caller fills it, so a
// second request for the key meanwhile gets the same unfinished table.
bool BeginMetatable(lua_State* lua, const void* key) {
  if (lua_rawgetp(lua, LUA_REGISTRYINDEX, key) == LUA_TTABLE) return true;
  lua_pop(lua, 1);
  lua_newtable(lua);
  int table = lua_gettop(lua);
  SetFunction(lua, table, "__gc", CollectHandle);
  SetFunction(lua, table, "__eq", Guarded<EqualHandles>);
  lua_pushboolean(lua, false);  // scripts can't get at it, so its functions always see handles of their kind
  lua_setfield(lua, table, "__metatable");
  lua_pushvalue(lua, table);
  lua_rawsetp(lua, LUA_REGISTRYINDEX, key);
  return false;
}

void OpenNative(lua_State* lua) {
  lua_newtable(lua);
  lua_setglobal(lua, "native");
  for (auto* chunk : Chunks()) {
    for (auto* cls : chunk->classes) AddClass(lua, *cls);
    for (auto& values : chunk->enums) AddEnum(lua, values);
    AddFunctions(lua, chunk->functions);
  }
  lua_register(lua, "hotfix", Guarded<Hotfix>);
  lua_register(lua, "alive", IsAlive);
  // Substitutes::Call returns this same address when no script stands for the object.
  lua_pushlightuserdata(lua, &ScriptFunction::carryOn);
  lua_setglobal(lua, "carryOn");
}

}  // namespace reflect
