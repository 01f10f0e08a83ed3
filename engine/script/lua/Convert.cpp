#include "engine/script/lua/Convert.hpp"

#include <set>

#include "engine/core/Geometry.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/reflect/Any.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Routine.hpp"
#include "engine/script/lua/Function.hpp"

namespace reflect {
namespace {

using Engine::Any;
using Engine::AnyAccess;
using Engine::RecordText;

[[noreturn]] void Refuse(lua_State* lua, int index, const char* wanted) {
  throw ScriptError(std::string(wanted) + " expected, got " + luaL_typename(lua, index));
}

void PushText(lua_State* lua, std::string_view text) { lua_pushlstring(lua, text.data(), text.size()); }

void PushBytes(lua_State* lua, const Type& type, const void* value) {
  Elements bytes(type, value);
  lua_pushlstring(lua, bytes.Size() ? static_cast<const char*>(bytes[0]) : "", bytes.Size());
}

/// An owner of the object that a pointer of any kind names, if it has one.
std::shared_ptr<void> OwnerOf(const Type& type, const void* pointer) {
  if (type.kind == Kind::Shared) return *static_cast<const std::shared_ptr<void>*>(pointer);
  if (type.kind == Kind::Weak) return static_cast<const std::weak_ptr<void>*>(pointer)->lock();
  return nullptr;
}

/// The types that cross as themselves. False for objects by value, containers and functions.
bool PushSimple(lua_State* lua, const Type& type, void* value, Lease* lease) {
  switch (type.kind) {
    case Kind::Bool:
      lua_pushboolean(lua, *static_cast<bool*>(value));
      return true;
    case Kind::Int:
      lua_pushinteger(lua, GetInt(type, value));
      return true;
    case Kind::Float:
      lua_pushnumber(lua, GetFloat(type, value));
      return true;
    case Kind::Text:
    case Kind::TextView:
      PushText(lua, GetText(type, value));
      return true;
    case Kind::Literal:
      lua_pushstring(lua, *static_cast<const char**>(value));
      return true;
    case Kind::RecordText:
      if (static_cast<RecordText*>(value)->IsNull()) {
        lua_pushnil(lua);
      } else {
        PushText(lua, GetText(type, value));
      }
      return true;
    case Kind::Pointer:
    case Kind::Shared:
    case Kind::Weak:
    case Kind::Unique:
    case Kind::Ref:
      if (type.cls) {
        PushObject(lua, *type.cls, Pointee(type, value), OwnerOf(type, value), lease);
      } else {
        lua_pushnil(lua);
      }
      return true;
    case Kind::Any:
      PushAny(lua, *static_cast<Any*>(value));
      return true;
    case Kind::Table:
      Engine::LuaTableAccess::Push(lua, *static_cast<Engine::LuaTable*>(value));
      return true;
    default:
      return false;
  }
}

void PushOwned(lua_State* lua, const Type& type, std::shared_ptr<void> value) {
  void* address = value.get();
  if (type.kind != Kind::Object) return PushContainer(lua, type, address, std::move(value), nullptr);
  if (!type.cls) return lua_pushnil(lua);
  PushObject(lua, *type.cls, address, std::move(value), nullptr);
}

/// C++ may look at such a text for ever, so it stays.
const std::string& Keep(std::string text) {
  static std::set<std::string> kept;
  return *kept.insert(std::move(text)).first;
}

void WriteText(lua_State* lua, int index, const Type& type, void* value) {
  if (type.kind == Kind::RecordText && lua_isnil(lua, index)) {
    *static_cast<RecordText*>(value) = RecordText();
    return;
  }
  if (const Handle* bytes = HandleAt(lua, index); bytes && bytes->type && IsBytes(*bytes->type)) {
    PushBytes(lua, *bytes->type, AddressAt(lua, index, *bytes));
    lua_replace(lua, index);
  }
  if (lua_type(lua, index) != LUA_TSTRING) Refuse(lua, index, "string");
  std::size_t size;
  const char* text = lua_tolstring(lua, index, &size);
  switch (type.kind) {
    case Kind::Text:
      static_cast<std::string*>(value)->assign(text, size);
      break;
    case Kind::RecordText:
      *static_cast<RecordText*>(value) = std::string(text, size);
      break;
    case Kind::TextView:
      *static_cast<std::string_view*>(value) = Keep({text, size});
      break;
    default:
      *static_cast<const char**>(value) = Keep({text, size}).c_str();
      break;
  }
}

/// For an argument the script's own text is good enough.
void* ViewText(lua_State* lua, int index, const Type& type, void* raw) {
  std::size_t size;
  const char* text = lua_tolstring(lua, index, &size);
  if (type.kind == Kind::Literal) return new (raw) const char*(text);
  return new (raw) std::string_view(text, size);
}

void WritePointer(lua_State* lua, int index, const Type& type, void* value) {
  bool none = lua_isnil(lua, index);
  if (!type.cls) throw ScriptError("scripts don't know this type");
  switch (type.kind) {
    case Kind::Pointer:
      *static_cast<void**>(value) = none ? nullptr : ObjectAt(lua, index, *type.cls);
      return;
    case Kind::Ref: {
      // What was destroyed reads as none, as in C++.
      none |= IsObjectAt(lua, index, *type.cls) && !IsAliveAt(lua, index);
      void* object = none ? nullptr : ObjectAt(lua, index, *type.cls);
      Engine::RefAccess::Set(value, object, object ? type.cls->object(object) : nullptr);
      return;
    }
    case Kind::Unique:
      throw ScriptError("scripts can't give objects away");
    default:
      break;
  }
  std::shared_ptr<void> object;
  if (lua_istable(lua, index) && (object = MakeShared(*type.cls))) {
    WriteFields(lua, index, *type.cls, object.get(), Manner::New);
  } else if (!none) {
    object = SharedAt(lua, index, *type.cls);
  }
  if (type.kind == Kind::Shared) {
    *static_cast<std::shared_ptr<void>*>(value) = std::move(object);
  } else {
    *static_cast<std::weak_ptr<void>*>(value) = object;
  }
}

void WriteList(lua_State* lua, int index, const Type& type, void* list, Manner manner) {
  Elements elements(type, list);
  auto size = lua_rawlen(lua, index);
  for (lua_Unsigned i = 0; i < size; ++i) {
    void* element = elements.Reach(i);
    if (!element) throw ScriptError("too many elements");
    lua_rawgeti(lua, index, static_cast<lua_Integer>(i) + 1);
    Write(lua, lua_gettop(lua), *type.element, element, manner);
    lua_pop(lua, 1);
  }
}

void WriteMap(lua_State* lua, int index, const Type& type, void* map, Manner manner) {
  const Container& c = *type.container;
  // A set may be written as a list.
  bool list = type.kind == Kind::Set && lua_rawlen(lua, index) > 0;
  for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1)) {
    int value = lua_gettop(lua);
    Room room;
    lua_pushvalue(lua, list ? value : value - 1);  // lua_next wants its key unchanged
    void* element = c.insert(map, Take(lua, value + 1, *type.key, room));
    lua_settop(lua, value);
    if (type.kind == Kind::Map) Write(lua, value, *type.element, element, manner);
  }
}

void WriteContainer(lua_State* lua, int index, const Type& type, void* value, Manner manner) {
  if (IsBytes(type) && lua_type(lua, index) == LUA_TSTRING) {
    std::size_t size;
    const char* bytes = lua_tolstring(lua, index, &size);
    Elements elements(type, value);
    elements.Clear();
    for (std::size_t i = 0; i < size; ++i) *static_cast<char*>(elements.Reach(i)) = bytes[i];
    return;
  }
  const Handle* handle = HandleAt(lua, index);
  if (handle && handle->type == &type) {
    if (!Assign(type, value, AddressAt(lua, index, *handle))) throw ScriptError("this can't be copied");
    return;
  }
  if (!lua_istable(lua, index)) Refuse(lua, index, "table");
  // The table may name elements of this very container, so they stay until all are read.
  Room room;
  void* made = room.Take(type.size);
  Make(type, made);
  room.Keep(type, made);
  if (type.kind == Kind::List) {
    WriteList(lua, index, type, made, manner);
  } else {
    WriteMap(lua, index, type, made, manner);
  }
  Drop(type, value);
  MoveInto(type, value, made);
}

void WriteObject(lua_State* lua, int index, const Type& type, void* value, Manner manner) {
  if (!type.cls) throw ScriptError("scripts don't know this type");
  if (*type.id == typeid(Engine::Routine) && lua_isfunction(lua, index)) {
    *static_cast<Engine::Routine*>(value) = RoutineOf(lua, index);
  } else if (lua_istable(lua, index)) {
    WriteFields(lua, index, *type.cls, value, manner);
  } else if (!Assign(type, value, ObjectAt(lua, index, *type.cls))) {
    throw ScriptError(std::string(type.cls->name) + " can't be copied");
  }
}

void WriteFunction(lua_State* lua, int index, const Type& type, void* value) {
  const Handle* handle = HandleAt(lua, index);
  if (handle && handle->type == &type) {
    Assign(type, value, AddressAt(lua, index, *handle));
    return;
  }
  if (!lua_isnil(lua, index) && !lua_isfunction(lua, index)) Refuse(lua, index, "function");
  if (lua_isnil(lua, index)) return Reset(type, value);
  auto script = HoldFunction(lua, index);
  Drop(type, value);
  type.callable->wrap(value, std::move(script));
}

void WriteKind(lua_State* lua, int index, const Type& type, void* value, Manner manner) {
  switch (type.kind) {
    case Kind::Bool:
      if (!lua_isboolean(lua, index)) Refuse(lua, index, "boolean");
      *static_cast<bool*>(value) = lua_toboolean(lua, index);
      return;
    case Kind::Int:
      if (lua_type(lua, index) != LUA_TNUMBER) Refuse(lua, index, "number");
      SetInt(
          type, value,
          lua_isinteger(lua, index) ? lua_tointeger(lua, index) : Engine::ToInt64(lua_tonumber(lua, index)));
      return;
    case Kind::Float:
      if (lua_type(lua, index) != LUA_TNUMBER) Refuse(lua, index, "number");
      SetFloat(type, value, lua_tonumber(lua, index));
      return;
    case Kind::Text:
    case Kind::TextView:
    case Kind::Literal:
    case Kind::RecordText:
      return WriteText(lua, index, type, value);
    case Kind::Pointer:
    case Kind::Shared:
    case Kind::Weak:
    case Kind::Unique:
    case Kind::Ref:
      return WritePointer(lua, index, type, value);
    case Kind::Optional:
      type.container->clear(value);
      if (!lua_isnil(lua, index)) Write(lua, index, *type.element, type.container->append(value), manner);
      return;
    case Kind::List:
    case Kind::Map:
    case Kind::Set:
      return WriteContainer(lua, index, type, value, manner);
    case Kind::Function:
      return WriteFunction(lua, index, type, value);
    case Kind::Any:
      *static_cast<Any*>(value) = AnyAt(lua, index);
      return;
    case Kind::Table:
      *static_cast<Engine::LuaTable*>(value) = Engine::LuaTableAccess::Make(lua, index);
      return;
    case Kind::Object:
      return WriteObject(lua, index, type, value, manner);
  }
}

}  // namespace

void PushAny(lua_State* lua, const Any& any) {
  const Type* type = AnyAccess::TypeOf(any);
  if (!type) return lua_pushnil(lua);
  if (!PushSimple(lua, *type, AnyAccess::Value(any).get(), nullptr))
    PushOwned(lua, *type, AnyAccess::Value(any));
}

Any AnyAt(lua_State* lua, int index) {
  switch (lua_type(lua, index)) {
    case LUA_TNIL:
      return {};
    case LUA_TBOOLEAN:
      return lua_toboolean(lua, index) != 0;
    case LUA_TNUMBER:
      if (lua_isinteger(lua, index)) return std::int64_t{lua_tointeger(lua, index)};
      return double{lua_tonumber(lua, index)};
    case LUA_TSTRING:
      return std::string(lua_tostring(lua, index), lua_rawlen(lua, index));
    case LUA_TTABLE:
      return Engine::LuaTableAccess::Make(lua, index);
    case LUA_TFUNCTION:
      throw ScriptError("a function can't be sent as a value");
    default:
      break;
  }
  const Handle* handle = HandleAt(lua, index);
  if (!handle) Refuse(lua, index, "value");
  void* address = AddressAt(lua, index, *handle);
  if (handle->cls) {
    if (handle->cls->object) return AnyAccess::OfScene(*handle->cls->object(address));
    if (handle->owner || handle->cls->share)
      return AnyAccess::OfShared(*handle->cls, SharedAt(lua, index, *handle->cls));
  }
  const Type& type = handle->cls ? *handle->cls->value : *handle->type;
  auto copy = CopyToHeap(type, address);
  if (!copy) throw ScriptError("this can't be copied");
  return AnyAccess::Make(type, std::move(copy));
}

void PushArgument(lua_State* lua, const Type* type, void* value, Lease& lease) {
  if (!type) return lua_pushnil(lua);  // scripts can't know it
  if (PushSimple(lua, *type, value, &lease)) return;
  if (type->kind == Kind::Object) {
    if (!type->cls) return lua_pushnil(lua);
    PushObject(lua, *type->cls, value, nullptr, &lease);
  } else if (type->kind == Kind::Function) {
    PushOwned(lua, *type, CopyToHeap(*type, value));  // mostly kept, to be called later
  } else if (type->kind == Kind::Optional) {
    if (type->container->size(value) == 0) return lua_pushnil(lua);
    PushArgument(lua, type->element, type->container->at(value, 0), lease);
  } else if (IsBytes(*type)) {
    PushBytes(lua, *type, value);
  } else {
    PushContainer(lua, *type, value, nullptr, &lease);
  }
}

void PushPart(lua_State* lua, const Type& type, void* value) {
  if (PushSimple(lua, type, value, nullptr)) return;
  if (type.kind == Kind::Optional) {
    if (SizeOf(type, value) == 0) return lua_pushnil(lua);
    // What it holds may vanish at any time, so the script gets its own.
    return PushCopy(lua, *type.element, type.container->at(value, 0));
  }
  if (type.kind != Kind::Object) return PushContainer(lua, type, value, nullptr, nullptr);
  if (!type.cls) return lua_pushnil(lua);
  PushObject(lua, *type.cls, value, nullptr, nullptr);
}

void PushResult(lua_State* lua, const Type& type, void* value) {
  if (PushSimple(lua, type, value, nullptr)) return;
  if (type.kind == Kind::Optional) {
    if (type.container->size(value) == 0) return lua_pushnil(lua);
    return PushResult(lua, *type.element, type.container->at(value, 0));
  }
  if (IsBytes(type)) return PushBytes(lua, type, value);
  auto kept = MoveToHeap(type, value);
  if (!kept) throw ScriptError("scripts can't keep this result");
  PushOwned(lua, type, std::move(kept));
}

void PushCopy(lua_State* lua, const Type& type, void* value) {
  if (PushSimple(lua, type, value, nullptr)) return;
  if (auto copy = CopyToHeap(type, value)) return PushOwned(lua, type, std::move(copy));
  PushPart(lua, type, value);
}

bool Fits(lua_State* lua, int index, const Type& type, bool rounded) {
  int given = lua_type(lua, index);
  switch (type.kind) {
    case Kind::Bool:
      return given == LUA_TBOOLEAN;
    case Kind::Int:
      return rounded ? given == LUA_TNUMBER : lua_isinteger(lua, index);
    case Kind::Float:
      return given == LUA_TNUMBER;
    case Kind::Text:
    case Kind::TextView:
    case Kind::Literal:
      return given == LUA_TSTRING;
    case Kind::RecordText:
      return given == LUA_TSTRING || given == LUA_TNIL;
    case Kind::Pointer:
    case Kind::Shared:
    case Kind::Weak:
    case Kind::Unique:
    case Kind::Ref:
      return given == LUA_TNIL || (type.cls && IsObjectAt(lua, index, *type.cls));
    case Kind::Optional:
      return given == LUA_TNIL || Fits(lua, index, *type.element, rounded);
    case Kind::Object:
      return given == LUA_TTABLE || (type.cls && IsObjectAt(lua, index, *type.cls)) ||
             (given == LUA_TFUNCTION && *type.id == typeid(Engine::Routine));
    case Kind::Function:
      return given == LUA_TFUNCTION || given == LUA_TNIL;
    case Kind::Table:
      return given == LUA_TTABLE;
    case Kind::Any:
      return true;
    default:
      break;
  }
  const Handle* handle = HandleAt(lua, index);
  return given == LUA_TTABLE || (handle && handle->type == &type) || (given == LUA_TSTRING && IsBytes(type));
}

void* TakeInto(lua_State* lua, int index, const Type& type, void* raw) {
  if (const Handle* handle = HandleAt(lua, index)) {
    if (type.kind == Kind::Object && type.cls) return ObjectAt(lua, index, *type.cls);
    if (handle->type == &type) return AddressAt(lua, index, *handle);
  }
  if (!raw || !Make(type, raw)) Refuse(lua, index, type.cls ? type.cls->name : "object");
  try {
    Write(lua, index, type, raw);
  } catch (...) {
    Drop(type, raw);
    throw;
  }
  return raw;
}

void* Take(lua_State* lua, int index, const Type& type, Room& room) {
  if (type.kind <= Kind::Float) {  // by far the most frequent, and nothing to destroy
    void* number = room.Take(type.size);
    WriteKind(lua, index, type, number, Manner::Strict);
    return number;
  }
  if ((type.kind == Kind::Literal || type.kind == Kind::TextView) && lua_type(lua, index) == LUA_TSTRING)
    return ViewText(lua, index, type, room.Take(type.size));
  const Handle* handle = HandleAt(lua, index);
  bool live = handle && (type.kind == Kind::Object || handle->type == &type);
  void* raw = live ? nullptr : room.Take(type.size);
  void* value = TakeInto(lua, index, type, raw);
  if (value == raw) room.Keep(type, raw);
  return value;
}

void Write(lua_State* lua, int index, const Type& type, void* value, Manner manner) {
  if (manner != Manner::Lenient) return WriteKind(lua, lua_absindex(lua, index), type, value, manner);
  if (lua_isnil(lua, index)) return Reset(type, value);
  try {
    WriteKind(lua, lua_absindex(lua, index), type, value, manner);
  } catch (const ScriptError& e) {
    Reset(type, value);
    const std::string& row = State::Of(lua).row;
    if (!row.empty()) Engine::Log::Warning("the table " + row + " has a value that isn't read: " + e.what());
  }
}

void WriteFields(lua_State* lua, int index, const Class& cls, void* object, Manner manner) {
  luaL_checkstack(lua, 4, nullptr);
  const int fixed = manner == Manner::New ? Static : Static | Const;
  for (auto& [owner, place] : Ancestors(cls)) {
    for (auto& field : owner->fields) {
      if (field.flags & fixed || !field.type) continue;
      int type = GetField(lua, index, field.name);
      if (type != LUA_TNIL || manner == Manner::Lenient)
        Write(lua, lua_gettop(lua), *field.type, static_cast<char*>(object) + place + field.offset, manner);
      lua_pop(lua, 1);
    }
  }
}

void* FindElement(lua_State* lua, const Type& type, void* address, int key) {
  if (type.kind == Kind::List) {
    Elements elements(type, address);
    auto index = static_cast<std::size_t>(lua_tointeger(lua, key)) - 1;
    return index < elements.Size() ? elements[index] : nullptr;
  }
  int whole = 0;  // 2.0 is the key 2, as in tables
  lua_tointegerx(lua, key, &whole);
  if (!Fits(lua, key, *type.key, whole)) return nullptr;
  Room room;
  return type.container->find(address, Take(lua, key, *type.key, room));
}

}  // namespace reflect
