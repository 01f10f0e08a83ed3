/*
 * Builds what is seen of a restaurant: the background with its time-of-day mask, the fixed pieces,
 * and the movable furniture with its chairs. SwichScenesMap comes first, because it creates the
 * controller to which UpdateMapDisplay passes the fixed pieces. UpdateMapDisplay rebuilds the
 * movable ones through MapSwitchFurniture, which can also replace a single place with an
 * animation. The nodes made are kept in the shop's dicPosFurniture under the name of their place,
 * and that record is what later calls use to remove them.
 */
#include <algorithm>

#include "engine/animation/Tween.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/premises/furniture/ItemFurnitureType.hpp"
#include "game/premises/furniture/MapFurnitureController.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace Global {

using AssetBundleFW::AB_Define;
using AssetBundleFW::AssetBundleMgr;
using Engine::Node;
using Engine::SpriteRenderer;
using Engine::Vec3;

namespace {

std::shared_ptr<Engine::Picture> LoadPicture(const std::string& abName, const std::string& name) {
  return AssetBundleMgr::GetInstance().LoadAssetSprite(abName, name, false,
                                                       &SysHelper::LoadAssetReportErrors);
}

// Gives null when the asset is not a prefab; MapSwitchFurniture takes that as nothing to show.
std::shared_ptr<Engine::Prefab> LoadMapProp(const std::string& name) {
  return std::dynamic_pointer_cast<Engine::Prefab>(AssetBundleMgr::GetInstance().LoadAssetObj(
      AB_Define::AB_PRE_MAP_PROP, name, false, &SysHelper::LoadAssetReportErrors));
}

/// Shows a picture, mirrored by a half turn.
void Dress(Node& piece, const std::string& abName, const std::string& picture, float turn) {
  piece.SetLocalRotation({0, turn, 0});
  const auto sprite = piece.Get<SpriteRenderer>();
  // Without a sprite only the turn has been applied, and no picture is loaded.
  if (!sprite) return;
  sprite->picture = LoadPicture(abName, picture);
  sprite->sortingOrder = 0;
}

// Missing coordinates count as 0, so a row with only {0.2} shifts a piece by 0.2 in x and leaves y
// and z alone.
Vec3 Fit(const std::vector<float>& offset) {
  const auto at = [&](std::size_t i) { return i < offset.size() ? offset[i] : 0; };
  return {at(0), at(1), at(2)};
}

// The setting is a percentage: 80 gives a scale of 0.8.
float FurnitureScale() {
  return static_cast<float>(Model::Setting(SysDefine::TABLE_FURNITURE_SCALE, 100)) / 100;
}

}  // namespace

void SysHelper::SwichScenesMap(Model::ShopData& shop) {
  HOTFIX(shop);
  Node& background = shop.bg_map->GetNode();
  // The old collider goes before the picture changes and a new one is added afterwards, so the new
  // one is created with the new background already in place.
  if (const auto collider = background.Get<Engine::BoxCollider>()) Node::Destroy(*collider);
  shop.bg_map->picture = LoadPicture(AB_Define::AB_TEXTURES_BACKGROUND, shop.map->background + ".png");
  shop.bg_map_front->picture = LoadPicture(AB_Define::AB_TEXTURES_BACKGROUND, shop.map->background_front);
  SwichSceneMapMask(shop);
  background.Add<Engine::BoxCollider>();

  if (shop.mapFurnitureController) shop.mapFurnitureController->GetNode().Destroy();
  const auto holder = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
      AB_Define::AB_PRE_MAP_PROP, shop.map->background_prefab, false, &SysHelper::LoadAssetReportErrors);
  if (!holder) return;
  // UpdateMapDisplay uses this controller for the special places without a check, so the map has
  // to be set up before furniture is shown.
  shop.mapFurnitureController = holder->Add<Control::MapFurnitureController>();
  holder->SetParent(shop.mapFurnitureRoot.Get());
}

// Touches the mask alone, so the light can follow the time of day without the background or the
// furniture being rebuilt.
void SysHelper::SwichSceneMapMask(Model::ShopData& shop) {
  HOTFIX(shop);
  const auto [picture, order] = FindSceneMapMask(*shop.map);
  shop.bg_map_time_mask->picture = LoadPicture(AB_Define::AB_TEXTURES_BACKGROUND, picture);
  shop.bg_map_time_mask->sortingOrder = order;
}

// Picks the mask's picture and sorting order by the player's hour. Each limit belongs to the band
// that it opens, and night takes both ends of the day. Were the limits 6, 12, 17 and 20, hours 5
// and 20 would be night, 6 morning, 12 noon and 17 afternoon. Night also differs in its order, 9
// instead of 0.
std::pair<std::string, std::int32_t> SysHelper::FindSceneMapMask(const Model::IMap& map) {
  using Mask = std::pair<std::string, std::int32_t>;
  HOTFIX_RETURN(Mask, map);
  const auto now = Model::PlayerKernalData::GetInstance().Timestamp();
  const std::int32_t hour = UIFW::UIHelps::ConvertTimeStampToDateTime(now).hour;
  if (hour < SysDefine::SCENE_TIME_MORNING || hour >= SysDefine::SCENE_TIME_MIDNIGHT)
    return {map.bg_night, 9};
  if (hour < SysDefine::SCENE_TIME_NOON) return {map.bg_morning, 0};
  return {hour < SysDefine::SCENE_TIME_AFTERNOON ? map.bg_noon : map.bg_afternoon, 0};
}

// Compares names, so it relies on the loaded picture carrying the same name as the map row gives.
// A mask without a picture counts as due for a switch. The shop must be in dicShops.
bool SysHelper::CheckSwitchSceneMapMask(const Model::IMap& map, std::int32_t shopId) {
  HOTFIX_RETURN(bool, map, shopId);
  const auto& shown = SysDefine::dicShops.at(shopId)->bg_map_time_mask->picture;
  return !shown || shown->name != FindSceneMapMask(map).first;
}

// Rebuilds the movable furniture from nothing, so places that are gone from the map vanish too.
// With isShowEmpty, free places get a marker of their own.
void SysHelper::UpdateMapDisplay(Engine::Lua& luaEnv, Model::ShopData& shop,
                                 const Engine::OrderedMap<std::string, Model::PosToFurniture>& places,
                                 bool isShowEmpty) {
  HOTFIX(luaEnv, shop, places, isShowEmpty);
  for (auto& [key, piece] : shop.dicPosFurniture)
    if (piece) piece->Destroy();
  shop.dicPosFurniture.clear();

  // Loaded once and shared by the furnished places; empty ones bring their own prefab from the
  // furniture row.
  const auto display = LoadMapProp("MapPropDisplay.prefab");
  for (const auto& [key, place] : places) {
    const auto item = place.usingFurni == 0 ? nullptr : luaEnv.Row<Model::IItem>(place.usingFurni);
    // Fixed pieces only change a picture in the backdrop, so they get no node and no entry in
    // dicPosFurniture. An empty one keeps the picture it has.
    if (place.isSpecial) {
      if (item) shop.mapFurnitureController->SwitchMapFurniture(*shop.role_Grow, *item);
      continue;
    }
    // The place's name leads to its order number, and that number on top of TAB_FURNITURE is the
    // id of the row with its offsets and seats. A place without a number or a row is passed over.
    const auto* slot = shop.dicPosToFurnitureOrder.Find(key);
    const auto furniture = slot ? luaEnv.Row<Model::IFurniture>(SysDefine::TAB_FURNITURE + *slot) : nullptr;
    if (!furniture) continue;
    if (item) {
      MapSwitchFurniture(shop, AB_Define::AB_TEXTURES_FURNITURE, key, item, *furniture, display, false,
                         false);
    } else if (isShowEmpty) {
      MapSwitchFurniture(shop, AB_Define::AB_TEXTURES_FURNITURE, key, nullptr, *furniture,
                         LoadMapProp(furniture->empty_prefab), false, true);
    }
  }
}

// Replaces what stands in one place. The item may be null only when isEmpty is set, since the
// picture and the chairs are read from it otherwise.
void SysHelper::MapSwitchFurniture(Model::ShopData& shop, const std::string& abName,
                                   const std::string& mapPos, const std::shared_ptr<Model::IItem>& item,
                                   const Model::IFurniture& furniture,
                                   const std::shared_ptr<Engine::Prefab>& display, bool isPlayAni,
                                   bool isEmpty) {
  HOTFIX(shop, abName, mapPos, item, furniture, display, isPlayAni, isEmpty);
  if (const auto* old = shop.dicPosFurniture.Find(mapPos)) {
    if (*old) (*old)->Destroy();
    shop.dicPosFurniture.erase(mapPos);
  }
  if (isPlayAni) {
    const auto& view = SysDefine::dragZoom;
    // The map's place is taken before MapLocation moves it, as this is where the view goes back
    // to.
    const auto before = view ? view->MapPlace() : Engine::Vec2();
    MapLocation(shop.shopPid, mapPos);
    if (view) view->ReturnTo(before, 1.6f);
  }
  // The old piece is gone by now, so a missing prefab leaves the place bare.
  if (!display) return;

  const float scale = isEmpty ? 1 : FurnitureScale();
  // Read after the map may have been moved above; a position from before the move would put the
  // piece where the place used to be.
  Vec3 place = shop.dicMapPosObj.at(mapPos)->WorldPosition();
  Node& piece = display->Instantiate();
  if (isEmpty) {
    place = place + Fit(furniture.empty_pos_fit);
  } else {
    Dress(piece, abName, item->picture, static_cast<float>(furniture.spin));
    const Vec3 fit = Fit(furniture.pos_fit);
    // The z of pos_fit is dropped, so furniture keeps the depth of its place, whereas an empty
    // marker uses all three offsets.
    place = place + Vec3{fit.x, fit.y, 0};
  }
  piece.SetWorldPosition(place);
  piece.SetLocalScale({scale, scale, 1});
  piece.Add<Control::FurnitureComp>().Init(shop.shopPid, mapPos, item);
  piece.tag = SysDefine::TAG_FURNITURE;
  piece.Add<Engine::BoxCollider>();
  shop.dicPosFurniture[mapPos] = piece;

  // The types up to FourTable, 1 to 3, are the tables with seats; the rest have no chairs.
  if (!isEmpty && furniture.type <= static_cast<std::int32_t>(Model::ItemFurnitureType::FourTable))
    PlaceChairs(shop, abName, *item, furniture, *display, piece, scale);
  // Comes after the chairs, which are hung under the table while it still has its plain scale. The
  // enlarging and shrinking then moves table and chairs as one.
  IsPlayAniHandle(isPlayAni, piece, scale, shop.bg_map->GetNode(), place);
}

/// Chairs that look away from the player come in two parts, and their guest sits between them.
void SysHelper::PlaceChairs(Model::ShopData& shop, const std::string& abName, const Model::IItem& item,
                            const Model::IFurniture& furniture, Engine::Prefab& display, Node& table,
                            float scale) {
  // Entry i of sit names a position on the map and entry i of sit_direction says how its chair
  // faces, so the two lists must match in length. Directions 1 and 4 share one picture from
  // chair_pic[1], and 2 and 3 share the two parts from chair_pic[0]; 4 and 2 are the mirrored
  // ones.
  HOTFIX(shop, abName, item, furniture, display, table, scale);
  const auto place = [&](const std::string& picture, Vec3 at, bool mirrored) {
    Node& piece = display.Instantiate();
    Dress(piece, abName, picture, mirrored ? 180 : 0);
    // Chairs become children of their table and are not entered in dicPosFurniture, which knows
    // the table only.
    IsPlayAniHandle(false, piece, scale, table, at);
  };
  for (std::size_t i = 0; i < furniture.sit.size(); ++i) {
    const Vec3 seat = shop.dicMapPosObj.at(furniture.sit[i])->WorldPosition();
    const std::int32_t direction = furniture.sit_direction.at(i);
    switch (direction) {
      case 1:
      case 4:
        place(item.chair_pic.at(1).at(0), seat, direction == 4);
        break;
      case 2:
      case 3:
        place(item.chair_pic.at(0).at(0), seat, direction == 2);
        // The second part gets a depth of 0.5 instead of the seat's own z, which leaves room for
        // the guest between the parts.
        place(item.chair_pic.at(0).at(1), {seat.x, seat.y, 0.5f}, direction == 2);
        break;
      default:
        Debugger::LogError("未定义当前方向：" + std::to_string(direction));
    }
  }
}

// The world position is set after the parent, so the piece ends up at the given point whatever the
// parent's place is. When animated, it starts at one and a half times its size and shrinks: a
// scale of 0.8 begins at 1.2 and returns to 0.8.
void SysHelper::IsPlayAniHandle(bool isPlayAni, Node& piece, float scale, Node& parent, Vec3 position) {
  HOTFIX(isPlayAni, piece, scale, parent, position);
  piece.SetLocalScale({scale, scale, 1});
  piece.SetParent(&parent, true);
  piece.SetWorldPosition(position);
  if (!isPlayAni) return;
  piece.SetLocalScale({scale * 1.5f, scale * 1.5f, 1});
  Engine::Tween(piece).Scale(scale, 0.5f);
}

// Moves the shown map so that the place comes to the origin, as far as the limits allow. With the
// map at x 2 and the place at x 5, the map should go to -3; if mapMoveX is 2 it stops at -2, and
// the place lands at x 1. The map's z is kept.
void SysHelper::MapLocation(std::int32_t shopId, const std::string& mapPos) {
  HOTFIX(shopId, mapPos);
  const auto& shop = *SysDefine::dicShops.at(shopId);
  Node& shown = SysDefine::dicShops.at(SysDefine::currShopPid)->bg_map->GetNode();
  const Vec3 map = shown.WorldPosition(), wanted = map - shop.dicMapPosObj.at(mapPos)->WorldPosition();
  shown.SetWorldPosition({std::clamp(wanted.x, -shop.mapMoveX, shop.mapMoveX),
                          std::clamp(wanted.y, -shop.mapMoveY, shop.mapMoveY), map.z});
}

}  // namespace Global
