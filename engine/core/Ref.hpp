#pragma once
#include <stdexcept>
#include <utility>

#include "engine/core/Object.hpp"

namespace Engine {

/// Thrown when the handle of a destroyed object is used. It ends only the call in which that happens.
struct NoObject : std::logic_error {
  NoObject() : logic_error("the handle names no object") {}
};

/// A handle, the only way to keep a scene object across frames. Reads as null once the object is destroyed.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : life(target ? target->GetLife() : nullptr), object(target) {
    if (life) life->Keep();
  }
  Ref(T& target) : Ref(&target) {}
  Ref(const Ref& other) : life(other.life), object(other.object) {
    if (life) life->Keep();
  }
  Ref(Ref&& other) noexcept
      : life(std::exchange(other.life, nullptr)), object(std::exchange(other.object, nullptr)) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
  ~Ref() {
    if (life) life->Drop();
  }
  Ref& operator=(Ref other) noexcept {
    std::swap(life, other.life);
    std::swap(object, other.object);
    return *this;
  }

  T* Get() const { return life && life->alive ? object : nullptr; }
  explicit operator bool() const { return Get() != nullptr; }
  T& operator*() const { return *Require(); }
  T* operator->() const { return Require(); }

  template <class U>
  friend bool operator==(const Ref& a, const Ref<U>& b) {
    return a.Get() == b.Get();
  }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend bool operator==(const Ref& a, std::nullptr_t) { return a.Get() == nullptr; }
  /// Whether it refers to this object, alive or destroyed.
  bool IsFor(const Object* o) const { return life && o && life == o->GetLife(); }

 private:
  friend struct RefAccess;
  T* Require() const {
    if (T* target = Get()) return target;
    throw NoObject();
  }

  Life* life = nullptr;
  T* object = nullptr;
};

/// For reflection, which knows the type only at run time: all Refs have the memory layout of Ref<Object>.
struct RefAccess {
  static void* Get(const void* ref) { return static_cast<const Ref<Object>*>(ref)->Get(); }
  /// Identifies the object that the target belongs to.
  static const Life* LifeOf(const void* ref) { return static_cast<const Ref<Object>*>(ref)->life; }
  static void Set(void* ref, void* target, Object* root) {
    Ref<Object> made(root);
    made.object = static_cast<Object*>(target);
    *static_cast<Ref<Object>*>(ref) = std::move(made);
  }
};

}  // namespace Engine
