#include <algorithm>
#include <cstring>
#include <utility>

#include "engine/reflect/Registry.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/SceneMethods.hpp"
#include "engine/script/modules/Guarded.hpp"

// What scripts see of the game: `native.View.LoginUIForm` and its like, their members, and `hotfix`.

namespace reflect {
namespace {

using Engine::Guarded;

constexpr char classKey = 0;  // in a class table's metatable: the class

// Calls.

bool IsFree(const Method& method) { return method.flags & (Static | Creates); }

/// Whether nil will do. Handles and functions say themselves when they are none; a missing row would end the
/// game.
bool TakesNone(const Method& method, int parameter) {
  const Kind kind = method.types[parameter]->kind;
  return method.optional >> parameter & 1 || kind == Kind::Pointer || kind == Kind::Ref ||
         kind == Kind::Weak || kind == Kind::RecordText || kind == Kind::Optional || kind == Kind::Function ||
         kind == Kind::Any || kind == Kind::Table;
}

/// Whether the arguments on the stack suit the method; the first may be its object.
bool Suits(lua_State* lua, const Class* owner, const Method& method, bool rounded) {
  int first = IsFree(method) ? 1 : 2;
  if (first == 2 && !IsObjectAt(lua, 1, *owner)) return false;
  if (method.count != lua_gettop(lua) - first + 1) return false;
  for (int i = 0; i < method.count; ++i) {
    const bool suits =
        lua_isnil(lua, first + i) ? TakesNone(method, i) : Fits(lua, first + i, *method.types[i], rounded);
    if (!suits) return false;
  }
  return true;
}

const Method& Choose(lua_State* lua, const Overloads& overloads) {
  std::span methods(overloads.first, static_cast<std::size_t>(overloads.count));
  // With a single one, the conversions say best what is wrong.
  if (methods.size() == 1 && methods[0].call && lua_gettop(lua) >= methods[0].count + !IsFree(methods[0]))
    return methods[0];
  for (bool rounded : {false, true})
    for (const Method& method : methods)
      if (method.call && Suits(lua, overloads.owner, method, rounded)) return method;
  throw ScriptError("no " + std::string(methods[0].name) + " that takes these arguments");
}

bool IsFilled(const Method& method, int parameter) {
  return method.filled >> parameter & 1 && method.types[parameter]->kind == Kind::List;
}

/// Of the parameters that the method writes to, those of which a script has only a copy: it gets them back
/// behind the result.
bool IsWritten(const Method& method, int parameter) {
  return method.filled >> parameter & 1 && method.types[parameter]->kind <= Kind::Text;
}

void* TakeArgument(lua_State* lua, int index, const Method& method, int parameter, Room& room) {
  const Type& type = *method.types[parameter];
  const bool isNone = lua_isnil(lua, index);
  if (isNone && !TakesNone(method, parameter))
    throw ScriptError(std::string(type.cls ? type.cls->name : "value") + " expected, got nil");
  if (IsFilled(method, parameter) && lua_type(lua, index) == LUA_TSTRING)
    throw ScriptError("table expected, for the method writes to it");
  if (!isNone || !(method.optional >> parameter & 1)) return Take(lua, index, type, room);
  void* none = room.Take(type.size);
  Make(type, none);
  room.Keep(type, none);
  return none;
}

/// A table that stands for a list which the method has written to gets what that holds now.
void GiveBack(lua_State* lua, int index, const Type& type, void* list) {
  if (!lua_istable(lua, index)) return;
  Elements elements(type, list);
  const auto before = lua_rawlen(lua, index);
  for (std::size_t i = 0; i < std::max<std::size_t>(elements.Size(), before); ++i) {
    if (i < elements.Size()) {
      PushCopy(lua, *type.element, elements[i]);
    } else {
      lua_pushnil(lua);
    }
    lua_rawseti(lua, index, static_cast<lua_Integer>(i) + 1);
  }
}

/// Pushes what the method has written to such parameters. A script that stands in the method's place passes
/// it on to its own caller, even when it returns something else.
int PushWritten(lua_State* lua, const Overloads& overloads, const Method& method, void* const* arguments) {
  int pushed = 0;
  for (int i = 0; i < method.count; ++i) {
    if (!IsWritten(method, i)) continue;
    void* const* outer = overloads.slot ? overloads.slot->Running() : nullptr;
    if (outer) Assign(*method.types[i], outer[i + !IsFree(method)], arguments[i]);
    PushCopy(lua, *method.types[i], arguments[i]);
    ++pushed;
  }
  return pushed;
}

/// When the result is one of the arguments, the script gets back what it gave.
bool PushArgumentAgain(lua_State* lua, const Method& method, void* const* arguments, const void* result) {
  for (int i = 0; i < method.count; ++i) {
    if (arguments[i] != result) continue;
    lua_pushvalue(lua, i + 1 + !IsFree(method));
    return true;
  }
  return false;
}

int PushReturned(lua_State* lua, const Method& method, void* const* arguments, void* result) {
  if (method.flags & Creates) {
    auto& made = *static_cast<std::shared_ptr<void>*>(result);
    PushObject(lua, *method.result->cls, made.get(), made, nullptr);
  } else if (method.flags & Reference) {
    if (PushArgumentAgain(lua, method, arguments, *static_cast<void**>(result))) return 1;
    PushPart(lua, *method.result, *static_cast<void**>(result));
    if (!IsFree(method)) KeepParent(lua, 1);
  } else {
    PushResult(lua, *method.result, result);
  }
  return 1;
}

/// A routine reaches its slot when it starts, not when it is made.
Engine::Routine PassWhenStarted(Slot* slot, Engine::Routine routine) {
  slot->passing = true;
  co_await routine;
}

int CallOneOf(lua_State* lua, const Overloads& overloads) {
  const Method& method = Choose(lua, overloads);
  int first = IsFree(method) ? 1 : 2;
  void* object = IsFree(method) ? nullptr : ObjectAt(lua, 1, *overloads.owner);
  Room room;
  void* arguments[16];
  if (method.count > std::size(arguments)) throw ScriptError("too many parameters");
  for (int i = 0; i < method.count; ++i) arguments[i] = TakeArgument(lua, first + i, method, i, room);

  static constinit const Type address{.size = sizeof(void*)};
  static constinit const Type owner{.size = sizeof(std::shared_ptr<void>), .drop = [](void* p) {
                                      std::destroy_at(static_cast<std::shared_ptr<void>*>(p));
                                    }};
  const Type* type = method.flags & Creates ? &owner : method.flags & Reference ? &address : method.result;
  void* result = type ? room.Take(type->size) : nullptr;
  // The mark is for this call only, and is taken back if the call never reached the slot.
  struct Passing {
    Slot* slot;
    ~Passing() {
      if (slot) slot->passing = false;
    }
  } passing{overloads.slot};
  if (overloads.slot) overloads.slot->passing = true;
  method.call(object, arguments, result, overloads.exact);
  for (int i = 0; i < method.count; ++i)
    if (IsFilled(method, i)) GiveBack(lua, first + i, *method.types[i], arguments[i]);
  if (!type) return PushWritten(lua, overloads, method, arguments);
  room.Keep(*type, result);
  if (overloads.slot && type == method.result && *type->id == typeid(Engine::Routine)) {
    auto& routine = *static_cast<Engine::Routine*>(result);
    routine = PassWhenStarted(overloads.slot, std::move(routine));
  }
  const int pushed = PushReturned(lua, method, arguments, result);
  return pushed + PushWritten(lua, overloads, method, arguments);
}

/// object:Method(...), Class.Method(object, ...) and Class.StaticMethod(...).
int CallMethod(lua_State* lua) {
  return CallOneOf(lua, *static_cast<const Overloads*>(lua_touserdata(lua, lua_upvalueindex(1))));
}

void PushMethod(lua_State* lua, const Overloads& overloads) {
  auto& all = State::Of(lua).overloads;
  all.push_back(overloads);
  lua_pushlightuserdata(lua, &all.back());
  lua_pushcclosure(lua, Guarded<CallMethod>, 1);
}

/// Calls `use` with each group of methods of one name.
template <class Use>
void EachName(std::span<const Method> methods, const Use& use) {
  for (std::size_t i = 0; i < methods.size();) {
    std::size_t end = i + 1;
    while (end < methods.size() && !std::strcmp(methods[end].name, methods[i].name)) ++end;
    use(&methods[i], static_cast<int>(end - i));
    i = end;
  }
}

// Objects.

const Method* FindMethod(const Class& cls, const std::string& name) {
  const auto found = std::ranges::find(cls.methods, name, &Method::name);
  return found == cls.methods.end() ? nullptr : &*found;
}

/// What a property is read by, and its setter: Timestamp() and SetTimestamp(value).
Member Property(const Class& cls, const Method& read) {
  const Method* write = FindMethod(cls, std::string("Set") + read.name);
  return {nullptr, 0, {&cls, &read, 1, false, nullptr}, {&cls, write, write ? 1 : 0, false, nullptr}};
}

/// Methods by name as functions, fields and properties as pointers to their Member.
void PushMembers(lua_State* lua, const Class& cls) {
  lua_newtable(lua);
  int table = lua_gettop(lua);
  auto& ancestors = Ancestors(cls);
  for (auto ancestor = ancestors.rbegin(); ancestor != ancestors.rend(); ++ancestor) {
    const auto add = [&](const char* name, const Member& member) {
      auto& members = State::Of(lua).members;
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

void ReadField(lua_State* lua, const Field& field, char* object, std::ptrdiff_t place, int self) {
  if (!field.type) throw ScriptError(std::string("scripts can't read ") + field.name);
  if (field.flags & Static) return PushPart(lua, *field.type, const_cast<void*>(field.fixed));
  char* part = object + place + field.offset;
  PushPart(lua, *field.type, part);
  TieToParent(lua, self, place + field.offset, part);
}

void WriteField(lua_State* lua, const Field& field, char* address, int value) {
  if (!field.type || field.flags & Const) throw ScriptError(std::string("scripts can't write ") + field.name);
  Write(lua, value, *field.type, address);
}

int IndexObject(lua_State* lua) {
  lua_settop(lua, 2);
  if (lua_rawget(lua, lua_upvalueindex(1)) != LUA_TLIGHTUSERDATA) return 1;
  auto& member = *static_cast<const Member*>(lua_touserdata(lua, 2));
  if (!member.field) {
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
    lua_settop(lua, 3);
    lua_remove(lua, 2);
    return CallOneOf(lua, write);
  }
  auto* object = static_cast<char*>(AddressAt(lua, 1, *HandleAt(lua, 1)));
  auto* fixed = static_cast<char*>(const_cast<void*>(field->fixed));
  WriteField(lua, *field, field->flags & Static ? fixed : object + place + field->offset, 3);
  return 0;
}

// Containers and functions.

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

void SetFunction(lua_State* lua, int table, const char* name, lua_CFunction function) {
  lua_pushcfunction(lua, function);
  lua_setfield(lua, table, name);
}

/// True when the metatable under this key was there already.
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

// Classes.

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
    EachName(ancestor.cls->methods, [&](const Method* first, int count) {
      if (found || first->name != name || (first->flags & Creates && ancestor.cls != &cls)) return;
      found = true;
      PushMethod(lua, {ancestor.cls, first, count, true, nullptr});
    });
  }
  if (!found) return 0;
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
    auto dot = std::min(path.find('.'), path.size());
    std::string name(path.substr(0, dot));
    path.remove_prefix(std::min(dot + 1, path.size()));
    lua_pushstring(lua, name.c_str());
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

// Replacing.

struct Replaceable {
  const Class* cls;
  const Method* method;
  Slot* slot;
};

/// The class's own method, or the nearest inherited one. Of several overloads `number` says which.
Replaceable FindReplaceable(const Class& cls, std::string_view name, lua_Integer number) {
  for (auto& ancestor : Ancestors(cls)) {
    for (auto& method : ancestor.cls->methods) {
      if (method.name != name || (method.flags & Creates && ancestor.cls != &cls)) continue;
      Slot* slot = SlotOf(*ancestor.cls, method);  // none where default arguments are left out
      if (slot && --number <= 0) return {ancestor.cls, &method, slot};
    }
  }
  throw ScriptError("nothing to replace: " + std::string(cls.name) + "." + std::string(name));
}

/// The bits of the parameters that the method writes to, `this` being the first.
std::uint32_t WrittenBy(const Method& method) {
  std::uint32_t written = 0;
  for (int i = 0; i < method.count; ++i)
    if (IsWritten(method, i)) written |= 1u << (i + !IsFree(method));
  return written;
}

/// hotfix(Class, "Method", function or nil [, number among overloads]) gives the original. "new" is the
/// constructor.
int Hotfix(lua_State* lua) {
  lua_settop(lua, 4);
  auto [cls, method, slot] =
      FindReplaceable(ClassAt(lua, 1), luaL_checkstring(lua, 2), luaL_optinteger(lua, 4, 1));
  if (!lua_isnil(lua, 3)) luaL_checktype(lua, 3, LUA_TFUNCTION);
  State& state = State::Of(lua);
  if (lua_isnil(lua, 3)) {
    slot->replacement = nullptr;
    state.filled.erase(slot);
  } else {
    auto made = std::make_unique<const Replacement>(HoldFunction(lua, 3), TypesOf(*slot), WrittenBy(*method),
                                                    (method->flags & MayBeNone) != 0);
    slot->replacement = made.get();
    state.filled[slot] = std::move(made);
  }
  if (method->flags & Creates) return 0;
  PushMethod(lua, {cls, method, 1, true, slot});
  return 1;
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

void PushMetatable(lua_State* lua, const Class& cls) {
  if (BeginMetatable(lua, &cls)) return;
  int table = lua_gettop(lua);
  PushMembers(lua, cls);
  if (lua_getfield(lua, -1, "operator()") == LUA_TFUNCTION) {
    lua_setfield(lua, table, "__call");
  } else {
    lua_pop(lua, 1);
  }
  lua_pushvalue(lua, -1);
  lua_pushcclosure(lua, Guarded<IndexObject>, 1);
  lua_setfield(lua, table, "__index");
  lua_pushcclosure(lua, Guarded<AssignToObject>, 1);
  lua_setfield(lua, table, "__newindex");
  lua_pushstring(lua, cls.name);
  lua_setfield(lua, table, "__name");
}

void PushMetatable(lua_State* lua, const Type& type) {
  if (BeginMetatable(lua, &type)) return;
  int table = lua_gettop(lua);
  if (type.callable) return SetFunction(lua, table, "__call", Guarded<CallFunction>);
  SetFunction(lua, table, "__index", Guarded<IndexContainer>);
  SetFunction(lua, table, "__newindex", Guarded<AssignToContainer>);
  SetFunction(lua, table, "__len", Guarded<SizeOfContainer>);
  SetFunction(lua, table, "__pairs", Guarded<PairsOfContainer>);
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
  lua_pushlightuserdata(lua, &ScriptFunction::carryOn);
  lua_setglobal(lua, "carryOn");
}

}  // namespace reflect
