#pragma once
#include <cstring>
#include <span>

#include "engine/script/lua/Handle.hpp"

/// What the files beside this one share: Methods, Objects, Extras, Containers, Replacing, and Native, which
/// puts all of it before the scripts.
namespace reflect {

// Methods.

/// Whether it is called without an object.
inline bool IsFree(const Method& method) { return method.flags & (Static | Creates); }
/// Of the parameters that the method writes to, those of which a script has only a copy: it gets them back
/// behind the result.
bool IsWritten(const Method& method, int parameter);
/// Calls the one that suits the arguments on the stack, and gives the number of results.
int CallOneOf(lua_State* lua, const Overloads& overloads);
/// Pushes them as a function: object:Method(...), Class.Method(object, ...) or Class.StaticMethod(...).
void PushMethod(lua_State* lua, const Overloads& overloads);
/// Null when there is none.
const Method* FindMethod(const Class& cls, std::string_view name);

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

/// Pushes a field; `place` is where its class lies in the object, `self` the object's index.
void ReadField(lua_State* lua, const Field& field, char* object, std::ptrdiff_t place, int self);
void WriteField(lua_State* lua, const Field& field, char* address, int value);
/// What scripts have of a class besides its members. The numbers are the tables' indices.
void AddExtras(lua_State* lua, const Class& cls, int metatable, int members);
/// A name that the class lacks is most likely misspelt: the log says so, once.
void NoteMissing(lua_State* lua, const Class& cls, int name);

// Handles' metatables.

void SetFunction(lua_State* lua, int table, const char* name, lua_CFunction function);
/// True when the metatable under this key was there already.
bool BeginMetatable(lua_State* lua, const void* key);

/// `hotfix`.
int Hotfix(lua_State* lua);

}  // namespace reflect
