/*
 * Opens a bundle on a worker and moves the outcome out of its future when Result or Error is first
 * called.
 */
#include "engine/assets/BundleRequest.hpp"

#include "engine/core/Busy.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Workers.hpp"

namespace Engine {

BundleRequest::BundleRequest(const std::string& address) {
  constexpr std::string_view scheme = "file://";
  std::string path = address.starts_with(scheme) ? address.substr(scheme.size()) : address;
  // Busy until the outcome is there: a scripted play finds it at the same step each time.
  const auto read = [path] {
    Outcome made;
    try {
      made.bundle = Bundle::Read(path);
    } catch (const std::exception& e) {
      // Kept as text, so that Finish can log it and get doesn't throw it at the caller.
      made.error = e.what();
    }
    return made;
  };
  running = Workers::Do(read, std::make_shared<Busy>());
}

bool BundleRequest::Done() const { return !running.valid() || Workers::IsReady(running); }

void BundleRequest::Finish() {
  // get leaves the future invalid, so later calls stop here, the error is logged once, and Done
  // stays true.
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
