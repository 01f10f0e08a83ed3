/*
 * Reads and changes the player's item amounts by id, and works out what items are exchanged for.
 * Gold has a field of its own, FindCurrency points to the fields of the other currencies, and the
 * remaining ids are counted in DicMaterials. Reading and changing go through the same three steps,
 * so an id is found where it was put.
 */
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IItem.hpp"

namespace Global {
namespace {

using Model::ItemIds;

/// Where the player's amount of a currency stands. Gold is wider; what has no place of its own lies in the
/// bag.
std::int32_t* FindCurrency(int itemId) {
  // Gold also ends in the default case, so callers must deal with it first; otherwise it would be
  // counted in the bag.
  auto& player = Model::PlayerKernalData::GetInstance();
  switch (itemId) {
    case ItemIds::diamond:
      return &player.Diamonds;
    case ItemIds::exp:
      return &player.Exp;
    case ItemIds::cardExp:
      return &player.CardExp;
    case ItemIds::popularity:
      return &player.Popularity;
    case ItemIds::fairTicket:
      return &player.TicketNum;
    case ItemIds::arenaCoin:
      return &player.ArenaCoin;
    default:
      return nullptr;
  }
}

// Books rows of item id and amount. Shorter rows are skipped, and so are the ids CheckIsCoin
// accepts, which leaves those amounts untouched here.
template <class Int>
void AddRows(const std::vector<std::vector<Int>>& rows) {
  for (const auto& row : rows) {
    if (row.size() < 2) continue;
    const auto itemId = static_cast<std::int32_t>(row[0]);
    if (!SysHelper::CheckIsCoin(itemId))
      SysHelper::SetAppointPropNum(itemId, static_cast<std::int32_t>(row[1]));
  }
}

}  // namespace

std::int64_t SysHelper::GetAppointPropNum(int itemId) {
  HOTFIX_RETURN(std::int64_t, itemId);
  const auto& player = Model::PlayerKernalData::GetInstance();
  if (itemId == ItemIds::gold) return player.Gold;
  if (const auto* currency = FindCurrency(itemId)) return *currency;
  return Model::CountOf(player.DicMaterials, itemId);
}

// Adds change to the present amount instead of replacing it; a negative change takes away, which
// is how upgrade costs are paid.
void SysHelper::SetAppointPropNum(int itemId, int change) {
  HOTFIX(itemId, change);
  auto& player = Model::PlayerKernalData::GetInstance();
  if (itemId == ItemIds::gold) {
    player.Gold += change;
  } else if (auto* currency = FindCurrency(itemId)) {
    *currency += change;
  } else {
    player.DicMaterials[itemId] += change;
  }
}

void SysHelper::SetAppointPropNum(const std::vector<std::vector<std::int32_t>>& rows) {
  HOTFIX(rows);
  AddRows(rows);
}

void SysHelper::SetAppointPropNum(const std::vector<std::vector<std::int64_t>>& rows) {
  HOTFIX(rows);
  AddRows(rows);
}

bool SysHelper::CheckIsCoin(int itemId) {
  HOTFIX_RETURN(bool, itemId);
  // Both ends count, and the test rests on the numeric order of the ids in ItemIds.
  return itemId >= ItemIds::gold && itemId <= ItemIds::cardExp;
}

Model::IdMap<std::int32_t> SysHelper::GetReplaceItem(Engine::Lua& lua, int itemId, int count) {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>, lua, itemId, count);
  Model::IdMap<std::int32_t> result;
  const auto item = lua.Row<Model::IItem>(itemId);
  if (!item) return result;
  // Each pair is a new id and the amount for one item: a count of 3 with the pair {7, 2} gives 6
  // of item 7.
  for (const auto& pair : item->replace)
    if (pair.size() >= 2) result[pair[0]] = count * pair[1];
  return result;
}

Model::IdMap<std::int32_t> SysHelper::GetReplaceItem(Engine::Lua& lua,
                                                     const Model::IdMap<std::int32_t>& items) {
  HOTFIX_RETURN(Model::IdMap<std::int32_t>, lua, items);
  Model::IdMap<std::int32_t> result;
  // Amounts are added because several items may turn into the same one: 6 and 4 of item 7 make 10.
  // Items without a row or replacements drop out of the result, and the new items are not replaced
  // in turn.
  for (const auto& [itemId, count] : items)
    for (const auto& [newId, newCount] : GetReplaceItem(lua, itemId, count)) result[newId] += newCount;
  return result;
}

}  // namespace Global
