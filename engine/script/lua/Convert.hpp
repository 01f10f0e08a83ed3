#pragma once
#include "engine/reflect/Any.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/script/lua/Handle.hpp"

/// Converts values between C++ and scripts.
namespace reflect {

/// For a call into a script: objects and containers are lent, and end with the lease. Bytes go as a string.
void PushArgument(lua_State* lua, const Type* type, void* value, Lease& lease);
/// Pushes a field or an element. The caller ties its handle to that of the object or container.
void PushPart(lua_State* lua, const Type& type, void* value);
/// Pushes a temporary value, which is moved from.
void PushResult(lua_State* lua, const Type& type, void* value);

/// Pushes a copy of a value; objects that can't be copied are borrowed.
void PushCopy(lua_State* lua, const Type& type, void* value);

void PushAny(lua_State* lua, const Engine::Any& any);
Engine::Any AnyAt(lua_State* lua, int index);

/// Whether the value there can be given as this type; `rounded`: a fraction as an integer, too.
bool Fits(lua_State* lua, int index, const Type& type, bool rounded = false);
/// The value there as an argument: the address of a live object, or of a value made in the room.
void* Take(lua_State* lua, int index, const Type& type, Room& room);
/// Creates the value there in `raw`, or returns the address of an existing object; without `raw` it throws
/// when there is none.
void* TakeInto(lua_State* lua, int index, const Type& type, void* raw);

enum class Manner {
  Strict,   // what doesn't fit throws
  New,      // the same, and constants can still be set
  Lenient,  // what doesn't fit, or is missing, becomes 0, "" or empty: for rows of tables
};
/// Writes the value there into one that exists. Tables fill lists, maps and the fields of objects.
void Write(lua_State* lua, int index, const Type& type, void* value, Manner manner = Manner::Strict);
/// Fills an object's fields from the table there, its bases' too.
void WriteFields(lua_State* lua, int index, const Class& cls, void* object, Manner manner);

/// The element of a container under the key there, counted from 1 in lists; null when there is none.
void* FindElement(lua_State* lua, const Type& container, void* address, int key);

}  // namespace reflect
