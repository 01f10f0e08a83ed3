#pragma once
#include <cstdint>
#include <memory>

#include "game/premises/furniture/ItemFurnitureType.hpp"

namespace Model {

struct IItem;
struct ItemData;
struct ItemFurnitureGroupData;

enum class ItemFurnitureState : std::int32_t { Lock = 1, Unlock, Purchased, InUse };

/// An entry of the furniture catalogue.
struct ItemFurnitureData {
  std::shared_ptr<IItem> staticData;
  std::weak_ptr<ItemFurnitureGroupData> groupData;
  ItemFurnitureType type{};
  ItemFurnitureState state{};
  std::int32_t unlockLevel = 0;
  std::shared_ptr<ItemData> costItem;
  std::shared_ptr<ItemData> extraCostItem;
  std::int32_t comfortLimit = 0;
  bool selected = false;
};

}  // namespace Model
