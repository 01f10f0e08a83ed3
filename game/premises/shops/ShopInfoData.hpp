#pragma once
#include <cstdint>

namespace Model {

/// A restaurant that the player owns.
struct ShopInfoData {
  std::int32_t shopId = 0;  // 0: the main shop
  std::int32_t level = 0;
  std::int32_t chainsId = 0;  // 0 for the main shop
};

}  // namespace Model
