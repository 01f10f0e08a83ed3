/*
 * Builds a restaurant's scene and lays its grid of places. UpdateShop reads the level's rows,
 * makes the shop if it is unknown, lays the grid from those rows, moves the shop aside unless it
 * is the shown one, and fills in the furniture. The order matters: the grid needs the rows, and
 * laying it puts the shop's root at the origin, so the shift has to follow. A new shop gets its
 * AIManager started last; one that stood already loses its queue bubble, which was set on the old
 * grid.
 */
#include <cmath>
#include <cstdlib>
#include <stdexcept>
#include <string>
#include <unordered_set>

#include "engine/core/Format.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Engine::Node;
using Engine::SpriteRenderer;
using Engine::Vec2;
using Global::SysDefine;

namespace {

// Throws instead of giving null, so callers may use the row unchecked.
template <class T>
std::shared_ptr<T> RowOf(Engine::Lua& lua, const std::string& name) {
  if (auto row = lua.Row<T>(name)) return row;
  throw std::runtime_error("there is no row " + name);
}

/// An axis of the grid, from the corner that both share.
struct Axis {
  Axis(const std::vector<std::int32_t>& from, const std::vector<std::int32_t>& to) {
    const std::int32_t x = to.at(0) - from.at(0), y = to.at(1) - from.at(1);
    // Two places go to a unit of length: from (0, 0) to (3, 4) the length is 5, so there are 10
    // places, with steps of (0.3, 0.4).
    count = Engine::ToInt(std::sqrt(static_cast<float>(x * x + y * y)) * 2);
    // Equal corners would divide by zero; with a count of 0 the loops over the axis don't run, and
    // step isn't read.
    if (count > 0)
      step = {static_cast<float>(x) / static_cast<float>(count),
              static_cast<float>(y) / static_cast<float>(count)};
  }
  int count;
  Vec2 step;
};

// AStar cuts a key after two characters and takes just four in all, so both halves need their
// leading zero.
std::string TwoDigits(int number) { return Engine::Format("{0:d2}", number); }

}  // namespace

void AI_Helper::UpdateShop(Engine::Lua& _luaEnv, std::int32_t shopPid, std::int32_t shopLevel) {
  HOTFIX(_luaEnv, shopPid, shopLevel);
  const auto growth = GrowthAt(_luaEnv, shopLevel);
  if (!growth) throw std::runtime_error("no level is known");
  const auto map = RowOf<Model::IMap>(_luaEnv, SysDefine::TAB_MAP + std::to_string(growth->map_id));
  // Asked before CreateShop, which adds the shop to dicShops and would make it look old.
  const bool isNew = !SysDefine::dicShops.contains(shopPid);
  if (isNew) CreateShop(shopPid);

  auto& shop = *SysDefine::dicShops.at(shopPid);
  shop.role_Grow = growth;
  shop.map = map;
  shop.level = shopLevel;
  DynamicCreateMapPos(_luaEnv, shop,
                      std::dynamic_pointer_cast<Engine::Prefab>(AssetBundleMgr::GetInstance().LoadAssetObj(
                          AB_Define::AB_PREFABS_COMMON, "MapPos.prefab", false, nullptr)));

  auto& offsets = Model::PlayerKernalData::GetInstance().dicShopPosX;
  // A shop gets its offset once and keeps it over later levels. With shopPosX at 100, the next new
  // shop stands at 150.
  if (!offsets.contains(shopPid)) offsets[shopPid] = SysDefine::shopPosX += 50;
  if (shopPid != SysDefine::currShopPid)
    shop.targetObjTran->SetWorldPosition(
        {static_cast<float>(offsets.at(shopPid)), 0, shop.targetObjTran->WorldPosition().z});

  shop.dicPosToFurnitureOrder.clear();
  // The two lists run side by side: the place furn_pos[i] gets the furniture furn_id[i].
  for (std::size_t i = 0; i < growth->furn_pos.size(); ++i)
    shop.dicPosToFurnitureOrder[growth->furn_pos[i]] = growth->furn_id.at(i);
  Global::SysHelper::SwichScenesMap(shop);
  if (isNew)
    shop.aiManager->Init(shopPid);
  else
    QueueNumberHide(shopPid, true);
}

std::shared_ptr<Model::IRole_grow> AI_Helper::GrowthAt(Engine::Lua& lua, std::int32_t level) {
  HOTFIX_RETURN(std::shared_ptr<Model::IRole_grow>, lua, level);
  if (auto exact = lua.Row<Model::IRole_grow>(level)) return exact;
  std::shared_ptr<Model::IRole_grow> nearest;
  const auto distance = [level](const Model::IRole_grow& row) {
    // The 64 bits keep the difference from overflowing for extreme levels.
    return std::abs(std::int64_t{row.level} - level);
  };
  // Of two equally near levels the first in the table stays: asked for 4 with rows 3 and 5, in
  // that order, it gives 3. Without rows the result is null, which UpdateShop refuses.
  for (auto& row : lua.Rows<Model::IRole_grow>())
    if (!nearest || distance(*row) < distance(*nearest)) nearest = std::move(row);
  return nearest;
}

void AI_Helper::CreateShop(std::int32_t shopPid) {
  HOTFIX(shopPid);
  const auto root = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AB_Define::AB_PREFABS_COMMON, "BG_Map", false, &AI_Helper::LoadAssetReportErrors);
  if (!root) throw std::runtime_error("a restaurant has nothing to stand on");
  root->name = "shop:" + std::to_string(shopPid);
  root->SetParent(SysDefine::_environment.Get(), true);

  const auto shop = std::make_shared<Model::ShopData>();
  const auto sprite = [&](const char* name) {
    return UIFW::UIHelps::GetTheChildNodeComponentScripts<SpriteRenderer>(*root, name);
  };
  shop->shopPid = shopPid;
  shop->NPC_ParentNode = Node::Create("npcParentNode", root.Get());
  shop->bg_map = root->Get<SpriteRenderer>();
  shop->bg_map_time_mask = sprite("BGMapTimeMask");
  shop->bg_map_front = sprite("BGMapFront");
  shop->mapFurnitureRoot = UIFW::UIHelps::FindTheChildNode(*root, "MapFurnitureRoot");
  shop->aiManager = root->Add<AIManager>();
  shop->targetObjTran = root;
  SysDefine::dicShops[shopPid] = shop;
  if (SysDefine::dragZoom) SysDefine::dragZoom->IniMapMoveDis(*root, shopPid);
}

void AI_Helper::DynamicCreateMapPos(Engine::Lua& luaEnv, Model::ShopData& shopData,
                                    const std::shared_ptr<Engine::Prefab>& mapPosObj) {
  HOTFIX(luaEnv, shopData, mapPosObj);
  if (shopData.mapParentNode) shopData.mapParentNode->Destroy();
  // The grid is measured from where the shown restaurant stands.
  Node& background = shopData.bg_map->GetNode();
  // In a shop made by CreateShop this node is the root itself, so the whole restaurant moves to
  // the origin until UpdateShop shifts it.
  background.SetWorldPosition({0, 0, 1});
  shopData.allMapNode.clear();
  shopData.dicMapNode.clear();
  shopData.dicMapPosObj.clear();

  const auto& blocked = shopData.map->walk_unable;
  const std::unordered_set<std::string> unwalkable(blocked.begin(), blocked.end());
  const auto& border = shopData.role_Grow->border;
  // The first border point is the shared corner, the second ends the columns' axis and the third
  // the rows' axis.
  const Axis columns(border.at(0), border.at(1)), rows(border.at(0), border.at(2));
  const Vec2 corner{static_cast<float>(border[0][0]), static_cast<float>(border[0][1])};

  Node& all = Node::Create("_mapPosParent");
  all.SetActive(false);  // they are places only, and never drawn
  for (int row = 0; row < rows.count; ++row) {
    Vec2 place = corner + rows.step * static_cast<float>(row);
    Node& line = Node::Create("line" + TwoDigits(row + 1), &all);
    line.SetLocalPosition({0, place.y, 0});
    auto& nodes = shopData.allMapNode.emplace_back();
    for (int column = 0; column < columns.count; ++column) {
      // Keys count from 1 while the MapNode gets indices from 0: row 2, column 6 has the key 0307.
      const std::string key = TwoDigits(row + 1) + TwoDigits(column + 1);
      Node& marker = mapPosObj ? mapPosObj->Instantiate(&line) : Node::Create(key, &line);
      marker.name = key;
      // Set in world space, so the line's own position doesn't add to it.
      marker.SetWorldPosition({place.x, place.y, 0});
      nodes.push_back(std::make_shared<Model::MapNode>(row, column, marker, !unwalkable.contains(key)));
      shopData.dicMapNode[key] = nodes.back();
      shopData.dicMapPosObj[key] = marker;
      place = place + columns.step;
    }
  }
  all.SetParent(&background, true);
  shopData.mapParentNode = all;
}

}  // namespace Control
