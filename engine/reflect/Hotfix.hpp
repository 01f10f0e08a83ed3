#pragma once
#include <atomic>

#include "engine/reflect/Calls.hpp"

/// Scripts may replace any method of the game. So each one begins with a slot, which costs two instructions
/// while it is empty:
///
///   void Form::Open(int page) {
///     HOTFIX(this, page);
///   int Form::Count() const {
///     HOTFIX_RETURN(int, this);
///   Engine::Routine Form::Blink(int times) {
///     HOTFIX_TASK(this, times);
///
/// Static methods leave out `this`; constexpr functions have no slot. In a constructor, bases
/// and members are initialized as usual; only its body is replaced.
#define HOTFIX(...)                       \
  HOTFIX_SLOT(__VA_ARGS__);               \
  if (hotfixSlot.IsFilled()) [[unlikely]] \
    if (hotfixSlot.Replaces(__VA_ARGS__)) return

#define HOTFIX_RETURN(R, ...)             \
  HOTFIX_SLOT(__VA_ARGS__);               \
  if (hotfixSlot.IsFilled()) [[unlikely]] \
    if (::reflect::Replaced<R> hotfixResult{hotfixSlot __VA_OPT__(, ) __VA_ARGS__}) return hotfixResult.Take()

/// For methods that are an Engine::Routine.
#define HOTFIX_TASK(...)                                                             \
  HOTFIX_SLOT(__VA_ARGS__);                                                          \
  if (hotfixSlot.IsFilled()) [[unlikely]] {                                          \
    ::reflect::ReplacedRoutine hotfixRoutine{hotfixSlot __VA_OPT__(, ) __VA_ARGS__}; \
    if (hotfixRoutine) {                                                             \
      co_await hotfixRoutine.Run();                                                  \
      if (hotfixRoutine.Succeeded()) co_return;                                      \
    }                                                                                \
  }                                                                                  \
  static_assert(true)

/// The slot is a static object. Its address is stored in a linker section, so that all slots can be listed
/// without being used first. (The slots themselves can't be stored there, because those of templates and
/// inline functions are merged.)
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
  static constexpr TypeId types[sizeof...(A) + 1] = {&typeMark<A>..., nullptr};
};
template <class... A>
Parameters<Plain<A>...> ParametersOf(const A&...);

/// A script's function that replaces a method.
struct Replacement {
  std::shared_ptr<const ScriptFunction> function;
  std::vector<const Type*> types;  // of the parameters
  std::uint32_t written;           // a bit for each one that it may change
  bool mayBeNone;                  // its result
};

/// Holds the replacement of a method, if there is one.
struct alignas(32) Slot {
  const char* signature;
  const TypeId* types;  // of the parameters, `this` first
  /// Owned by its environment. Threads other than the main one only ask whether it is there.
  std::atomic<const Replacement*> replacement = nullptr;
  std::int32_t count;
  bool passing = false;  // the next call runs the method itself

  template <class... A>
  constexpr Slot(const char* s, Parameters<A...>)
      : signature(s), types(Parameters<A...>::types), count(sizeof...(A)) {}

  bool IsFilled() const { return replacement.load(std::memory_order_relaxed) != nullptr; }
  /// Runs the script's function. False when the method itself must run: it was asked for, or the script
  /// failed, which is logged. A slot works on the main thread only.
  bool Run(void* const* values);
  bool Run(void* const* values, const Type* result, void* raw, void*& value);
  /// The arguments of the innermost call that runs the script's function; null outside of it.
  void* const* Running() const;

  template <class... A>
  [[gnu::noinline, gnu::cold]] bool Replaces(const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    return Run(values);
  }
};

/// The result of a replacement, until the method returns it.
template <class R>
class Replaced {
 public:
  template <class... A>
  [[gnu::noinline, gnu::cold]] explicit Replaced(Slot& slot, const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    ran = slot.Run(values, FindType<Plain<R>>(), result.Room(), result.value);
  }
  explicit operator bool() const { return ran; }
  R Take() { return result.Take(); }

 private:
  Returned<R> result;
  bool ran;
};

/// Runs a script's coroutine as a routine.
Engine::Routine RunScript(std::shared_ptr<ScriptCoroutine> coroutine);

/// A script's coroutine in place of a routine: it may yield whatever C++ can await.
class ReplacedRoutine {
 public:
  template <class... A>
  [[gnu::noinline, gnu::cold]] explicit ReplacedRoutine(Slot& slot, const A&... args) {
    void* values[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
    Start(slot, values);
  }
  explicit operator bool() const { return coroutine != nullptr; }
  Engine::Routine Run();
  /// False when the script failed, so that the method itself must run.
  bool Succeeded() const { return succeeded; }

 private:
  void Start(Slot& slot, void* const* values);
  std::shared_ptr<ScriptCoroutine> coroutine;
  const char* signature = nullptr;
  bool succeeded = false;
};

}  // namespace reflect
