#pragma once
#include <type_traits>

namespace reflect {

struct Class;
struct Type;

/// Its address identifies the type in the whole program, even if it has no table.
template <class T>
inline char typeMark;
using TypeId = const char*;

/// The table of the type; null when no header of the game or the engine mentions the type.
const Type* FindType(TypeId id);
template <class T>
const Type* FindType() {
  static const Type* const type = FindType(&typeMark<T>);
  return type;
}

template <class T>
struct PlainOf {
  using type = std::remove_cvref_t<T>;
};
template <class T>
struct PlainOf<T*> {
  using type = std::remove_cv_t<T>*;
};
template <>
struct PlainOf<const char*> {
  using type = const char*;
};
/// The type under which a parameter or result is known: without reference and const.
template <class T>
using Plain = typename PlainOf<std::remove_cvref_t<T>>::type;

}  // namespace reflect
