#include "engine/platform/Background.hpp"

#include <future>
#include <optional>
#include <utility>

#include "engine/core/Busy.hpp"

namespace Engine {

Routine InBackground(std::function<void()> work) {
  std::packaged_task<void()> task(std::move(work));
  auto done = task.get_future();
  // Busy until it is done, not until somebody looks; and no less, or a scripted play would look too early.
  auto thread = std::async(std::launch::async,
                           [task = std::move(task), busy = std::optional<Busy>(std::in_place)]() mutable {
                             task();
                             busy.reset();
                           });
  co_await UntilDone([&] { return done.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
  done.get();
}

Wait UntilDone(std::function<bool()> done) {
  return Until(
      [done = std::move(done), begun = false]() mutable { return std::exchange(begun, true) && done(); });
}

}  // namespace Engine
