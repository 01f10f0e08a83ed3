#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.hpp"
#include "engine/core/Ref.hpp"

#include "game/model/IdMap.hpp"

namespace Engine {
class Node;
class SpriteRenderer;
}  // namespace Engine
namespace Control {
class AIManager;
class CustomerController;
class Gold;
class MapFurnitureController;
}  // namespace Control

namespace Model {

struct IMap;
struct IRole_grow;
class MapNode;

/// What stands and happens in one restaurant on the map. Places are named by their key on its grid: row and
/// column, counted from 1, two digits each.
struct ShopData {
  template <class T>
  using ByPlace = Engine::OrderedMap<std::string, T>;

  Engine::Ref<Control::AIManager> aiManager;
  std::int32_t shopPid = 0;
  std::int32_t level = 1;
  std::shared_ptr<IMap> map;
  std::shared_ptr<IRole_grow> role_Grow;
  bool isFever = false;

  // The scene.
  Engine::Ref<Engine::SpriteRenderer> bg_map;  // on the root, which is moved with all that hangs below it
  float mapMoveX = 0;                          // how far the root may be moved to either side
  float mapMoveY = 0;
  Engine::Ref<Engine::SpriteRenderer> bg_map_time_mask;
  Engine::Ref<Engine::SpriteRenderer> bg_map_front;
  Engine::Ref<Engine::Node> mapFurnitureRoot;
  Engine::Ref<Control::MapFurnitureController> mapFurnitureController;
  Engine::Ref<Engine::Node> NPC_ParentNode;
  Engine::Ref<Engine::Node> targetObjTran;  // the root

  // Portions by dish.
  IdMap<std::int32_t> dicFoodMakeList;    // to be cooked, those in work included
  IdMap<std::int32_t> dicUnassiMakeList;  // of these, the ones that no cook has taken
  IdMap<std::int32_t> dicFoodDemand;      // ordered, and not yet served
  IdMap<std::vector<Engine::Ref<Control::CustomerController>>> dicCustomerOrder;  // who waits for it

  // The grid.
  Engine::Ref<Engine::Node> mapParentNode;                        // holds the markers, which are never drawn
  std::vector<std::vector<std::shared_ptr<MapNode>>> allMapNode;  // by row and column
  ByPlace<std::shared_ptr<MapNode>> dicMapNode;
  ByPlace<Engine::Ref<Engine::Node>> dicMapPosObj;

  Engine::Ref<Engine::Node> queueNumberObj;
  ByPlace<std::string> dicPosToFurnitureOrder;  // the furniture row of each place for furniture
  ByPlace<Engine::Ref<Engine::Node>> dicPosFurniture;
  std::vector<Engine::Ref<Control::Gold>> lisGolds;
  Engine::Ref<Control::Gold> guideGold;
};

}  // namespace Model
