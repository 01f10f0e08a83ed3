#include "engine/platform/Background.hpp"

#include <future>
#include <memory>
#include <optional>
#include <utility>

#include "engine/core/Busy.hpp"

namespace Engine {

Routine InBackground(std::function<void()> work) {
  const auto busy = std::make_shared<std::optional<Busy>>(std::in_place);
  const auto run = [work, busy] {
    const auto held = std::exchange(*busy, std::nullopt);  // until the work ends, not until somebody looks
    work();
  };
  auto done = std::async(std::launch::async, run);
  co_await Until([&] { return done.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
  done.get();
}

}  // namespace Engine
