/*
 * Runs coroutines as timed tasks of components. StartRoutine wraps a Routine in a RoutineRun,
 * lists it with both the scene and the component, and resumes it up to its first wait. A Wait
 * records in the current run where to go on and when; the scene's step later asks Due and calls
 * Resume. A run that finishes or is stopped leaves its component through End, which also gives up
 * the coroutine frame.
 */
#include "engine/scene/Routine.hpp"

#include "engine/core/Clock.hpp"
#include "engine/scene/SceneState.hpp"

namespace Engine {

RoutineRun* RoutineRun::current = nullptr;

Routine::Routine(std::coroutine_handle<promise_type> h)
    : frame(h.address(), [](void* p) { std::coroutine_handle<>::from_address(p).destroy(); }) {}

std::coroutine_handle<Routine::promise_type> Routine::Handle() const {
  return std::coroutine_handle<promise_type>::from_address(frame.get());
}

bool Routine::Done() const { return !frame || Handle().done(); }

// Hands control straight to the awaited routine. When that ends, Final::await_suspend returns the
// caller stored here, so both go on within one resume.
std::coroutine_handle<> Routine::await_suspend(std::coroutine_handle<> caller) {
  Handle().promise().caller = caller;
  return Handle();
}

void Routine::await_resume() const {
  if (frame && Handle().promise().error) std::rethrow_exception(Handle().promise().error);
}

std::coroutine_handle<> Routine::promise_type::Final::await_suspend(
    std::coroutine_handle<promise_type> h) noexcept {
  if (auto caller = h.promise().caller) return caller;
  return std::noop_coroutine();
}

void Wait::await_suspend(std::coroutine_handle<> h) {
  RoutineRun* run = RoutineRun::current;
  if (!run) throw std::logic_error("only a started routine can wait");
  auto& clock = Clock::Shared();
  run->leaf = h;
  run->since = run->owner->GetNode().GetScene().state->frame;
  run->deadline = seconds + (kind == Kind::Game ? clock.Game() : clock.Real());
  run->wait = std::move(*this);
}

Wait NextFrame() { return {}; }
Wait EndOfFrame() { return {.kind = Wait::Kind::EndOfFrame, .condition = {}}; }
Wait Seconds(double game) { return {Wait::Kind::Game, game, {}}; }
Wait RealSeconds(double real) { return {Wait::Kind::Real, real, {}}; }
Wait Until(std::function<bool()> condition) { return {Wait::Kind::Until, 0, std::move(condition)}; }

void RoutineRun::Begin(Routine routine) {
  leaf = routine.Handle();
  top = std::move(routine);
}

bool RoutineRun::Due(long long frame) {
  // The steps' sum falls short of a round number of seconds by its last digits.
  constexpr double tolerance = 1e-4;
  // A timed wait lasts at least until the next frame, even with a time of zero.
  if (frame <= since) return false;
  switch (wait.kind) {
    case Wait::Kind::Frame:
      return true;
    case Wait::Kind::EndOfFrame:
      // The scene's second pass picks these by kind, without asking here.
      return false;
    case Wait::Kind::Game:
      return Clock::Shared().Game() + tolerance >= deadline;
    case Wait::Kind::Real:
      return Clock::Shared().Real() + tolerance >= deadline;
    case Wait::Kind::Until:
      return wait.condition();
  }
  return false;
}

void RoutineRun::Resume() {
  // End drops the component's reference, so this one keeps the run alive to the last line.
  auto self = shared_from_this();
  // Put back afterwards, because a routine may start another one, whose first part runs inside
  // this call.
  RoutineRun* outer = std::exchange(current, this);
  running = true;
  leaf.resume();
  running = false;
  current = outer;
  if (!top.Done() && !stopped) return;
  const auto ended = End();
  // The frame has kept the error that ended the routine; rethrowing it under Guard gets it logged.
  if (ended.Done()) Scene::Guard("routine", [&] { ended.await_resume(); });
}

/// Takes it off its owner, who must not outlive what it holds.
Routine RoutineRun::End() {
  std::erase(owner->routines, shared_from_this());
  return std::exchange(top, {});
}

void RoutineRun::Stop() {
  if (stopped) return;
  stopped = true;
  if (running) return;  // it goes on to its next wait and ends there
  auto self = shared_from_this();
  End();
}

bool RoutineHandle::IsRunning() const {
  auto r = run.lock();
  return r && !r->stopped && !r->top.Done();
}

void RoutineHandle::Stop() const {
  if (auto r = run.lock()) r->Stop();
}

RoutineHandle Component::StartRoutine(Routine routine, std::string name) {
  if (!awake || !IsWanted() || !routine) return {};
  auto& state = *node->scene->state;
  auto run = std::make_shared<RoutineRun>();
  run->owner = this;
  run->name = std::move(name);
  run->Begin(std::move(routine));
  state.runs.push_back(run);
  // Listed before Resume, since the run can end within it and End takes it off this list.
  routines.push_back(run);
  run->Resume();
  return RoutineHandle(run);
}

void Component::StopRoutines(const std::string& name) { StopRoutines(&name); }
void Component::StopAllRoutines() { StopRoutines(nullptr); }

void Component::StopRoutines(const std::string* name) {
  if (routines.empty()) return;
  // A copy, as Stop erases runs from the list being walked.
  for (auto& run : std::vector(routines))
    if (!name || run->name == *name) run->Stop();
}

}  // namespace Engine
