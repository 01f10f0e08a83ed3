#pragma once
#include <type_traits>

namespace reflect {

/// Its address identifies the type in the whole program, even if it has no table.
template <class T>
inline char typeMark;
using TypeId = const char*;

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
