#pragma once
#include <functional>
#include <memory>
#include <string>

#include "engine/reflect/Calls.hpp"

namespace Engine {

/// A Lua table held by C++. It reads as empty once its environment has ended.
class LuaTable {
 public:
  LuaTable() = default;
  explicit operator bool() const;

  /// The value of a key as T; T() if it is missing or has another type.
  template <class T>
  T Get(const std::string& name) const {
    T value{};
    Read(name, reflect::Known<T>(), &value);
    return value;
  }
  template <class T>
  void Set(const std::string& name, const T& value) const {
    Write(name, reflect::Known<reflect::Plain<T>>(), const_cast<void*>(static_cast<const void*>(&value)));
  }
  /// A function of the table; empty when it has none of that name.
  template <class Signature>
  std::function<Signature> Function(const std::string& name) const {
    return reflect::Typed<Signature>::Of(FindFunction(name));
  }

 private:
  friend struct LuaTableAccess;
  struct Held;
  void Read(const std::string& name, const reflect::Type& type, void* value) const;
  void Write(const std::string& name, const reflect::Type& type, void* value) const;
  std::shared_ptr<const reflect::ScriptFunction> FindFunction(const std::string& name) const;
  std::shared_ptr<const Held> held;
};

}  // namespace Engine
