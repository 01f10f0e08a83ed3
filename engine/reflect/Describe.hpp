#pragma once
#include <array>
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <unordered_set>
#include <vector>

#include "engine/core/Bound.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/core/OrderedMap.hpp"
#include "engine/core/RecordText.hpp"
#include "engine/core/Ref.hpp"
#include "engine/reflect/Any.hpp"
#include "engine/reflect/Calls.hpp"
#include "engine/reflect/LuaTable.hpp"
#include "engine/scene/Component.hpp"

/// Builds the tables of C++ types. Only for generated code, in which every T is complete.
namespace reflect {

template <class T>
constexpr Type Describe();
template <class T>
constexpr Class DescribeClass();
/// The tables. Each generated file makes some of them and declares the others.
template <class T>
constinit Type typeOf = Describe<T>();
template <class T>
constinit Class classOf = DescribeClass<T>();

/// The members of a class. Generated code has a specialization for each.
template <class T>
struct Members {
  static constexpr char name[] = "object";
  static constexpr std::span<const Method> methods{};
  static constexpr std::span<const Field> fields{};
  static constexpr std::span<const Base> bases{};
};

// Types with the same memory layout share their code, such as all lists of pointers. This keeps the program
// small.
template <class T>
struct AlikeOf {
  using type = T;
};
template <class T>
using Alike = typename AlikeOf<T>::type;
template <class T>
requires std::is_enum_v<T>
struct AlikeOf<T> {
  using type = std::underlying_type_t<T>;
};
template <class T>
struct AlikeOf<T*> {
  using type = void*;
};
template <class T>
struct AlikeOf<std::shared_ptr<T>> {
  using type = std::shared_ptr<void>;
};
template <class T>
struct AlikeOf<std::weak_ptr<T>> {
  using type = std::weak_ptr<void>;
};
template <class T>
struct AlikeOf<Engine::Ref<T>> {
  using type = Engine::Ref<Engine::Object>;
};
template <class T>
struct AlikeOf<std::vector<T>> {
  using type = std::vector<Alike<T>>;
};

template <class T>
constexpr bool isVector = false;
template <class T>
constexpr bool isVector<std::vector<T>> = true;

template <class T>
constexpr bool copies = std::is_copy_constructible_v<T>&& std::is_copy_assignable_v<T>;
template <class T>
constexpr bool copies<std::vector<T>> = copies<T>;
template <class T>
constexpr bool copies<std::deque<T>> = copies<T>;
template <class K, class T>
constexpr bool copies<std::map<K, T>> = copies<T>;
template <class K, class T>
constexpr bool copies<std::unordered_map<K, T>> = copies<T>;
template <class K, class T>
constexpr bool copies<Engine::OrderedMap<K, T>> = copies<T>;

template <class T>
constexpr void SetLife(Type& t) {
  if constexpr (std::is_default_constructible_v<T>) t.make = [](void* raw) { ::new (raw) T(); };
  if constexpr (!std::is_trivially_destructible_v<T>)
    t.drop = [](void* value) { static_cast<T*>(value)->~T(); };
}
template <class T>
constexpr void SetCopies(Type& t) {
  t.bytewise = std::is_trivially_copyable_v<T>;
  if constexpr (std::is_trivially_copyable_v<T>) return;
  if constexpr (copies<T>)
    t.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
  if constexpr (std::is_move_constructible_v<T>)
    t.move = [](void* raw, void* from) { ::new (raw) T(std::move(*static_cast<T*>(from))); };
}

// Containers.

template <class V>
struct ListOps {
  static V& Of(void* list) { return *static_cast<V*>(list); }
  static constexpr Container Make() {
    Container c{.size = [](const void* l) { return static_cast<const V*>(l)->size(); },
                .clear = [](void* l) { Of(l).clear(); },
                .at = [](void* l, std::size_t i) -> void* { return &Of(l)[i]; }};
    if constexpr (std::is_default_constructible_v<typename V::value_type>)
      c.append = [](void* l) -> void* { return &Of(l).emplace_back(); };
    if constexpr (std::is_move_assignable_v<typename V::value_type>)
      c.erase = [](void* l, std::size_t i) { Of(l).erase(Of(l).begin() + static_cast<std::ptrdiff_t>(i)); };
    return c;
  }
  static constexpr Container ops = Make();
};

template <class M>
struct MapOps {
  using K = typename M::key_type;
  static constexpr bool isSet = !requires { typename M::mapped_type; };
  static M& Of(void* map) { return *static_cast<M*>(map); }
  static const K& Key(const void* key) { return *static_cast<const K*>(key); }
  static void* Value(typename M::iterator at) {
    if constexpr (isSet) {
      return const_cast<K*>(&*at);
    } else {
      return &at->second;
    }
  }
  static void* Find(void* map, const void* key) {
    auto found = Of(map).find(Key(key));
    return found == Of(map).end() ? nullptr : Value(found);
  }
  static void* Insert(void* map, const void* key) {
    if constexpr (isSet) {
      return Value(Of(map).insert(Key(key)).first);
    } else {
      return &Of(map)[Key(key)];
    }
  }
  static bool Next(void* map, const void*& key, void*& value) {
    auto at = Of(map).begin();
    if (key) {
      if (at = Of(map).find(Key(key)); at != Of(map).end()) ++at;
    }
    if (at == Of(map).end()) return false;
    value = Value(at);
    if constexpr (isSet) {
      key = value;
    } else {
      key = &at->first;
    }
    return true;
  }
  static constexpr Container ops{.size = [](const void* m) { return static_cast<const M*>(m)->size(); },
                                 .clear = [](void* m) { Of(m).clear(); },
                                 .find = Find,
                                 .insert = Insert,
                                 .remove = [](void* m, const void* key) { return Of(m).erase(Key(key)) > 0; },
                                 .next = Next};
};

template <class M>
constexpr void SetMap(Type& t) {
  t.kind = MapOps<M>::isSet ? Kind::Set : Kind::Map;
  t.key = &typeOf<typename M::key_type>;
  if constexpr (!MapOps<M>::isSet) t.element = &typeOf<typename M::mapped_type>;
  t.container = &MapOps<M>::ops;
}

// Functions.

/// Converts the address of an argument to the parameter's type.
template <class A>
decltype(auto) Pass(void* value) {
  using T = Plain<A>;
  if constexpr (std::is_lvalue_reference_v<A>) {
    return static_cast<A>(*static_cast<T*>(value));
  } else if constexpr (std::is_rvalue_reference_v<A> || !copies<T>) {
    return std::move(*static_cast<T*>(value));
  } else {
    return T(*static_cast<T*>(value));
  }
}
template <class T>
void Put(void* result, T&& value) {
  if constexpr (std::is_pointer_v<std::remove_cvref_t<T>>) {
    ::new (result) Plain<T>(const_cast<Plain<T>>(value));
  } else {
    ::new (result) Plain<T>(std::forward<T>(value));
  }
}
template <class T>
void PutAddress(void* result, T& value) {
  *static_cast<const void**>(result) = &value;
}

template <class F>
struct ScriptTarget;
template <class R, class... A>
struct ScriptTarget<std::function<R(A...)>> {
  static void Wrap(void* raw, std::shared_ptr<const ScriptFunction> script) {
    ::new (raw) std::function<R(A...)>(Typed<R(A...)>::Of(std::move(script)));
  }
};
/// Equal when it is the same function of the script, so a script can remove the listener that it added.
template <class R, class... A>
struct ScriptTarget<Engine::Delegate<R(A...)>> final : Engine::Delegate<R(A...)>::Target {
  using Target = typename Engine::Delegate<R(A...)>::Target;
  std::shared_ptr<const ScriptFunction> script;
  explicit ScriptTarget(std::shared_ptr<const ScriptFunction> s) : script(std::move(s)) {}
  R Call(A... a) const override { return CallScript<R>(*script, a...); }
  bool Gone() const override { return script->Gone(); }
  bool Same(const Target& other) const override {
    auto* same = dynamic_cast<const ScriptTarget*>(&other);
    return same && same->script->Same(*script);
  }
  static void Wrap(void* raw, std::shared_ptr<const ScriptFunction> script) {
    ::new (raw) Engine::Delegate<R(A...)>(std::make_shared<const ScriptTarget>(std::move(script)));
  }
};

template <class F, class R, class... A>
struct CallableOps {
  static constexpr const Type* types[] = {&typeOf<Plain<A>>..., nullptr};
  static void Call(void* function, void** values, void* result) {
    [&]<std::size_t... I>(std::index_sequence<I...>) {
      F& f = *static_cast<F*>(function);
      if constexpr (std::is_void_v<R>) {
        f(Pass<A>(values[I])...);
      } else {
        Put(result, f(Pass<A>(values[I])...));
      }
    }
    (std::index_sequence_for<A...>());
  }
  static constexpr const Type* Result() {
    if constexpr (std::is_void_v<R>) {
      return nullptr;
    } else {
      return &typeOf<Plain<R>>;
    }
  }
  static constexpr Callable ops{{types, sizeof...(A)}, Result(), ScriptTarget<F>::Wrap, Call};
};
template <template <class> class F, class R, class... A>
constexpr const Callable* CallableOf(F<R(A...)>*) {
  return &CallableOps<F<R(A...)>, R, A...>::ops;
}

// Which table a type gets.

template <class T>
struct Shape {
  static constexpr void Set(Type& t) {
    t.kind = Kind::Object;
    t.cls = &classOf<T>;
  }
};
template <class T>
requires std::is_arithmetic_v<T> || std::is_enum_v<T>
struct Shape<T> {
  static constexpr void Set(Type& t) {
    t.kind = std::is_same_v<T, bool> ? Kind::Bool : std::is_floating_point_v<T> ? Kind::Float : Kind::Int;
    t.isSigned = std::is_signed_v<Alike<T>>;
  }
};
template <Kind K>
struct PlainShape {
  static constexpr void Set(Type& t) { t.kind = K; }
};
template <Kind K, class T>
struct PointerShape {
  static constexpr void Set(Type& t) {
    t.kind = K;
    t.cls = &classOf<T>;
  }
};
template <class M>
struct MapShape {
  static constexpr void Set(Type& t) { SetMap<M>(t); }
};
template <class F>
struct FunctionShape {
  static constexpr void Set(Type& t) {
    t.kind = Kind::Function;
    t.callable = CallableOf(static_cast<F*>(nullptr));
  }
};
// clang-format off
template <> struct Shape<std::string> : PlainShape<Kind::Text> {};
template <> struct Shape<std::string_view> : PlainShape<Kind::TextView> {};
template <> struct Shape<const char*> : PlainShape<Kind::Literal> {};
template <> struct Shape<Engine::RecordText> : PlainShape<Kind::RecordText> {};
template <> struct Shape<Engine::Any> : PlainShape<Kind::Any> {};
template <> struct Shape<Engine::LuaTable> : PlainShape<Kind::Table> {};
template <class T> struct Shape<T*> : PointerShape<Kind::Pointer, T> {};
template <class T> struct Shape<std::shared_ptr<T>> : PointerShape<Kind::Shared, std::remove_const_t<T>> {};
template <class T> struct Shape<std::weak_ptr<T>> : PointerShape<Kind::Weak, std::remove_const_t<T>> {};
template <class T> struct Shape<std::unique_ptr<T>> : PointerShape<Kind::Unique, std::remove_const_t<T>> {};
template <class T> struct Shape<Engine::Ref<T>> : PointerShape<Kind::Ref, T> {};
template <class T> struct Shape<Engine::Bound<T>> : Shape<Engine::Ref<T>> {
  static constexpr void Set(Type& t) {
    Shape<Engine::Ref<T>>::Set(t);
    t.isBound = true;
  }
};
template <class K> struct Shape<std::set<K>> : MapShape<std::set<K>> {};
template <class K> struct Shape<std::unordered_set<K>> : MapShape<std::unordered_set<K>> {};
template <class K, class T> struct Shape<std::map<K, T>> : MapShape<std::map<K, T>> {};
template <class K, class T> struct Shape<std::unordered_map<K, T>> : MapShape<std::unordered_map<K, T>> {};
template <class K, class T> struct Shape<Engine::OrderedMap<K, T>> : MapShape<Engine::OrderedMap<K, T>> {};
template <class R, class... A> struct Shape<std::function<R(A...)>> : FunctionShape<std::function<R(A...)>> {};
template <class R, class... A> struct Shape<Engine::Delegate<R(A...)>> : FunctionShape<Engine::Delegate<R(A...)>> {};
// clang-format on
/// Vectors need no code of their own: see Elements.
template <class T>
struct Shape<std::vector<T>> {
  static constexpr void Set(Type& t) {
    t.kind = Kind::List;
    t.element = &typeOf<T>;
  }
};
template <class T>
struct Shape<std::deque<T>> {
  static constexpr void Set(Type& t) {
    t.kind = Kind::List;
    t.element = &typeOf<T>;
    t.container = &ListOps<std::deque<Alike<T>>>::ops;
  }
};
template <class T, std::size_t N>
struct Shape<std::array<T, N>> {
  static constexpr Container ops{
      .size = [](const void*) { return N; },
      .clear = [](void* l) { *static_cast<std::array<T, N>*>(l) = {}; },
      .at = [](void* l, std::size_t i) -> void* { return static_cast<T*>(l) + i; }};
  static constexpr void Set(Type& t) {
    t.kind = Kind::List;
    t.element = &typeOf<T>;
    t.container = &ops;
  }
};
/// A list of one or none.
template <class T>
struct Shape<std::optional<T>> {
  using O = std::optional<T>;
  static constexpr Container ops{
      .size = [](const void* o) -> std::size_t { return static_cast<const O*>(o)->has_value(); },
      .clear = [](void* o) { static_cast<O*>(o)->reset(); },
      .at = [](void* o, std::size_t) -> void* { return &**static_cast<O*>(o); },
      .append = [](void* o) -> void* { return &static_cast<O*>(o)->emplace(); }};
  static constexpr void Set(Type& t) {
    t.kind = Kind::Optional;
    t.element = &typeOf<T>;
    t.container = &ops;
  }
};

/// Generated code sets it for classes whose values are nowhere passed, returned or kept by value.
template <class T>
inline constexpr bool onlyByAddress = false;

template <class T>
constexpr Type Describe() {
  Type t;
  t.size = sizeof(T);
  // Asking for the size makes GCC instantiate what the pointer points to. Without that it would write down a
  // type id that no other object file can share.
  if constexpr (std::is_pointer_v<T>) static_cast<void>(requires { sizeof(std::remove_pointer_t<T>); });
  t.id = &typeid(T);
  Shape<T>::Set(t);
  if constexpr (!isVector<T> && !std::is_base_of_v<Engine::Object, T> && !std::is_abstract_v<T>) {
    SetLife<Alike<T>>(t);
    if constexpr (!onlyByAddress<T>) SetCopies<Alike<T>>(t);
  }
  return t;
}

// Classes.

/// Takes ownership of a new object. Classes with shared_from_this must be held by their own type.
template <class T>
std::shared_ptr<void> Own(T* made) {
  if constexpr (requires { made->weak_from_this(); }) {
    using Root = typename decltype(made->weak_from_this())::element_type;
    return std::shared_ptr<Root>(static_cast<Root*>(made));
  } else {
    return HoldOnHeap(typeOf<T>, made);
  }
}
template <class T, class B>
void* Up(void* object) {
  return static_cast<B*>(static_cast<T*>(object));
}

template <class T>
constexpr Class DescribeClass() {
  using M = Members<T>;
  Class c{M::name, &typeid(T), &typeOf<T>, &typeOf<T*>, nullptr, M::methods, M::fields, M::bases};
  if constexpr (std::is_polymorphic_v<T>) {
    c.whole = [](void* object, const std::type_info*& id) {
      id = &typeid(*static_cast<T*>(object));
      return dynamic_cast<void*>(static_cast<T*>(object));
    };
  }
  if constexpr (std::is_base_of_v<Engine::Object, T>)
    c.object = [](void* object) -> Engine::Object* { return static_cast<T*>(object); };
  if constexpr (!std::is_base_of_v<Engine::Object, T>) c.shared = &typeOf<std::shared_ptr<T>>;
  if constexpr (requires(T & t) { t.weak_from_this(); })
    c.share = [](void* object) {
      return std::shared_ptr<void>(static_cast<T*>(object)->weak_from_this().lock());
    };
  if constexpr (std::is_default_constructible_v<T> && !std::is_abstract_v<T>) {
    if constexpr (std::is_base_of_v<Engine::Component, T>) {
      c.component = []() -> std::unique_ptr<Engine::Component> { return std::make_unique<T>(); };
    } else if constexpr (requires(T & t) { t.weak_from_this(); }) {
      c.create = [] { return Own(new T()); };
    }
  }
  return c;
}

// Classes of the standard library whose members scripts can use.

template <class... A>
struct Members<Engine::Event<A...>> {
  using C = Engine::Event<A...>;
  using Listener = typename C::Listener;
  static constexpr char name[] = "Engine.Event";
  static constexpr const Type* listener[] = {&typeOf<Listener>};
  static constexpr const Type* arguments[] = {&typeOf<Plain<A>>..., nullptr};
  static void Add(void* self, void** a, void*, bool) { static_cast<C*>(self)->Add(Pass<Listener>(a[0])); }
  static void Remove(void* self, void** a, void*, bool) {
    static_cast<C*>(self)->Remove(Pass<const Listener&>(a[0]));
  }
  static void Clear(void* self, void**, void*, bool) { static_cast<C*>(self)->Clear(); }
  static void Count(void* self, void**, void* r, bool) {
    Put(r, static_cast<int>(static_cast<C*>(self)->Count()));
  }
  static void Call(void* self, void** a, void*, bool) {
    [&]<std::size_t... I>(std::index_sequence<I...>) { (*static_cast<C*>(self))(Pass<A>(a[I])...); }
    (std::index_sequence_for<A...>());
  }
  static constexpr Method methods[] = {{"Add", Add, nullptr, listener, 1, Bare},
                                       {"Clear", Clear, nullptr, nullptr, 0, Bare},
                                       {"Count", Count, &typeOf<int>, nullptr, 0, Bare},
                                       {"Remove", Remove, nullptr, listener, 1, Bare},
                                       {"operator()", Call, nullptr, arguments, sizeof...(A), Bare}};
  static constexpr std::span<const Field> fields{};
  static constexpr std::span<const Base> bases{};
};

template <class A, class B>
struct Members<std::pair<A, B>> {
  using C = std::pair<A, B>;
  static constexpr char name[] = "pair";
  static constexpr std::span<const Method> methods{};
  static constexpr Field fields[] = {{"first", &typeOf<A>, offsetof(C, first), 0},
                                     {"second", &typeOf<B>, offsetof(C, second), 0}};
  static constexpr std::span<const Base> bases{};
};

}  // namespace reflect
