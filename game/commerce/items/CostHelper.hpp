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
  /// What a price tells: how many the player has beside what it takes, or only this. What is paid already is
  /// never red.
  enum class Order { OwnedFirst, NeededFirst, InWords, NeededOnly, Paid };
  enum class Ground { Paper, Dark };

  /// Of one item: its id and how many. A price without both can't be paid.
  static bool CanPay(const std::vector<std::int32_t>& cost);
  static bool CanPayAll(const std::vector<std::vector<std::int32_t>>& costs);

  /// How many are missing of what was checked last, for the form that shows where there are more.
  inline static std::int64_t missing = 0;
  /// Whether the player has so many. If not, shows where there are more.
  static bool CheckCost(const UIFW::BaseUIForm* form, std::int32_t itemId, std::int64_t needed);
  /// The same for a whole price: the first item that lacks is shown.
  static bool CheckCosts(const UIFW::BaseUIForm* form, const std::vector<std::vector<std::int32_t>>& costs);

  /// Writes a price, in red when the player has too few, and keeps it right from then on.
  static void Show(Engine::Label& text, std::int32_t itemId, std::int64_t needed,
                   Order order = Order::OwnedFirst, Ground ground = Ground::Paper);
  static Engine::Color GetColor(std::int64_t owned, std::int64_t needed, Ground ground = Ground::Paper);
};

}  // namespace Control
