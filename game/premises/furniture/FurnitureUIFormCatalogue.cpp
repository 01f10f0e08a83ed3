#include <algorithm>
#include <array>
#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/model/ItemData.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/premises/furniture/FurnitureUIForm.hpp"

namespace View {

using Model::Config;
using Model::ItemFurnitureType;

namespace {

/// In the order of the catalogue.
constexpr std::array kinds{
    ItemFurnitureType::SingleTable, ItemFurnitureType::DoubleTable, ItemFurnitureType::FourTable,
    ItemFurnitureType::CookTable,   ItemFurnitureType::Cashier,     ItemFurnitureType::Wall,
    ItemFurnitureType::Floor,       ItemFurnitureType::Fence,       ItemFurnitureType::Door,
    ItemFurnitureType::Decorate,    ItemFurnitureType::SaleTable};

std::shared_ptr<Model::ItemData> Cost(const std::vector<std::vector<std::int32_t>>& price, std::size_t part) {
  if (part >= price.size() || price[part].size() < 2) return nullptr;
  return std::make_shared<Model::ItemData>(Model::Row<Model::IItem>(price[part][0]), price[part][1]);
}

}  // namespace

const std::vector<std::int32_t>& FurnitureUIForm::Candidates(const Model::IRole_grow& growth,
                                                             ItemFurnitureType type) {
  HOTFIX_RETURN(const std::vector<std::int32_t>&, growth, type);
  switch (type) {
    case ItemFurnitureType::SingleTable:
      return growth.single_table;
    case ItemFurnitureType::DoubleTable:
      return growth.double_table;
    case ItemFurnitureType::FourTable:
      return growth.triable_table;
    case ItemFurnitureType::Decorate:
      return growth.descri;
    case ItemFurnitureType::SaleTable:
      return growth.sale_table;
    case ItemFurnitureType::CookTable:
      return growth.cook_table;
    case ItemFurnitureType::Cashier:
      return growth.cashier;
    case ItemFurnitureType::Wall:
      return growth.wall;
    case ItemFurnitureType::Floor:
      return growth.floor;
    case ItemFurnitureType::Fence:
      return growth.fence;
    case ItemFurnitureType::Door:
      break;
  }
  return growth.door;
}

std::int32_t FurnitureUIForm::CountOf(const Model::IRole_grow& growth, ItemFurnitureType type) {
  HOTFIX_RETURN(std::int32_t, growth, type);
  const auto index = static_cast<std::size_t>(type) - 1;
  return index < growth.furniture.size() ? growth.furniture[index] : 0;
}

std::size_t FurnitureUIForm::FirstPlace(const Model::IRole_grow& growth, ItemFurnitureType type) {
  HOTFIX_RETURN(std::size_t, growth, type);
  std::size_t first = 0;
  for (int before = 1; before < static_cast<int>(type); ++before)
    first += static_cast<std::size_t>(CountOf(growth, static_cast<ItemFurnitureType>(before)));
  return first;
}

void FurnitureUIForm::BuildGroups() {
  HOTFIX(this);
  std::map<std::pair<ItemFurnitureType, std::int32_t>, std::int32_t> placeLevels;
  std::shared_ptr<Model::IRole_grow> last;
  std::int32_t level = 0;
  for (const auto& name : Config().Names("role_growIds")) {
    const auto growth = Model::Row<Model::IRole_grow>(name);
    ++level;
    if (!growth) continue;
    last = growth;
    for (const auto type : kinds) {
      for (std::int32_t i = 0; i < CountOf(*growth, type); ++i) placeLevels.try_emplace({type, i}, level);
      for (const auto id : Candidates(*growth, type))
        if (!unlockLevels.contains(id)) unlockLevels[id] = level;
    }
  }
  if (!last) return;
  for (const auto type : kinds)
    for (std::int32_t i = 0; i < CountOf(*last, type); ++i) {
      AddGroup(*last, type, i);
      itemFurnitureGroups.back()->unlockLevel = placeLevels.at({type, i});
    }
}

void FurnitureUIForm::AddGroup(const Model::IRole_grow& growth, ItemFurnitureType type, std::int32_t index) {
  HOTFIX(this, growth, type, index);
  const auto group = std::make_shared<Model::ItemFurnitureGroupData>();
  group->type = type;
  group->groupIndex = index;
  for (const auto id : Candidates(growth, type)) {
    const auto row = Model::Row<Model::IItem>(id);
    const auto place = static_cast<std::size_t>(index);
    if (!row || place >= row->price.size()) continue;  // not made for this place
    const auto furniture = std::make_shared<Model::ItemFurnitureData>();
    furniture->staticData = row;
    furniture->groupData = group;
    furniture->type = type;
    furniture->unlockLevel = unlockLevels.at(id);
    furniture->costItem = Cost(row->price[place], 0);
    furniture->extraCostItem = Cost(row->price[place], 1);
    furniture->comfortLimit = place < row->beauty_limit.size() ? row->beauty_limit[place] : 0;
    group->dataList.push_back(furniture);
  }
  itemFurnitureGroups.push_back(group);
}

}  // namespace View
