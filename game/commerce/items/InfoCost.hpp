#pragma once
#include <cstdint>

#include "game/commerce/items/InfoItem.hpp"

namespace View {

/// What something takes of an item: how many the player has and how many are needed, in red when these are
/// too few. While it is shown, it follows what the player has. A tap leads to where there are more.
class InfoCost : public InfoItem {
 public:
  void Show(std::int32_t itemId, std::int64_t needed);
  /// Counts anew what the player has.
  void UpdateUI() override;

 protected:
  void Update() override;
};

}  // namespace View
