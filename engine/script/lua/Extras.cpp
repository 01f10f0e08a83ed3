/*
 * Adds what scripts need beyond the reflected members: a Set method for events, and +, - and * for
 * two vector types. AddExtras picks them by class. Each operator reads its operands as C++ values,
 * computes, and pushes the result as a new vector.
 */
#include "engine/core/Delegate.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/reflect/Calls.hpp"
#include "engine/script/lua/Convert.hpp"
#include "engine/script/lua/Native.hpp"
#include "engine/script/modules/Guarded.hpp"

// What C++ writes with operators or templates, which no table describes.

namespace reflect {
namespace {

using Engine::Guarded;
using Engine::Vec2;
using Engine::Vec3;

/// event:Set(listener): nobody else hears it from now on.
int SetListener(lua_State* lua) {
  // A missing listener becomes nil, which only clears the event.
  lua_settop(lua, 2);
  lua_getfield(lua, 1, "Clear");
  lua_pushvalue(lua, 1);
  lua_call(lua, 1, 0);
  if (lua_isnil(lua, 2)) return 0;
  lua_getfield(lua, 1, "Add");
  // Moves Add beneath the event and the listener, so that both become its arguments.
  lua_insert(lua, 1);
  lua_call(lua, 2, 0);
  return 0;
}

template <class V>
V VectorAt(lua_State* lua, int index) {
  // Take may build the value in the room, so the vector is copied out before the room ends.
  Room room;
  return *static_cast<V*>(Take(lua, index, Known<V>(), room));
}
template <class V>
int Push(lua_State* lua, V vector) {
  PushResult(lua, Known<V>(), &vector);
  return 1;
}
template <class V>
int Sum(lua_State* lua) {
  return Push(lua, VectorAt<V>(lua, 1) + VectorAt<V>(lua, 2));
}
template <class V>
int Difference(lua_State* lua) {
  return Push(lua, VectorAt<V>(lua, 1) - VectorAt<V>(lua, 2));
}
template <class V>
int Multiple(lua_State* lua) {
  // The number may stand on either side, as in 2 * v or v * 2; 3 - vector is the other index.
  const int vector = lua_isnumber(lua, 1) ? 2 : 1;
  return Push(lua, VectorAt<V>(lua, vector) * static_cast<float>(luaL_checknumber(lua, 3 - vector)));
}

template <class V>
void AddArithmetic(lua_State* lua, int metatable) {
  SetFunction(lua, metatable, "__add", Guarded<Sum<V>>);
  SetFunction(lua, metatable, "__sub", Guarded<Difference<V>>);
  SetFunction(lua, metatable, "__mul", Guarded<Multiple<V>>);
}

}  // namespace

void AddExtras(lua_State* lua, const Class& cls, int metatable, int members) {
  if (std::string_view(cls.name) == "Engine.Event") SetFunction(lua, members, "Set", SetListener);
  if (*cls.id == typeid(Vec2)) AddArithmetic<Vec2>(lua, metatable);
  if (*cls.id == typeid(Vec3)) AddArithmetic<Vec3>(lua, metatable);
}

}  // namespace reflect
