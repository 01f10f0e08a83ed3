#include "game/premises/buildings/BuildingHelper.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingData.hpp"

namespace Control {

using Global::SysDefine;
using Model::BuildingData;
using Model::BuildingState;

namespace {

std::vector<std::shared_ptr<Model::ItemData>> Items(Engine::Lua& lua,
                                                    const std::vector<std::vector<std::int32_t>>& pairs) {
  std::vector<std::shared_ptr<Model::ItemData>> items;
  for (const auto& pair : pairs)
    if (pair.size() >= 2)
      items.push_back(std::make_shared<Model::ItemData>(lua.Row<Model::IItem>(pair[0]), pair[1]));
  return items;
}

/// The row to reach next; none at the highest level.
std::shared_ptr<Model::IBuilding> NextLevel(const std::shared_ptr<Model::IBuilding>& row, bool isLock) {
  if (isLock) return row;
  const auto* levels = SysDefine::buildingMap.Find(row->type);
  const auto next = static_cast<std::size_t>(row->lvl);
  return levels && next < levels->size() ? (*levels)[next] : nullptr;
}

}  // namespace

std::shared_ptr<BuildingData> BuildingHelper::CreateBuildingData(Engine::Lua& lua,
                                                                 const std::shared_ptr<Model::IBuilding>& row,
                                                                 std::int32_t completeTime,
                                                                 std::int32_t cardId, bool isLock) {
  HOTFIX_RETURN(Building, lua, row, completeTime, cardId, isLock);
  auto building = std::make_shared<BuildingData>(row);
  if (isLock) {
    building->state = BuildingState::Lock;
  } else if (cardId == 0) {
    building->state = BuildingState::NotSet;
  } else {
    const auto now = Model::PlayerKernalData::GetInstance().Timestamp();
    building->completeTime = completeTime;
    if (auto worker = lua.Row<Model::ICard>(cardId))  // else newer than this version
      building->card = std::make_shared<Model::CardData>(std::move(worker));
    building->state = now < completeTime ? BuildingState::InWork : BuildingState::Finish;
  }
  building->rewards = Items(lua, row->rewards);
  building->randomRewards = Items(lua, row->random_rewards);
  if (const auto next = NextLevel(row, isLock)) {
    building->nextLevelData = std::make_shared<BuildingData>(next);
    building->nextLevelData->costList = Items(lua, next->lvl_up);
  }
  return building;
}

std::shared_ptr<BuildingData> BuildingHelper::CreateBuildingData(Engine::Lua& lua, std::int32_t id,
                                                                 std::int32_t completeTime,
                                                                 std::int32_t cardId) {
  HOTFIX_RETURN(Building, lua, id, completeTime, cardId);
  const auto row = lua.Row<Model::IBuilding>(id);
  return row ? CreateBuildingData(lua, row, completeTime, cardId, false) : nullptr;
}

std::shared_ptr<BuildingData> BuildingHelper::CreateEmptyBuildingData(
    Engine::Lua& lua, const std::shared_ptr<Model::IBuilding>& row) {
  HOTFIX_RETURN(Building, lua, row);
  return CreateBuildingData(lua, row, 0, 0, true);
}

bool BuildingHelper::CheckAnyReceiveBuilding() {
  HOTFIX_RETURN(bool);
  const auto& player = Model::PlayerKernalData::GetInstance();
  const auto now = player.Timestamp();
  return std::ranges::any_of(player.buildInfoMap, [now](const auto& entry) {
    const BuildingData& building = *entry.second;
    return building.state == BuildingState::Finish ||
           (building.state == BuildingState::InWork && now >= building.completeTime);
  });
}

}  // namespace Control
