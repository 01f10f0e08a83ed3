#include "game/premises/furniture/FurnitureHelper.hpp"

#include <algorithm>
#include <string>
#include <vector>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/furniture/ItemFurnitureType.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;
using Model::PlayerKernalData;

namespace {

/// A place for furniture, with the pieces that the restaurant's level offers for it.
struct Place {
  std::string key;
  const std::vector<std::int32_t>* offered;
  std::int32_t index;  // among those of its kind
};

std::vector<Place> PlacesOf(const Model::IRole_grow& growth) {
  std::vector<Place> places;
  const std::vector<std::int32_t>* placed[] = {&growth.single_table, &growth.double_table,
                                               &growth.triable_table, &growth.descri, &growth.sale_table};
  std::size_t kind = 0;
  std::int32_t index = 0;
  for (const auto& key : growth.furn_pos) {
    // What is left after the first four kinds is for sale tables.
    while (kind < 4 && index >= growth.furniture.at(kind)) {
      ++kind;
      index = 0;
    }
    places.push_back({key, placed[kind], index++});
  }
  auto type = static_cast<int>(Model::ItemFurnitureType::CookTable);
  for (const auto* offered :
       {&growth.cook_table, &growth.cashier, &growth.wall, &growth.floor, &growth.fence, &growth.door})
    places.push_back({std::to_string(type++), offered, 0});
  return places;
}

bool IsOwned(const Model::PosToFurniture* place, std::int32_t id) {
  if (!place) return false;
  const auto& owned = place->posToFurniLis;
  return place->usingFurni == id || std::find(owned.begin(), owned.end(), id) != owned.end();
}

}  // namespace

bool FurnitureHelper::CheckBuyFurniture(Engine::Lua& luaEnv, std::int32_t furnitureId, std::int32_t index) {
  HOTFIX_RETURN(bool, luaEnv, furnitureId, index);
  const auto item = luaEnv.Row<Model::IItem>(furnitureId);
  const auto at = static_cast<std::size_t>(index);
  if (!item || at >= item->beauty_limit.size() || at >= item->price.size()) return false;
  if (PlayerKernalData::GetInstance().comfort < item->beauty_limit[at]) return false;
  return CostHelper::CanPayAll(item->price[at]);
}

bool FurnitureHelper::CheckHasBuyFurniture(Engine::Lua& luaEnv) {
  HOTFIX_RETURN(bool, luaEnv);
  const auto* shop = SysDefine::dicShops.Find(SysDefine::currShopPid);
  if (!shop) return false;
  const auto* owned = PlayerKernalData::GetInstance().dicUserFurniture.Find(SysDefine::currShopPid);
  for (const Place& place : PlacesOf(*(*shop)->role_Grow)) {
    const auto* there = owned ? owned->Find(place.key) : nullptr;
    for (const std::int32_t id : *place.offered)
      if (!IsOwned(there, id) && CheckBuyFurniture(luaEnv, id, place.index)) return true;
  }
  return false;
}

bool FurnitureHelper::CheckIsSpecial(std::int32_t subType) {
  HOTFIX_RETURN(bool, subType);
  return subType > static_cast<std::int32_t>(Model::ItemFurnitureType::SaleTable);
}

}  // namespace Control
