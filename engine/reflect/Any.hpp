#pragma once
#include <concepts>
#include <cstddef>
#include <memory>
#include <string>
#include <typeinfo>
#include <utility>

#include "engine/core/Ref.hpp"
#include "engine/reflect/Type.hpp"

namespace Engine {

/// A value of any type, for messages. Scripts get the value itself. Scene objects are kept as a Ref.
class Any {
 public:
  Any() = default;
  Any(std::nullptr_t) {}
  Any(const char* text) : Any(std::string(text)) {}
  template <class T>
  requires std::derived_from<T, Object> Any(T* object) : Any(Ref<T>(object)) {}
  template <class T>
  requires(!std::is_pointer_v<T>) Any(T held)
      : type(reflect::FindType<T>()), id(&typeid(T)), value(std::make_shared<T>(std::move(held))) {}

  explicit operator bool() const { return value != nullptr; }

  /// The value itself, or null when it is of another type.
  template <class T>
  const T* Find() const {
    return id && *id == typeid(T) ? static_cast<const T*>(value.get()) : nullptr;
  }
  /// The value as T. Converts between numbers, texts to std::string, and handles and pointers between base
  /// and derived classes. Gives T() if that isn't possible.
  template <class T>
  T As() const {
    if (auto* same = Find<T>()) return *same;
    T converted{};
    if (value) Convert(reflect::FindType<T>(), &converted);
    return converted;
  }

 private:
  friend struct AnyAccess;
  void Convert(const reflect::Type* wanted, void* to) const;

  const reflect::Type* type = nullptr;  // null if reflection doesn't know it
  const std::type_info* id = nullptr;
  std::shared_ptr<void> value;
};

/// For reflection: access to an Any whose type is only known at run time.
struct AnyAccess {
  static const reflect::Type* TypeOf(const Any& any) { return any.type; }
  static const std::shared_ptr<void>& Value(const Any& any) { return any.value; }
  static Any Make(const reflect::Type& type, std::shared_ptr<void> value);
  static Any OfScene(Object& object) { return Ref<Object>(object); }
  static Any OfShared(const reflect::Class& cls, std::shared_ptr<void> object);
};

}  // namespace Engine
