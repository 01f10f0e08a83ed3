#include "engine/assets/BundleRequest.hpp"

#include <optional>

#include "engine/core/Busy.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

BundleRequest::BundleRequest(const std::string& address) {
  constexpr std::string_view scheme = "file://";
  std::string path = address.starts_with(scheme) ? address.substr(scheme.size()) : address;
  std::packaged_task<Outcome()> reading([path] {
    Outcome made;
    try {
      made.bundle = Bundle::Read(path);
    } catch (const std::exception& e) {
      made.error = e.what();
    }
    return made;
  });
  running = reading.get_future();
  // Busy until the outcome is there: a scripted play finds it at the same step each time.
  thread = std::async(std::launch::async,
                      [reading = std::move(reading), busy = std::optional<Busy>(std::in_place)]() mutable {
                        reading();
                        busy.reset();
                      });
}

bool BundleRequest::Done() const {
  return !running.valid() || running.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

void BundleRequest::Finish() {
  if (!running.valid()) return;
  outcome = running.get();
  if (!outcome.error.empty()) Log::Error(outcome.error);
}

std::shared_ptr<Bundle> BundleRequest::Result() {
  Finish();
  return outcome.bundle;
}

const std::string& BundleRequest::Error() {
  Finish();
  return outcome.error;
}

}  // namespace Engine
