#pragma once
#include <memory>
#include <vector>

namespace Model {

struct IRandomDiscount;
struct IRandomShop;
struct ItemData;

/// An offer of the random shop.
struct RandomShopData {
  std::shared_ptr<IRandomShop> staticData;
  std::shared_ptr<IRandomDiscount> discountData;
  std::shared_ptr<ItemData> costData;
  std::vector<std::shared_ptr<ItemData>> award;
};

}  // namespace Model
