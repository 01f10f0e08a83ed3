/*
 * Swaps the pictures of the six fixed pieces in a restaurant's backdrop. Wake finds their sprites
 * once among the child nodes, and SwitchMapFurniture then picks one by the item's sub_type and
 * loads the picture that fits the restaurant's level.
 */
#include "game/premises/furniture/MapFurnitureController.hpp"

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/premises/furniture/ItemFurnitureType.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

void MapFurnitureController::Wake() {
  HOTFIX(this);
  const auto sprite = [this](const char* name) {
    return UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::SpriteRenderer>(GetNode(), name);
  };
  cookTable = sprite("CookTable");
  cashier = sprite("Cashier");
  wall = sprite("Wall");
  floor = sprite("Floor");
  fence = sprite("Fence");
  door = sprite("Door");
}

void MapFurnitureController::SwitchMapFurniture(const Model::IRole_grow& roleGrow,
                                                const Model::IItem& itemFurn) {
  HOTFIX(this, roleGrow, itemFurn);
  using Type = Model::ItemFurnitureType;
  const auto place = [&]() -> Engine::Ref<Engine::SpriteRenderer> {
    switch (static_cast<Type>(itemFurn.sub_type)) {
      case Type::CookTable:
        return cookTable;
      case Type::Cashier:
        return cashier;
      case Type::Wall:
        return wall;
      case Type::Floor:
        return floor;
      case Type::Fence:
        return fence;
      case Type::Door:
        return door;
      // Tables, decorations and sub types outside the enum have no sprite here; the null makes the
      // call end without a change.
      default:
        return nullptr;
    }
  }();
  if (!place) return;
  // Levels count from 1 and the list from 0, so level 3 reads chair_pic[2]. The item's row needs
  // an entry for the level, with at least one picture name in it.
  const auto& looks = itemFurn.chair_pic.at(static_cast<std::size_t>(roleGrow.level - 1));
  place->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
      AssetBundleFW::AB_Define::AB_TEXTURES_BACKGROUND, looks.at(0), false, nullptr);
}

}  // namespace Control
