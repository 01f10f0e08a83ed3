#pragma once
#include <string>
#include <vector>

#include "engine/graphics/Camera.hpp"
#include "engine/scene/Node.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Tests {

/// The player's restaurants, as they stand when the loading after a login is over, without a server.
class Restaurants {
 public:
  Restaurants() {
    SysDefine::ResetData();
    SysDefine::_environment = Engine::Node::Create("_environment");
    auto& bundles = AssetBundleFW::AssetBundleMgr::GetInstance();
    Engine::Node& node = *bundles.LoadAssetObjAndInstance("prefabs/common.ab", "MainCamera", false, nullptr);
    node.SetParent(SysDefine::_environment.Get());
    camera = node.Get<Engine::Camera>();
    SysDefine::dragZoom = node.Add<Control::DragZoom>();
  }

  /// Furnished with the pieces that stand at `look` among those offered for each place; below 0, with none.
  Model::ShopData& Open(int shopId, int level, int look = 0) {
    auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
    Control::AI_Helper::UpdateShop(lua, shopId, level);
    auto& shop = *SysDefine::dicShops.at(shopId);
    auto& places = Model::PlayerKernalData::GetInstance().dicUserFurniture[shopId];
    places = Furnish(*shop.role_Grow, look);
    Global::SysHelper::UpdateMapDisplay(lua, shop, places, true);
    return shop;
  }

  Engine::Ref<Engine::Camera> camera;

 private:
  using SysDefine = Global::SysDefine;
  using Places = Engine::OrderedMap<std::string, Model::PosToFurniture>;

  static Places Furnish(const Model::IRole_grow& growth, int look) {
    const std::vector<int>* offered[] = {&growth.single_table, &growth.double_table, &growth.triable_table,
                                         &growth.descri,       &growth.sale_table,   &growth.cook_table,
                                         &growth.cashier,      &growth.wall,         &growth.floor,
                                         &growth.fence,        &growth.door};
    Places places;
    std::size_t next = 0;
    for (std::size_t kind = 0; kind < std::size(offered); ++kind) {
      const bool isSpecial = kind >= 5;
      for (int i = 0; i < (isSpecial ? 1 : growth.furniture[kind]); ++i) {
        // Decorations differ from place to place.
        const auto piece = static_cast<std::size_t>(std::max(0, look) + (kind == 3 ? i : 0));
        const auto& key = isSpecial ? std::to_string(kind + 1) : growth.furn_pos.at(next++);
        const bool empty = look < 0 && !isSpecial;
        places[key] = {.usingFurni = empty ? 0 : offered[kind]->at(piece % offered[kind]->size()),
                       .isSpecial = isSpecial};
      }
    }
    return places;
  }
};

}  // namespace Tests
