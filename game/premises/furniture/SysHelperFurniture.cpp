/*
 * Turns the server's furniture texts into a map of places for each shop, and works out the comfort
 * and decoration values that follow from it. CreateDicUserFurniture looks up the growth row for a
 * shop's level, which says how many places of each kind exist and where. AddPlaces walks those
 * places and FurniDataAdd reads the ids for each. The comfort total then feeds the level and rate
 * lookups, while GetDecorateRate works on the finished map of one shop.
 */
#include <array>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/ListText.hpp"
#include "game/network/records/Premises.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"

namespace Global {

using Model::PosToFurniture;
using Network::PB_BranchStore;
using Places = Engine::OrderedMap<std::string, PosToFurniture>;

namespace {

/// The texts of a kind of furniture: for each place what is owned, and what stands in all of them.
struct Kind {
  // The two texts are built differently: this one splits into a part for each place, and each part
  // is itself a list of ids, while the other is one flat list with a single id for each place.
  Engine::RecordText PB_BranchStore::*owned;
  Engine::RecordText PB_BranchStore::*used;
};
/// In the order of the growth row's counts.
constexpr std::array furnitureKinds{
    Kind{&PB_BranchStore::SingleTable, &PB_BranchStore::SingleTableUsed},
    Kind{&PB_BranchStore::DoubleTable, &PB_BranchStore::DoubleTableUsed},
    Kind{&PB_BranchStore::FourTable, &PB_BranchStore::FourTableUsed},
    Kind{&PB_BranchStore::Decorate, &PB_BranchStore::DecorateUsed},
    Kind{&PB_BranchStore::special_cabinet, &PB_BranchStore::special_cabinet_used},
};
/// There is one of each in every shop; its place is its number, from 6 on.
constexpr std::array fixedKinds{
    Kind{&PB_BranchStore::worktop, &PB_BranchStore::worktop_used},
    Kind{&PB_BranchStore::cashier, &PB_BranchStore::cashier_used},
    Kind{&PB_BranchStore::wall, &PB_BranchStore::wall_used},
    Kind{&PB_BranchStore::floor, &PB_BranchStore::floor_used},
    Kind{&PB_BranchStore::enclosure, &PB_BranchStore::enclosure_used},
    Kind{&PB_BranchStore::doorway, &PB_BranchStore::doorway_used},
};
// The numbers 6 to 11 follow the order of fixedKinds and match the values of ItemFurnitureType
// from CookTable to Door.
constexpr int firstFixed = 6;

/// Fills a place with its part of the two texts.
void Fill(PosToFurniture& place, const PB_BranchStore& store, const Kind& kind, std::size_t number) {
  // A text with fewer parts than there are places is no error: the place then gets an empty list
  // of owned pieces.
  const auto owned = Network::Parts(store.*kind.owned);
  const std::string own(number < owned.size() ? owned[number] : "");
  SysHelper::FurniDataAdd(store.*kind.used, static_cast<int>(number), place, own);
}

// Positions are handed out from furn_pos in one run across the kinds, while the number within a
// kind starts at 0 again. With counts of 2 and 1, the first two positions become single tables 0
// and 1, and the third becomes double table 0. Counts beyond the end of furn_pos add nothing.
void AddPlaces(const PB_BranchStore& store, const Model::IRole_grow& growth, Places& places) {
  std::size_t next = 0;
  for (std::size_t kind = 0; kind < furnitureKinds.size() && kind < growth.furniture.size(); ++kind)
    for (int i = 0; i < growth.furniture[kind] && next < growth.furn_pos.size(); ++i)
      Fill(places[growth.furn_pos[next++]], store, furnitureKinds[kind], static_cast<std::size_t>(i));

  int slot = firstFixed;
  for (const auto& kind : fixedKinds) {
    auto& place = places[std::to_string(slot++)];
    // Marks the places that are shown as part of the backdrop and are left out of the decoration
    // rate.
    place.isSpecial = true;
    Fill(place, store, kind, 0);
  }
}

std::shared_ptr<Model::IItem> Item(Engine::Lua& lua, std::int32_t id) { return lua.Row<Model::IItem>(id); }

}  // namespace

Model::IdMap<Places> SysHelper::CreateDicUserFurniture(Engine::Lua& lua,
                                                       const Model::IdMap<std::int32_t>& shopLevels,
                                                       const Network::S2C_UserFurnitureInfo& reply,
                                                       std::int32_t& comfort) {
  HOTFIX_RETURN(Model::IdMap<Places>, lua, shopLevels, reply, comfort);
  Model::IdMap<Places> shops;
  // The total covers the shops of the reply together, so it is reset once here and not for each
  // shop.
  comfort = 0;
  for (const auto& store : reply.BranchStores) {
    const auto* level = shopLevels.Find(store.ShopPid);
    const auto growth = level ? Control::AI_Helper::GrowthAt(lua, *level) : nullptr;
    // A shop without a known level or growth row gets no entry in the result and adds no comfort.
    if (!growth) continue;
    auto& places = shops[store.ShopPid] = {};
    // The places must be filled before the sum below, which goes over the owned pieces and does
    // not add usingFurni on top.
    AddPlaces(store, *growth, places);
    // What only waits to be put up counts too.
    for (const auto& [key, place] : places)
      for (const auto piece : place.posToFurniLis)
        if (const auto item = Item(lua, piece)) comfort += item->beauty;
  }
  return shops;
}

// Puts one place's data into furniture: the standing piece is entry j of strPosList, the owned
// ones are the whole of strCurrPosOwn. A 0 or a list that is too short leaves usingFurni as it
// was. Owned ids are appended, so a second call for the same place would list them twice.
void SysHelper::FurniDataAdd(const std::string& strPosList, int j, PosToFurniture& furniture,
                             const std::string& strCurrPosOwn) {
  HOTFIX(strPosList, j, furniture, strCurrPosOwn);
  const auto used = Network::ReadList(strPosList);
  const auto place = static_cast<std::size_t>(j);
  if (place < used.size() && used[place] != 0) furniture.usingFurni = used[place];
  const auto owned = Network::ReadList(strCurrPosOwn);
  furniture.posToFurniLis.insert(furniture.posToFurniLis.end(), owned.begin(), owned.end());
}

// Walks the rows upwards and keeps the last one whose level and online time are both met. It stops
// at the first row that fails, so the list has to be sorted from easy to hard. An empty list gives
// null.
std::shared_ptr<Model::IComfortLevel> SysHelper::GetComfortLevel(int totalOnlineTime) {
  HOTFIX_RETURN(std::shared_ptr<Model::IComfortLevel>, totalOnlineTime);
  const int level = Model::PlayerKernalData::GetInstance().Level;
  std::shared_ptr<Model::IComfortLevel> reached;
  for (const auto& row : SysDefine::comfortLevelList) {
    if (reached && (level < row->level || totalOnlineTime < row->time)) break;
    reached = row;  // the first one has no conditions
  }
  return reached;
}

// Comfort equal to the level's own counts as enough. With a level that asks for 100, a comfort of
// 99 gives the debuff setting as a negative number, and 100 gives the buff setting.
int SysHelper::GetComfortRate(int comfort, const Model::IComfortLevel& level) {
  HOTFIX_RETURN(int, comfort, level);
  const bool falls = comfort < level.comfort;
  const int rate = Model::ValueOf(falls ? SysDefine::comfortDebuffMisc : SysDefine::comfortBuffMisc);
  return falls ? -rate : rate;
}

// Adds up the rates of the decorations that are standing; owned pieces that wait count for comfort
// but not here. Each value is divided by 100 in whole numbers before it is added, so two pieces
// with 250 give 2 + 2 = 4.
int SysHelper::GetDecorateRate(Engine::Lua& lua, const Places& furniture) {
  HOTFIX_RETURN(int, lua, furniture);
  constexpr std::int32_t decoration = 4;
  int rate = 0;
  for (const auto& [key, place] : furniture) {
    if (place.usingFurni == 0 || place.isSpecial) continue;
    const auto item = Item(lua, place.usingFurni);
    if (item && item->sub_type == decoration && !item->use.empty()) rate += item->use[0] / 100;
  }
  return rate;
}

}  // namespace Global
