#pragma once
#include <cstdint>
#include <memory>

#include "engine/reflect/OrNone.hpp"

namespace Engine {
class Lua;
}
namespace Model {
struct BuildingData;
struct IBuilding;
}  // namespace Model

namespace Control {

/// The rules of the buildings in which partners earn things.
class BuildingHelper {
  using Building = std::shared_ptr<Model::BuildingData>;

 public:
  /// A building of the player, with what its next level brings. `cardId` 0: nobody works there.
  static Building CreateBuildingData(Engine::Lua& lua, const std::shared_ptr<Model::IBuilding>& row,
                                     std::int32_t completeTime, std::int32_t cardId, bool isLock);
  /// By the number of its row; none without one.
  static Engine::OrNone<Building> CreateBuildingData(Engine::Lua& lua, std::int32_t id,
                                                     std::int32_t completeTime, std::int32_t cardId);
  /// One that the player hasn't built yet.
  static Building CreateEmptyBuildingData(Engine::Lua& lua, const std::shared_ptr<Model::IBuilding>& row);
  /// Whether rewards are ready somewhere.
  static bool CheckAnyReceiveBuilding();
};

}  // namespace Control
