#pragma once
#include <cstdint>
#include <memory>

#include "game/commerce/shops/ShopItemData.hpp"

namespace Control {

/// What all shops share that sell by the table "shop".
class ShopHelper {
 public:
  /// As many lots as the server sells at once.
  static constexpr std::int32_t mostAtOnce = 9999;

  /// An offer, of which the player has bought some already. None for a row that names no goods or no price.
  static std::shared_ptr<Model::ShopItemData> Offer(const std::shared_ptr<Model::IShop>& row,
                                                    std::int32_t bought);
  /// How often the player can pay for it, as far as any are left.
  static std::int32_t Affordable(const Model::ShopItemData& offer);
  /// Counts and shows what was bought, and takes its price off. Of coins the server sends the new totals.
  static void Settle(const Model::IShop& offer, std::int32_t count);
  /// Somebody came in exchange for something: the game asks for all that they change, and shows them.
  static void Welcome(std::int32_t card);
};

}  // namespace Control
