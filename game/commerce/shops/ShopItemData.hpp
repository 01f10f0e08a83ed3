#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IShop;
struct ItemData;

enum class ShopType : std::int32_t { Arena = 1, Normal, Exchange };

/// An offer of a shop, and how much of it the player can still have.
struct ShopItemData {
  static constexpr std::int32_t NO_LIMIT = -1;  // in place of the number that is left

  std::shared_ptr<IShop> staticData;
  std::shared_ptr<ItemData> award;
  std::shared_ptr<ItemData> cost;
  std::int32_t buyLimitNum = 0;
};

}  // namespace Model
