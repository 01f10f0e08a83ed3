/*
 * Carries out tweens over time. In the scene's tween phase, Tweens advances the runs that play; a
 * run moves its position `at` within the current pass, and Show brings the steps to the matching
 * state, forwards or backwards. A step reads its starting value when it first begins, after the
 * earlier steps have been shown. Since callbacks may pause, rewind or kill the very run that calls
 * them, `orders` is compared after them and the work breaks off when it has changed.
 */
#include "engine/animation/TweenRun.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {
constexpr double tolerance =
    1e-4;  // the steps' sum falls short of a round number of seconds by its last digits

/// By value: the call may put another in its own place.
void Call(std::function<void()> call) {
  if (call) Scene::Guard("tween", call);
}
}  // namespace

void TweenStep::Begin() {
  // Later passes reuse the values of the first. A relative step of 30 from 100 aims at 130; adding
  // the start again would make it 230.
  if (begun) return;
  begun = true;
  if (!property || !node) return;
  part = property->find(*node);
  if (!part) return;
  from = property->read(*part);
  if (!relative) return;
  for (std::size_t i = 0; i < to.size(); ++i) to[i] += from[i];
}

void TweenStep::Show(double time) {
  const double way = Eased(curve, time);
  if (follow) return Scene::Guard("tween", [&] { follow(way); });
  if (!part) return;
  // Reads the present value first, so that axes outside the mask keep what others have given them.
  auto now = property->read(*part);
  for (std::size_t i = 0; i < now.size(); ++i)
    if (axes >> i & 1) now[i] = way == 1 ? to[i] : from[i] + (to[i] - from[i]) * way;
  Scene::Guard("tween", [&] { property->write(*part, now); });  // a slider tells its listeners
}

TweenStep& TweenRun::Add(double seconds) {
  // Without With, a step starts at the end of the longest step so far, which need not be the
  // previous one: after 0.4 seconds together with 0.2, the next begins at 0.4.
  const double begin = together && !steps.empty() ? steps.back().begin : total;
  together = false;
  TweenStep& step = steps.emplace_back();
  step.node = target;
  step.begin = begin;
  step.seconds = std::max(seconds, 0.0);
  Stretch();
  return step;
}

void TweenRun::Stretch() {
  for (auto& step : steps) total = std::max(total, step.End());
  // When a step is added at the end of a pass, there is more to play and the pass is no longer
  // over.
  passOver = passOver && at >= total;
}

void TweenRun::Advance(double seconds) {
  const int before = orders;
  if (!(backwards ? Backward(seconds) : Forward(seconds))) return;
  Call(onUpdate);
  if (orders != before || !Alive()) return;
  if (backwards && pass == 0 && at <= 0) playing = false;
  if (!backwards && AtEnd()) Finish();
}

bool TweenRun::Forward(double seconds) {
  // With 0.3 seconds to go at 0.9 of a 1-second pass, the first turn shows the end and the second
  // shows 0.2 of the next pass. The test of `total` ends the loop for a tween of no length, whose
  // passes use up no time.
  do {
    if (passOver && !LastPass()) {
      passOver = false;
      at = 0;
      ++pass;
      // Takes all steps back to their start, so that they run and call again. Back and forth, the
      // next pass does that by itself.
      if (!backAndForth && !ShowBackwards(0)) return false;
    }
    const double left = total - at;
    passOver = seconds + tolerance >= left;
    at = passOver ? total : at + seconds;
    if (!Show()) return false;
    seconds -= left;
  } while (passOver && !LastPass() && seconds > tolerance && total > tolerance);
  return true;
}

bool TweenRun::Backward(double seconds) {
  passOver = false;
  do {
    if (at <= 0 && pass > 0) {
      at = total;
      --pass;
      // The earlier pass is entered at its end, so its steps must first be brought there.
      if (!backAndForth && !ShowForwards(total)) return false;
    }
    const double left = at;
    at = seconds + tolerance >= left ? 0 : at - seconds;
    if (!Show()) return false;
    seconds -= left;
  } while (at <= 0 && pass > 0 && seconds > tolerance && total > tolerance);
  return true;
}

bool TweenRun::Show() {
  const bool returning = backAndForth && pass % 2 == 1;
  const double time = returning ? total - at : at;
  // Playing a returning pass backwards leads forwards again, so the two reversals cancel out.
  return returning == backwards ? ShowForwards(time) : ShowBackwards(time);
}

bool TweenRun::ShowForwards(double time) {
  const int before = orders;
  for (std::size_t i = 0; i < steps.size(); ++i) {
    // Skips and does not stop here, because With and Delay can put a later step before an earlier
    // one.
    if (steps[i].state == TweenStep::After || time + tolerance < steps[i].begin) continue;
    const bool ends = time + tolerance >= steps[i].End();
    steps[i].state = ends ? TweenStep::After : TweenStep::Running;
    steps[i].Begin();
    // A step of no length ends as soon as it begins, so the division is not reached with zero.
    steps[i].Show(ends ? 1 : (time - steps[i].begin) / steps[i].seconds);
    if (ends && !backwards) Call(steps[i].call);
    if (orders != before || !Alive()) return false;
  }
  return true;
}

bool TweenRun::ShowBackwards(double time) {
  const int before = orders;
  // From last to first, so that of several steps on the same axis the earliest has the last word
  // and its starting value remains.
  for (std::size_t i = steps.size(); i-- > 0;) {
    // At time 0 even steps that end there are taken back; otherwise a Then at the very start would
    // not be called in the next pass.
    if (steps[i].state == TweenStep::Before || (time > 0 && time + tolerance >= steps[i].End())) continue;
    const bool starts = time <= steps[i].begin + tolerance;
    steps[i].state = starts ? TweenStep::Before : TweenStep::Running;
    steps[i].Show(starts ? 0 : (time - steps[i].begin) / steps[i].seconds);
    if (orders != before || !Alive()) return false;
  }
  return true;
}

void TweenRun::Finish() {
  // Set before the callback, so that a Restart in it is not undone.
  playing = false;
  over = !kept;
  Call(onDone);
}

void TweenRun::Rewind() {
  ShowBackwards(0);
  at = 0;
  pass = 0;
  passOver = backwards = playing = false;
}

Tweens::Tweens(Scene& scene) {
  scene.OnPhase(Scene::Phase::Tweens, [this] { Advance(); });
}

void Tweens::List(const std::shared_ptr<TweenRun>& run) {
  if (run->listed) return;
  run->listed = true;
  runs.push_back(run);
}

void Tweens::Advance() {
  const auto& clock = Clock::Shared();
  // The count is taken beforehand: tweens that callbacks start wait for the next phase. The copy
  // of the pointer below stays valid when the list grows.
  for (std::size_t i = 0, count = runs.size(); i < count; ++i) {
    const auto run = runs[i];
    if (!run->Alive() || !run->playing) continue;
    run->Advance(run->realTime ? clock.RealStep() : clock.GameStep());
  }
  std::erase_if(runs, [](auto& run) {
    if (run->Alive() && run->playing) return false;
    run->listed = false;
    if (run->Alive()) return true;
    // What its callbacks hold goes now, even if somebody keeps the handle.
    run->steps.clear();
    run->onUpdate = run->onDone = nullptr;
    return true;
  });
}

double Eased(Ease curve, double part) {
  if (part <= 0) return 0;
  if (part >= 1) return 1;
  constexpr double overshoot = 1.70158;  // a tenth of the way
  const double rest = 1 - part;
  switch (curve) {
    case Ease::Linear:
      return part;
    case Ease::InQuad:
      return part * part;
    case Ease::OutQuad:
      return 1 - rest * rest;
    case Ease::InOutQuad:
      return part < 0.5 ? 2 * part * part : 1 - 2 * rest * rest;
    case Ease::InBack:
      // Dips below 0 first: at half the time it is about -0.088, and OutBack mirrors that with
      // 1.088.
      return part * part * ((overshoot + 1) * part - overshoot);
    case Ease::OutBack:
      return 1 - rest * rest * ((overshoot + 1) * rest - overshoot);
  }
  return part;
}

}  // namespace Engine
