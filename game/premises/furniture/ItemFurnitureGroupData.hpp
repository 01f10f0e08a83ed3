#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/premises/furniture/ItemFurnitureType.hpp"

namespace Model {

struct ItemFurnitureData;

/// All furniture for one place of the map.
struct ItemFurnitureGroupData {
  std::vector<std::shared_ptr<ItemFurnitureData>> dataList;
  ItemFurnitureType type{};
  std::int32_t groupIndex = 0;
  std::string mapPos;
  std::string furnId;
  std::int32_t unlockLevel = 0;
  bool isAllNotBuy = false;
  std::int32_t notBuyIndex = 0;
};

}  // namespace Model
