#pragma once
#include <cstdint>
#include <memory>

namespace Model {

struct IItem;

/// An amount of an item, as a cell shows it.
struct ItemData {
  std::shared_ptr<IItem> staticData;
  std::int64_t itemValue = 0;
  std::int64_t itemValue2 = 0;  // a second number, such as the amount needed
  bool isSelected = false;
  bool isConversion = true;  // large amounts are shown with units
};

}  // namespace Model
