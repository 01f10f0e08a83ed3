#pragma once

namespace Control {

/// The rules of dishes.
class FoodHelper {
 public:
  /// Whether guests of the shop on screen wait for a dish that is neither there nor to be cooked.
  static bool CheckAnyNotSatisfyOrder();
};

}  // namespace Control
