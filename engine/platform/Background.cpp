#include "engine/platform/Background.hpp"

#include <future>

#include "engine/core/Busy.hpp"

namespace Engine {

Routine InBackground(std::function<void()> work) {
  const Busy busy;
  auto done = std::async(std::launch::async, std::move(work));
  co_await Until([&] { return done.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
  done.get();
}

}  // namespace Engine
