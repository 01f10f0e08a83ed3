#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <tuple>
#include <type_traits>
#include <typeinfo>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/core/Ref.hpp"
#include "engine/core/Unheard.hpp"

namespace Engine {

template <class Signature>
class Delegate;

/// The class that declares a method, and how many arguments it takes.
template <class Method>
struct MethodShape;
template <class R, class C, class... A>
struct MethodShape<R (C::*)(A...)> {
  using Class = C;
  static constexpr std::size_t count = sizeof...(A);
};
template <class R, class C, class... A>
struct MethodShape<R (C::*)(A...) const> : MethodShape<R (C::*)(A...)> {};

/// A callable that can be compared: two are equal when they call the same method on the same object.
/// A method may leave out the last arguments, or all, when it doesn't need them.
/// A lambda equals only its own copies. Calling a method of a destroyed object does nothing.
template <class R, class... A>
class Delegate<R(A...)> {
 public:
  struct Target {
    /// What it calls. Targets that differ in this are never the same.
    const void* const identity;
    explicit Target(const void* i = nullptr) : identity(i) {}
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
    return target == other.target ||
           (target && other.target && Identity() == other.Identity() && target->Same(*other.target));
  }
  bool operator==(std::nullptr_t) const { return !*this; }
  /// Whether it was never given anything to call, or that was taken away.
  bool IsEmpty() const { return !target; }
  /// The same for equal ones.
  const void* Identity() const { return target ? target->identity : nullptr; }

 private:
  template <class T, class M>
  struct Method final : Target {
    using Holder = std::conditional_t<std::is_base_of_v<Object, T>, Ref<T>, T*>;
    Holder object;
    M method;
    Method(T* o, M m) : Target(o), object(o), method(m) {}
    R Call(A... args) const override {
      using Shape = MethodShape<M>;
      if constexpr (Shape::count == sizeof...(A)) {
        return std::invoke(method, *object, std::forward<A>(args)...);
      } else {
        static constexpr reflect::TypeId types[] = {&reflect::typeMark<reflect::Plain<A>>..., nullptr};
        void* const values[] = {const_cast<void*>(static_cast<const void*>(&args))...};
        const Unheard unheard{static_cast<const typename Shape::Class*>(&*object), Shape::count, types,
                              values};
        const Unheard::Scope scope(unheard);
        return [&]<std::size_t... I>(std::index_sequence<I...>) {
          [[maybe_unused]] auto all = std::forward_as_tuple(std::forward<A>(args)...);
          return std::invoke(method, *object, std::get<I>(std::move(all))...);
        }
        (std::make_index_sequence<Shape::count>());
      }
    }
    bool Gone() const override { return !static_cast<bool>(object); }
    bool Same(const Target& other) const override {
      auto* same = dynamic_cast<const Method*>(&other);
      return same && same->method == method;
    }
  };
  struct Function final : Target {
    R (*function)(A...);
    explicit Function(R (*f)(A...)) : Target(reinterpret_cast<const void*>(f)), function(f) {}
    R Call(A... args) const override { return function(std::forward<A>(args)...); }
    bool Same(const Target& other) const override {
      auto* same = dynamic_cast<const Function*>(&other);
      return same && same->function == function;
    }
  };
  template <class F>
  struct Closure final : Target {
    mutable F function;
    explicit Closure(F f) : Target(this), function(std::move(f)) {}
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
    if (!list->places.empty()) list->places.emplace(listener.Identity(), list->all.size());
    list->all.push_back(std::move(listener));
  }
  /// Removes the last equal listener; nothing when there is none.
  void Remove(const Listener& listener) {
    const std::size_t at = list ? list->Find(listener) : 0;
    if (at == 0) return;
    Own();
    list->Remove(at - 1);
  }
  void Clear() { list.reset(); }
  /// Replaces all listeners by this one.
  void Set(Listener listener) {
    Clear();
    if (listener) Add(std::move(listener));
  }
  std::size_t Count() const { return list ? list->all.size() - list->holes : 0; }
  bool Empty() const { return Count() == 0; }
  /// The listeners at this moment, for callers that handle the errors of each one separately. Some may be
  /// none, which does nothing when called.
  std::shared_ptr<const std::vector<Listener>> Snapshot() const {
    static const auto none = std::make_shared<const std::vector<Listener>>();
    return list ? std::shared_ptr<const std::vector<Listener>>(list, &list->all) : none;
  }
  void operator()(A... args) const {
    if (!list) return;
    for (auto all = Snapshot(); auto& listener : *all) listener(args...);
  }

 private:
  /// Among many, a listener is found by what it calls, and leaves a hole, so that removing all of them takes
  /// no longer than adding them did.
  struct List {
    static constexpr std::size_t few = 32;
    std::vector<Listener> all;
    std::size_t holes = 0;
    std::unordered_multimap<const void*, std::size_t> places;  // of all by identity; made when first needed

    List() = default;
    List(const List& other) : all(other.all), holes(other.holes) {}

    /// The place of the last equal one, counted from 1; 0 when there is none.
    std::size_t Find(const Listener& listener) {
      std::size_t last = 0;
      if (all.size() <= few) {
        for (last = all.size(); last > 0 && !(all[last - 1] == listener);) --last;
        return last;
      }
      if (places.empty())
        for (std::size_t i = 0; i < all.size(); ++i)
          if (!all[i].IsEmpty()) places.emplace(all[i].Identity(), i);
      const auto [first, end] = places.equal_range(listener.Identity());
      for (auto found = first; found != end; ++found)
        if (found->second >= last && all[found->second] == listener) last = found->second + 1;
      return last;
    }
    void Remove(std::size_t at) {
      if (all.size() <= few) {
        all.erase(all.begin() + static_cast<std::ptrdiff_t>(at));
        return;
      }
      if (!places.empty()) {  // else they were copied since
        auto place = places.equal_range(all[at].Identity()).first;
        while (place->second != at) ++place;
        places.erase(place);
      }
      all[at] = {};
      if (++holes * 2 < all.size()) return;
      std::erase_if(all, [](const Listener& one) { return one.IsEmpty(); });
      holes = 0;
      places.clear();
    }
  };

  void Own() {
    if (!list) {
      list = std::make_shared<List>();
    } else if (list.use_count() > 1) {
      list = std::make_shared<List>(*list);
    }
  }
  std::shared_ptr<List> list;
};

}  // namespace Engine
