#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {
class Label;
}
namespace UIFW {
class BaseUIForm;
}

namespace Control {

/// What things cost, as the tables write prices, and what the player can afford.
class CostHelper {
 public:
  enum class Order { OwnedFirst, NeededFirst };

  /// Of one item: its id and how many. A price without both can't be paid.
  static bool CanPay(const std::vector<std::int32_t>& cost);
  static bool CanPayAll(const std::vector<std::vector<std::int32_t>>& costs);

  /// How many are missing of what was checked last, for the form that shows where there are more.
  inline static std::int64_t missing = 0;
  /// Whether the player has so many. If not, shows where there are more.
  static bool CheckCost(const UIFW::BaseUIForm* form, std::int32_t itemId, std::int64_t needed);
  /// The same for a whole price: the first item that lacks is shown.
  static bool CheckCosts(const UIFW::BaseUIForm* form, const std::vector<std::vector<std::int32_t>>& costs);

  /// Writes how many the player has of how many it takes, in red when these are too few.
  static void Show(Engine::Label& text, std::int32_t itemId, std::int64_t needed,
                   Order order = Order::OwnedFirst);
  static Engine::Color GetColor(std::int64_t owned, std::int64_t needed);
};

}  // namespace Control
