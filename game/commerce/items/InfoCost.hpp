#pragma once
#include <cstdint>

#include "game/commerce/items/InfoItem.hpp"

namespace View {

/// What something takes of an item: how many the player has and how many are needed, in red when these are
/// too few. A tap leads to where there are more.
class InfoCost : public InfoItem {
 public:
  void Show(std::int32_t itemId, std::int64_t needed);
  /// Counts anew what the player has.
  void UpdateUI() override;

 protected:
  void Shown() override;
};

}  // namespace View
