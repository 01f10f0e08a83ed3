#pragma once
#include <cstdint>
#include <memory>
#include <string>

namespace Model {

struct IEquipRefining;
struct ItemData;

/// A refining line of a piece of equipment.
struct EquipRefiningData {
  std::shared_ptr<IEquipRefining> staticData;
  std::int32_t attrValueIndex = 0;  // from 0; the server counts from 1
  std::shared_ptr<ItemData> lockCostItem;
  std::string emptyDescription;
};

}  // namespace Model
