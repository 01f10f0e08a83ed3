#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/assets/Prefab.hpp"
#include "engine/core/Geometry.hpp"
#include "engine/core/Ref.hpp"

#include "game/restaurant/sim/AIDirection.hpp"

namespace Engine {
class Camera;
class Lua;
}  // namespace Engine
namespace Model {
class MapNode;
struct IRole_grow;
struct ShopData;
}  // namespace Model

namespace Control {

/// Builds the restaurants' scenes, and tells where their places lie on the grid and on the Screen.
class AI_Helper {
 public:
  // The scene of a restaurant.

  /// Builds a new restaurant, or brings one that stands already to its new level.
  static void UpdateShop(Engine::Lua& _luaEnv, std::int32_t shopPid, std::int32_t shopLevel);
  /// What a shop offers at a level. A level that the tables lack gives the nearest one that they have.
  static std::shared_ptr<Model::IRole_grow> GrowthAt(Engine::Lua& lua, std::int32_t level);
  /// Lays the grid anew. `mapPosObj` is what marks a place.
  static void DynamicCreateMapPos(Engine::Lua& luaEnv, Model::ShopData& shopData,
                                  const std::shared_ptr<Engine::Prefab>& mapPosObj);
  static void LoadAssetReportErrors();

  // Places.

  /// The point of the interface that shows an object of the map.
  static Engine::Vec3 WorldSysToUISys(const Engine::Ref<Engine::Node>& mapPos);
  /// The point of the map that lies under an object of the interface.
  static Engine::Vec3 UISystemToWorldSystem(const Engine::Ref<Engine::Node>& convertObj);
  static Model::AIDirection GetDirection(const Model::MapNode& origin, const Model::MapNode& target);

  /// The one that shows the map.
  static Engine::Ref<Engine::Camera> MainCamera();
  static Engine::Ref<Engine::Camera> UICamera();

  // What floats over the restaurant.

  /// For forms that cover the whole map. The zoom goes with it.
  static void HideOrShow_AI_Item(bool active);
  /// How large the map is shown, compared with its usual size.
  static float MapScale();
  /// What floats over the map grows and shrinks with it, within limits: it must stay readable.
  static float OverlayScale();
  /// Puts something of the interface over a place of a restaurant's grid.
  static void PlaceOverMap(Engine::Node& item, std::int32_t shopPid, const std::string& mapPos);
  /// Tells over the middle of the queue how many people stand in it.
  static void QueueNumberShow(std::int32_t shopPid, std::int32_t queueNum);
  /// Hides that bubble, or takes it away for good.
  static void QueueNumberHide(std::int32_t shopPid, bool isDestory);

  static void CreateShop(std::int32_t shopPid);
};

}  // namespace Control
