#pragma once

struct lua_State;

namespace reflect {

/// Adds to the members of Engine.Node what C++ has as templates: Add, Get, GetAll, GetOrAdd, GetInChildren
/// and GetInParents, each with a class: node:Add(native.View.LoginUIForm).
void AddNodeMethods(lua_State* lua, int members);

}  // namespace reflect
