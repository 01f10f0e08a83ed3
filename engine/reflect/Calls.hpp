#pragma once
#include <functional>
#include <stdexcept>
#include <utility>

#include "engine/reflect/Tables.hpp"

/// Calls from C++ into scripts.
namespace reflect {

/// The table of a type that must have one; throws otherwise.
template <class T>
const Type& Known() {
  const Type* type = FindType<T>();
  if (!type) throw std::logic_error(std::string("no table for the type ") + typeid(T).name());
  return *type;
}

template <class T>
const Class& KnownClass() {
  return *Known<T>().cls;
}

/// Holds the result of a script's function until the caller takes it: a value created in `raw`, or a pointer
/// to an existing object.
template <class R>
class Returned {
 public:
  using T = Plain<R>;
  Returned() = default;
  Returned(const Returned&) = delete;
  ~Returned() {
    if (value == raw) static_cast<T*>(value)->~T();
  }

  /// Where a new value may be made; null when only an existing object will do.
  void* Room() { return canMake ? raw : nullptr; }

  R Take() {
    T& result = *static_cast<T*>(value);
    if constexpr (!std::is_reference_v<R>) {
      if constexpr (std::is_copy_constructible_v<T>)
        if (value != raw) return result;  // the script may still use it
      return std::move(result);
    } else {
      if constexpr (canMake) {
        if (value == raw) {
          static T kept;  // the caller gets a reference, so the value must stay somewhere
          return static_cast<R>(kept = result);
        }
      }
      return static_cast<R>(result);
    }
  }

  alignas(T) std::byte raw[sizeof(T)];
  void* value = nullptr;

 private:
  static constexpr bool canMake =
      !std::is_reference_v<R> || (std::is_copy_assignable_v<T> && std::is_default_constructible_v<T>);
};

template <class R, class... A>
R CallScript(const ScriptFunction& function, A&... arguments) {
  static const Type* const types[] = {FindType<Plain<A>>()..., nullptr};
  void* values[] = {const_cast<void*>(static_cast<const void*>(&arguments))..., nullptr};
  if constexpr (std::is_void_v<R>) {
    function.Call({types, sizeof...(A)}, values, nullptr, nullptr);
  } else {
    Returned<R> result;
    result.value = function.Call({types, sizeof...(A)}, values, FindType<Plain<R>>(), result.Room());
    return result.Take();
  }
}

/// Wraps a script's function in a typed std::function.
template <class Signature>
struct Typed;
template <class R, class... A>
struct Typed<R(A...)> {
  static std::function<R(A...)> Of(std::shared_ptr<const ScriptFunction> script) {
    if (!script) return {};
    return [s = std::move(script)](A... a) -> R { return CallScript<R>(*s, a...); };
  }
};

}  // namespace reflect
