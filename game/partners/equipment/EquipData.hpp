#pragma once
#include <cstdint>
#include <memory>
#include <vector>

namespace Model {

struct EquipRefiningData;
struct IEquip;
struct IEquipEnhance;
struct IEquipStar;
struct IItem;

/// A piece of equipment that the player owns.
struct EquipData {
  std::shared_ptr<IEquip> staticData;
  std::shared_ptr<IItem> itemData;
  std::int32_t eid = 0;
  std::shared_ptr<IEquipEnhance> enhance;  // none below level 1
  std::shared_ptr<IEquipStar> star;        // none below star 1
  std::int32_t refiningCount = 0;
  std::vector<std::shared_ptr<EquipRefiningData>> refiningList;
  std::int32_t cardId = 0;  // the partner who wears it
  std::int32_t score = 0;
};

}  // namespace Model
