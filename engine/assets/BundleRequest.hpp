#pragma once
#include <future>
#include <memory>
#include <string>

#include "engine/assets/Bundle.hpp"

namespace Engine {

/// Reads and checks a bundle in the background.
/// `BundleRequest request(address); co_await UntilDone([&] { return request.Done(); });`
class BundleRequest {
 public:
  /// A path, or "file://" and a path.
  explicit BundleRequest(const std::string& address);

  bool Done() const;
  /// Null if it failed, which is logged. Waits if it isn't done.
  std::shared_ptr<Bundle> Result();
  /// Why there is no result; empty when there is one.
  const std::string& Error();

 private:
  struct Outcome {
    std::shared_ptr<Bundle> bundle;
    std::string error;
  };
  void Finish();
  std::future<Outcome> running;
  Outcome outcome;
};

}  // namespace Engine
