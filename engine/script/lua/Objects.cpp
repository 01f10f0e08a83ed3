/*
 * Makes one metatable for each class and serves the reads and writes of object members through it.
 * PushMetatable gathers the members of the class and its ancestors into a single table, which
 * IndexObject and AssignToObject share as their upvalue, so one raw lookup settles a name. A
 * function found there goes to the script as it is. A light pointer leads to a Member, which is
 * either a field, reached by its address, or a property, handled by calling its getter or setter.
 */
#include "engine/core/Log.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Native.hpp"
#include "engine/script/lua/SceneMethods.hpp"
#include "engine/script/modules/Guarded.hpp"

// Objects and their members.

namespace reflect {
namespace {

using Engine::Guarded;

/// What a property is read by, and its setter: Timestamp() and SetTimestamp(value).
Member Property(const Class& cls, const Method& read) {
  // Only a setter of the same class counts, not an inherited one. Without one `write.first` is
  // null, by which AssignToObject knows that the property can't be written.
  const Method* write = FindMethod(cls, std::string("Set") + read.name);
  return {nullptr, 0, {&cls, &read, 1, false, nullptr}, {&cls, write, write ? 1 : 0, false, nullptr}};
}

/// Methods by name as functions, fields and properties as pointers to their Member.
void PushMembers(lua_State* lua, const Class& cls) {
  lua_newtable(lua);
  int table = lua_gettop(lua);
  auto& ancestors = Ancestors(cls);
  // From the farthest ancestor to the class itself, so that the nearer member overwrites one of
  // the same name.
  for (auto ancestor = ancestors.rbegin(); ancestor != ancestors.rend(); ++ancestor) {
    const auto add = [&](const char* name, const Member& member) {
      auto& members = State::Of(lua).members;
      // The Lua table keeps the element's address, so the container in State must not move its
      // elements when it grows.
      members.push_back(member);
      lua_pushlightuserdata(lua, &members.back());
      lua_setfield(lua, table, name);
    };
    for (auto& field : ancestor->cls->fields) add(field.name, {&field, ancestor->offset});
    EachName(ancestor->cls->methods, [&](const Method* first, int count) {
      if (first->flags & IsProperty) return add(first->name, Property(*ancestor->cls, *first));
      PushMethod(lua, {ancestor->cls, first, count, false, nullptr});
      lua_setfield(lua, table, first->name);
    });
    if (*ancestor->cls->id == typeid(Engine::Node)) AddNodeMethods(lua, table);
  }
}

int IndexObject(lua_State* lua) {
  lua_settop(lua, 2);
  lua_pushvalue(lua, 2);
  const int found = lua_rawget(lua, lua_upvalueindex(1));
  if (found == LUA_TNIL) NoteMissing(lua, *HandleAt(lua, 1)->cls, 2);
  if (found != LUA_TLIGHTUSERDATA) return 1;
  auto& member = *static_cast<const Member*>(lua_touserdata(lua, 3));
  if (!member.field) {
    // The name and the Member go, which leaves the object alone on the stack, as for
    // object:Getter().
    lua_settop(lua, 1);
    return CallOneOf(lua, member.read);
  }
  auto* object = static_cast<char*>(AddressAt(lua, 1, *HandleAt(lua, 1)));
  ReadField(lua, *member.field, object, member.place, 1);
  return 1;
}

int AssignToObject(lua_State* lua) {
  lua_pushvalue(lua, 2);
  if (lua_rawget(lua, lua_upvalueindex(1)) != LUA_TLIGHTUSERDATA)
    throw ScriptError(std::string("no field ") + luaL_tolstring(lua, 2, nullptr));
  auto& [field, place, read, write] = *static_cast<const Member*>(lua_touserdata(lua, -1));
  if (!field) {
    if (!write.first) throw ScriptError(std::string("scripts can't write ") + read.first->name);
    // Turns object, name, value, Member into object, value, which is the stack of
    // object:SetTimestamp(value).
    lua_settop(lua, 3);
    lua_remove(lua, 2);
    return CallOneOf(lua, write);
  }
  auto* object = static_cast<char*>(AddressAt(lua, 1, *HandleAt(lua, 1)));
  auto* fixed = static_cast<char*>(const_cast<void*>(field->fixed));
  WriteField(lua, *field, field->flags & Static ? fixed : object + place + field->offset, 3);
  return 0;
}

}  // namespace

void ReadField(lua_State* lua, const Field& field, char* object, std::ptrdiff_t place, int self) {
  if (!field.type) throw ScriptError(std::string("scripts can't read ") + field.name);
  // Must come before the address is reckoned: for statics IndexClass passes a null object and 0 as
  // its index.
  if (field.flags & Static) return PushPart(lua, *field.type, const_cast<void*>(field.fixed));
  char* part = object + place + field.offset;
  PushPart(lua, *field.type, part);
  TieToParent(lua, self, place + field.offset, part);
}

void WriteField(lua_State* lua, const Field& field, char* address, int value) {
  if (!field.type || field.flags & Const) throw ScriptError(std::string("scripts can't write ") + field.name);
  Write(lua, value, *field.type, address);
}

void NoteMissing(lua_State* lua, const Class& cls, int name) {
  if (lua_type(lua, name) != LUA_TSTRING) return;
  const std::string full = std::string(cls.name) + "." + lua_tostring(lua, name);
  if (State::Of(lua).missing.insert(full).second)
    Engine::Log::Warning("a script asks for " + full + ", which isn't there");
}

void PushMetatable(lua_State* lua, const Class& cls) {
  if (BeginMetatable(lua, &cls)) return;
  int table = lua_gettop(lua);
  PushMembers(lua, cls);
  AddExtras(lua, cls, table, lua_gettop(lua));
  if (lua_getfield(lua, -1, "operator()") == LUA_TFUNCTION) {
    lua_setfield(lua, table, "__call");
  } else {
    lua_pop(lua, 1);
  }
  // Both closures get the same table: the copy goes to __index, the original to __newindex, and
  // the metatable is left on top.
  lua_pushvalue(lua, -1);
  lua_pushcclosure(lua, Guarded<IndexObject>, 1);
  lua_setfield(lua, table, "__index");
  lua_pushcclosure(lua, Guarded<AssignToObject>, 1);
  lua_setfield(lua, table, "__newindex");
  lua_pushstring(lua, cls.name);
  lua_setfield(lua, table, "__name");
}

}  // namespace reflect
