#pragma once
#include <deque>
#include <lua.hpp>
#include <memory>
#include <set>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/reflect/Hotfix.hpp"
#include "engine/reflect/LuaTable.hpp"
#include "engine/reflect/Tables.hpp"

/// Internals of the script environment, for engine/script only.
namespace reflect {

/// An error in a script or in calling one, with the traceback if there is one.
struct ScriptError : std::runtime_error {
  using runtime_error::runtime_error;
};

/// The script was ended, for it ran for too long or took too much memory.
struct ScriptEnded : ScriptError {
  using ScriptError::ScriptError;
};

/// Methods of one name, as a script's function finds them.
struct Overloads {
  const Class* owner;  // null: functions of a namespace
  const Method* first;
  int count;
  bool exact;  // asked of the class itself: that class's own version
  Slot* slot;  // passed by the call; null: none
};
/// A field, and where the part that declares it lies in the object; or the methods behind a property.
struct Member {
  const Field* field;
  std::ptrdiff_t place;
  Overloads read{}, write{};  // `write` has no method when the property is fixed
};

/// One environment. After its end, the closed state lives on while C++ holds functions or tables of it.
struct State : std::enable_shared_from_this<State> {
  lua_State* lua = nullptr;  // null once it has ended
  std::size_t memory = 0;    // that its scripts hold
  std::unordered_map<Slot*, std::unique_ptr<const Replacement>> filled;
  std::set<std::string> missing;  // members that scripts asked for
  std::string row;                // that is being read, for messages
  // What closures point to.
  std::deque<Overloads> overloads;
  std::deque<Member> members;

  static State& Of(lua_State* lua) { return **static_cast<State**>(lua_getextraspace(lua)); }
};

/// A value of the environment that C++ holds.
class Held {
 public:
  Held(lua_State* lua, int index);
  Held(const Held&) = delete;
  ~Held();
  bool Gone() const { return !state->lua; }
  /// Pushes it; throws when the environment has ended.
  lua_State* Push() const;
  bool Same(const Held& other) const { return state == other.state && identity == other.identity; }

 private:
  std::shared_ptr<State> state;
  const void* identity;
  int number;
};

class Function;
std::shared_ptr<const Function> HoldFunction(lua_State* lua, int index);
/// A script's function as a routine of C++.
Engine::Routine RoutineOf(lua_State* lua, int index);

/// Runs what is on the stack; an error is thrown with its traceback.
void Call(lua_State* lua, int arguments, int results);

/// Pushes a field of the table there, and gives its type. Scripts may have set a metatable whose errors must
/// not end the program: they are thrown. So it is for globals, too.
int GetField(lua_State* lua, int table, const char* name);
int GetGlobal(lua_State* lua, const char* name);

/// Puts the stack back to where it was.
class StackMark {
 public:
  explicit StackMark(lua_State* l, int from = 0) : lua(l), top(lua_gettop(l) + from) {}
  StackMark(const StackMark&) = delete;
  ~StackMark() { lua_settop(lua, top); }

 private:
  lua_State* lua;
  int top;
};

/// The globals `native`, `hotfix`, `carryOn` and `alive`.
void OpenNative(lua_State* lua);
/// The class whose table stands there; null when it is something else.
const Class* FindClassAt(lua_State* lua, int index);
/// … and throws then.
const Class& ClassAt(lua_State* lua, int index);

}  // namespace reflect

namespace Engine {

struct LuaTable::Held : reflect::Held {
  using reflect::Held::Held;
};
struct LuaTableAccess {
  static LuaTable Make(lua_State* lua, int index);
  static void Push(lua_State* lua, const LuaTable& table);
  /// On the stack of its own environment; throws when that has ended.
  static lua_State* Push(const LuaTable& table);
};

}  // namespace Engine
