#include <algorithm>
#include <utility>

#include "engine/reflect/Original.hpp"
#include "engine/scene/Routine.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Native.hpp"
#include "engine/script/modules/Guarded.hpp"

// Calls of the game's methods.

namespace reflect {
namespace {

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

bool IsRoutine(const Method& method) {
  return method.result && *method.result->id == typeid(Engine::Routine);
}

/// Lets one call pass by the script that stands in the method's place.
class Passage {
 public:
  Passage(Slot* s, const Method& m, const void* object) : slot(s), method(m) {
    if (!slot) return;
    original = OriginalOf(*slot, object);
    if (original) original->hasRun = !IsRoutine(method);
    slot->passing = true;
  }
  /// The call may never have reached the slot.
  ~Passage() {
    if (slot) slot->passing = false;
  }
  Passage(const Passage&) = delete;

  void NoteResult(void* const* arguments, void* result) {
    if (!slot) return;
    if (IsRoutine(method)) {
      auto& routine = *static_cast<Engine::Routine*>(result);
      routine = PassWhenStarted(slot, std::move(original), std::move(routine));
    } else if (original && method.flags & Reference) {
      original->lasting = Lasting(arguments, *static_cast<void**>(result));
    } else if (original) {
      original->type = method.result;
      original->copy = CopyToHeap(*method.result, result);
    }
  }

 private:
  /// A routine reaches its slot when it starts, not when it is made.
  static Engine::Routine PassWhenStarted(Slot* slot, std::shared_ptr<Original> original,
                                         Engine::Routine routine) {
    slot->passing = true;
    if (original) original->hasRun = true;
    co_await routine;
  }

  /// The script's own arguments end with its call; those that it was given itself stay.
  void* Lasting(void* const* arguments, void* result) const {
    void* const* given = slot->Running();
    for (int i = 0; given && i < method.count; ++i)
      if (arguments[i] == result) return given[i + !IsFree(method)];
    return result;
  }

  Slot* slot;
  const Method& method;
  std::shared_ptr<Original> original;
};

/// object:Method(...), Class.Method(object, ...) and Class.StaticMethod(...).
int CallMethod(lua_State* lua) {
  return CallOneOf(lua, *static_cast<const Overloads*>(lua_touserdata(lua, lua_upvalueindex(1))));
}

}  // namespace

bool IsWritten(const Method& method, int parameter) {
  return method.filled >> parameter & 1 && method.types[parameter]->kind <= Kind::Text;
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
  Passage passage(overloads.slot, method, object);
  method.call(object, arguments, result, overloads.exact);
  for (int i = 0; i < method.count; ++i)
    if (IsFilled(method, i)) GiveBack(lua, first + i, *method.types[i], arguments[i]);
  if (!type) return PushWritten(lua, overloads, method, arguments);
  room.Keep(*type, result);
  passage.NoteResult(arguments, result);
  const int pushed = PushReturned(lua, method, arguments, result);
  return pushed + PushWritten(lua, overloads, method, arguments);
}

void PushMethod(lua_State* lua, const Overloads& overloads) {
  auto& all = State::Of(lua).overloads;
  all.push_back(overloads);
  lua_pushlightuserdata(lua, &all.back());
  lua_pushcclosure(lua, Engine::Guarded<CallMethod>, 1);
}

const Method* FindMethod(const Class& cls, std::string_view name) {
  const auto found = std::ranges::find(cls.methods, name, &Method::name);
  return found == cls.methods.end() ? nullptr : &*found;
}

}  // namespace reflect
