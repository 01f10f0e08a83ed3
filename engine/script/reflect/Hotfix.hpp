#pragma once
#include <cstdlib>
#include <memory>
#include <utility>

#include "engine/script/reflect/Type.hpp"

/// Scripts may replace any method of the game. Each begins with its slot, an empty one costs two
/// instructions:
///
///   void Form::Open(int page) {
///     HOTFIX(this, page);
///   int Form::Count() const {
///     HOTFIX_RETURN(int, this);
///   Engine::Routine Form::Blink(int times) {
///     HOTFIX_TASK(this, times);
///
/// Static methods leave out `this`; constexpr functions have no slot. In a constructor the bases and members
/// are made first, and the replacement takes the place of the body alone.
#define HOTFIX(...)                   \
  HOTFIX_SLOT(__VA_ARGS__);           \
  if (hotfixSlot.filled) [[unlikely]] \
    if (hotfixSlot.Replaces(__VA_ARGS__)) return

#define HOTFIX_RETURN(R, ...)         \
  HOTFIX_SLOT(__VA_ARGS__);           \
  if (hotfixSlot.filled) [[unlikely]] \
    if (::reflect::Replaced<R> hotfixResult{hotfixSlot __VA_OPT__(, ) __VA_ARGS__}) return hotfixResult.Take()

/// For methods that are an Engine::Routine.
#define HOTFIX_TASK(...)                                                             \
  HOTFIX_SLOT(__VA_ARGS__);                                                          \
  if (hotfixSlot.filled) [[unlikely]] {                                              \
    ::reflect::ReplacedRoutine hotfixRoutine{hotfixSlot __VA_OPT__(, ) __VA_ARGS__}; \
    if (hotfixRoutine) {                                                             \
      co_await hotfixRoutine.Run();                                                  \
      if (hotfixRoutine.Succeeded()) co_return;                                      \
    }                                                                                \
  }                                                                                  \
  static_assert(true)

/// The slot is a static object whose address stands in a section of its own, so all of them can be listed
/// without running anything. (The slots themselves can't stand there: those of templates and inline functions
/// are merged.)
#define HOTFIX_SLOT(...)                                                                         \
  static constinit ::reflect::Slot hotfixSlot{__PRETTY_FUNCTION__,                               \
                                              decltype(::reflect::ParametersOf(__VA_ARGS__)){}}; \
  asm volatile inline(".pushsection hotfix_index,\"aw\"\n\t.quad %c0\n\t.popsection" ::"i"(&hotfixSlot))

namespace Engine {
class Routine;
}

namespace reflect {

template <class... A>
struct Parameters {
  static constexpr const Type* types[sizeof...(A) + 1] = {&typeOf<A>..., nullptr};
};
template <class... A>
Parameters<Plain<A>...> ParametersOf(const A&...);

/// Where a script's function waits to run in place of a method.
struct alignas(32) Slot {
  const char* signature;
  const Type* const* types;  // of the parameters, `this` first
  int count;
  int function = 0;  // the script's, by its number in the environment
  bool filled = false;
  bool passing = false;  // the next call runs the method itself

  template <class... A>
  constexpr Slot(const char* s, Parameters<A...>)
      : signature(s), types(Parameters<A...>::types), count(sizeof...(A)) {}

  /// Runs the script's function. False when the method itself must run: it was called for, or the script
  /// failed, which is logged.
  bool Run(void* const* values, const Type* result = nullptr, void* raw = nullptr, void** out = nullptr);

  template <class... A>
  [[gnu::noinline, gnu::cold]] bool Replaces(const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    return Run(values);
  }
};

/// What a replacement returned, until the method hands it on.
template <class R>
class Replaced {
 public:
  template <class... A>
  [[gnu::noinline, gnu::cold]] explicit Replaced(Slot& slot, const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    ran = slot.Run(values, &typeOf<T>, raw, &value);
  }
  Replaced(const Replaced&) = delete;
  ~Replaced() {
    if (value == raw) static_cast<T*>(value)->~T();
  }
  explicit operator bool() const { return ran; }

  R Take() {
    T& result = *static_cast<T*>(value);
    if constexpr (!std::is_reference_v<R>) {
      if constexpr (std::is_copy_constructible_v<T>)
        if (value != raw) return result;  // a live object, which the script may still use
      return std::move(result);
    } else {
      if (value != raw) return static_cast<R>(result);
      if constexpr (std::is_copy_assignable_v<T>) {
        static T kept;  // the caller gets a reference, so the value must stay somewhere
        return kept = result;
      } else {
        std::abort();  // such a value can't have been made by a script
      }
    }
  }

 private:
  using T = Plain<R>;
  alignas(T) std::byte raw[sizeof(T)];
  void* value = nullptr;  // `raw`, or a live object
  bool ran;
};

/// A script's coroutine in place of a routine: it may yield whatever C++ can await.
class ReplacedRoutine {
 public:
  template <class... A>
  [[gnu::noinline, gnu::cold]] explicit ReplacedRoutine(Slot& slot, const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    Start(slot, values);
  }
  explicit operator bool() const { return script != nullptr; }
  Engine::Routine Run();
  bool Succeeded() const;

 private:
  struct Script;
  void Start(Slot& slot, void* const* values);
  std::shared_ptr<Script> script;
};

}  // namespace reflect
