#pragma once
#include <cstdint>

namespace Control {

/// Helpers of the restaurant's simulation. A stand-in until its feature is built: there are no restaurants
/// yet.
class AI_Helper {
 public:
  /// Hides the bubble with the number of people who queue, or takes it away for good.
  static void QueueNumberHide(std::int32_t shopId, bool destroy);
};

}  // namespace Control
