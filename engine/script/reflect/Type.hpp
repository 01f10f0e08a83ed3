#pragma once
#include <cstddef>
#include <type_traits>

namespace reflect {

struct Type;

/// The table of a C++ type: how its values are read, written and handed to scripts. Generated code defines
/// it. Weak: its address is null for a type that no header of the game mentions.
template <class T>
extern Type typeOf __attribute__((weak));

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
