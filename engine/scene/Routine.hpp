#pragma once
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Ref.hpp"

namespace Engine {

class Component;
struct RoutineRun;

/// A timed task of a component, written as a coroutine. Component::StartRoutine runs it; until then it waits.
/// Its parameters must be values, for it outlives the call. A lambda that captures more than references and
/// numbers must be a named variable before it is awaited: GCC 12 destroys such a temporary twice.
class Routine {
 public:
  struct promise_type {
    std::coroutine_handle<> caller;  // the routine that awaits this one
    std::exception_ptr error;
    Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    struct Final {
      bool await_ready() noexcept { return false; }
      std::coroutine_handle<> await_suspend(std::coroutine_handle<promise_type> h) noexcept;
      void await_resume() noexcept {}
    };
    Final final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { error = std::current_exception(); }
  };

  Routine() = default;
  explicit operator bool() const { return frame != nullptr; }
  bool Done() const;

  // A routine that awaits another one goes on when that has ended.
  bool await_ready() const { return Done(); }
  std::coroutine_handle<> await_suspend(std::coroutine_handle<> caller);
  void await_resume() const;

 private:
  friend struct RoutineRun;
  explicit Routine(std::coroutine_handle<promise_type> h);
  std::coroutine_handle<promise_type> Handle() const;
  std::shared_ptr<void> frame;
};

/// A started routine, to stop it or to ask whether it still runs.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::weak_ptr<RoutineRun> r) : run(std::move(r)) {}
  bool IsRunning() const;
  void Stop() const;

 private:
  friend class Component;
  std::weak_ptr<RoutineRun> run;
};

/// What a routine can wait for. `co_await NextFrame();`
class Wait {
 public:
  enum class Kind { Frame, EndOfFrame, Game, Real, Until };
  Kind kind = Kind::Frame;
  double seconds = 0;
  std::function<bool()> condition;

  bool await_ready() const { return kind == Kind::Until && condition(); }
  void await_suspend(std::coroutine_handle<> h);
  void await_resume() const {}
};

Wait NextFrame();
/// After all updates and the layout, before the clean-up.
Wait EndOfFrame();
Wait Seconds(double game);
Wait RealSeconds(double real);
/// Checks the condition immediately, then once a frame.
Wait Until(std::function<bool()> condition);

}  // namespace Engine
