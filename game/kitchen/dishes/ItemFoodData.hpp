#pragma once
#include <memory>

namespace Model {

struct IItem;
struct ItemData;

/// A material of a dish under development.
struct ItemFoodData {
  std::shared_ptr<IItem> staticData;
  std::shared_ptr<ItemData> baseData;
  std::shared_ptr<ItemData> selectData;
  bool isUnlock = false;
  bool isBase = false;
};

}  // namespace Model
