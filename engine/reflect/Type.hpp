#pragma once
#include "engine/core/TypeMark.hpp"

namespace reflect {

struct Class;
struct Type;

/// The table of the type; null when no header of the game or the engine mentions the type.
const Type* FindType(TypeId id);
template <class T>
const Type* FindType() {
  static const Type* const type = FindType(&typeMark<T>);
  return type;
}

}  // namespace reflect
