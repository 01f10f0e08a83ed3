/*
 * Runs queued work on four threads, made at the first Add. Each takes the oldest entry, so work
 * starts in the order it was added but may finish in another.
 */
#include "engine/core/Workers.hpp"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "engine/core/Immortal.hpp"

namespace Engine {
namespace {

/// They wait for work until the program ends.
struct Crew {
  static constexpr int size = 4;
  std::mutex lock;
  std::condition_variable hasWork;
  std::deque<std::function<void()>> waiting;

  Crew() {
    // The detached threads use this crew as long as they run, so it must never be destroyed.
    for (int i = 0; i < size; ++i) std::thread([this] { Work(); }).detach();
  }
  [[noreturn]] void Work() {
    for (;;) {
      std::unique_lock hold(lock);
      hasWork.wait(hold, [this] { return !waiting.empty(); });
      const auto work = std::move(waiting.front());
      waiting.pop_front();
      // Holding the lock during the work would stall Add and the other threads. An exception from
      // Do's work ends up in its future.
      hold.unlock();
      work();
    }
  }
};

}  // namespace

void Workers::Add(std::function<void()> work) {
  static Immortal<Crew> crew;
  {
    std::lock_guard hold(crew.value.lock);
    crew.value.waiting.push_back(std::move(work));
  }
  crew.value.hasWork.notify_one();
}

}  // namespace Engine
