#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <typeinfo>
#include <utility>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {

template <class Signature>
class Delegate;

/// A callable that can be compared: two are equal when they call the same method on the same object.
/// A method that needs no arguments may be declared without them.
/// A lambda equals only its own copies. Calling a method of a destroyed object does nothing.
template <class R, class... A>
class Delegate<R(A...)> {
 public:
  struct Target {
    virtual ~Target() = default;
    virtual R Call(A... args) const = 0;
    virtual bool Gone() const { return false; }
    virtual bool Same(const Target& other) const { return this == &other; }
  };

  Delegate() = default;
  Delegate(std::nullptr_t) {}
  explicit Delegate(std::shared_ptr<const Target> t) : target(std::move(t)) {}
  template <class T, class M>
  requires std::is_member_function_pointer_v<M> Delegate(T* object, M method)
      : target(std::make_shared<Method<T, M>>(object, method)) {}
  Delegate(R (*function)(A...)) : target(function ? std::make_shared<Function>(function) : nullptr) {}
  template <class F>
  requires(std::is_invocable_r_v<R, F&, A...> && !std::is_same_v<std::remove_cvref_t<F>, Delegate> &&
           !std::is_convertible_v<F, R (*)(A...)>) Delegate(F f)
      : target(std::make_shared<Closure<F>>(std::move(f))) {}
  /// A lambda that captures nothing is the same wherever it is written down once.
  template <class F>
  requires(std::is_class_v<F>&& std::is_convertible_v<F, R (*)(A...)>) Delegate(F f)
      : Delegate(static_cast<R (*)(A...)>(f)) {}

  explicit operator bool() const { return target && !target->Gone(); }
  R operator()(A... args) const {
    if (!*this) return R();
    auto held = target;  // the call may replace this very delegate
    return held->Call(std::forward<A>(args)...);
  }
  bool operator==(const Delegate& other) const {
    return target == other.target || (target && other.target && target->Same(*other.target));
  }
  bool operator==(std::nullptr_t) const { return !*this; }

 private:
  template <class T, class M>
  struct Method final : Target {
    using Holder = std::conditional_t<std::is_base_of_v<Object, T>, Ref<T>, T*>;
    Holder object;
    const void* identity;
    M method;
    Method(T* o, M m) : object(o), identity(o), method(m) {}
    R Call(A... args) const override {
      if constexpr (std::is_invocable_v<M, T&, A...>) {
        return std::invoke(method, *object, std::forward<A>(args)...);
      } else {
        return std::invoke(method, *object);
      }
    }
    bool Gone() const override { return !static_cast<bool>(object); }
    bool Same(const Target& other) const override {
      auto* same = dynamic_cast<const Method*>(&other);
      return same && same->identity == identity && same->method == method;
    }
  };
  struct Function final : Target {
    R (*function)(A...);
    explicit Function(R (*f)(A...)) : function(f) {}
    R Call(A... args) const override { return function(std::forward<A>(args)...); }
    bool Same(const Target& other) const override {
      auto* same = dynamic_cast<const Function*>(&other);
      return same && same->function == function;
    }
  };
  template <class F>
  struct Closure final : Target {
    mutable F function;
    explicit Closure(F f) : function(std::move(f)) {}
    R Call(A... args) const override { return std::invoke(function, std::forward<A>(args)...); }
  };

  std::shared_ptr<const Target> target;
};

/// Calls its listeners in the order they were added; one added twice is called twice.
/// A call goes to those that were there when it began, whatever they add and remove meanwhile.
template <class... A>
class Event {
 public:
  using Listener = Delegate<void(A...)>;

  void Add(Listener listener) {
    Own();
    listeners->push_back(std::move(listener));
  }
  /// Removes the last equal listener; nothing when there is none.
  void Remove(const Listener& listener) {
    if (!listeners) return;
    for (std::size_t i = listeners->size(); i-- > 0;) {
      if (!((*listeners)[i] == listener)) continue;
      Own();
      listeners->erase(listeners->begin() + static_cast<std::ptrdiff_t>(i));
      return;
    }
  }
  void Clear() { listeners.reset(); }
  /// Replaces all listeners by this one.
  void Set(Listener listener) {
    Clear();
    if (listener) Add(std::move(listener));
  }
  std::size_t Count() const { return listeners ? listeners->size() : 0; }
  bool Empty() const { return Count() == 0; }
  /// The listeners at this moment, for callers that handle the errors of each one separately.
  std::shared_ptr<const std::vector<Listener>> Snapshot() const {
    static const auto none = std::make_shared<const std::vector<Listener>>();
    return listeners ? listeners : none;
  }
  void operator()(A... args) const {
    if (!listeners) return;
    for (auto all = Snapshot(); auto& listener : *all) listener(args...);
  }

 private:
  void Own() {
    if (!listeners) {
      listeners = std::make_shared<std::vector<Listener>>();
    } else if (listeners.use_count() > 1) {
      listeners = std::make_shared<std::vector<Listener>>(*listeners);
    }
  }
  std::shared_ptr<std::vector<Listener>> listeners;
};

}  // namespace Engine
