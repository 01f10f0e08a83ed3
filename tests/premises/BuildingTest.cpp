#include "game/model/ItemData.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingData.hpp"
#include "game/premises/buildings/BuildingHelper.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::BuildingHelper;
using Model::BuildingState;

class Buildings : public Tests::Tables {
 protected:
  Buildings() {
    Define(R"(
      card5 = { id = 5 } item6 = { id = 6 }
      building11 = { id = 11, type = 1, lvl = 1, lvl_up = { { 6, 10 } }, rewards = { { 6, 2 } } }
      building12 = { id = 12, type = 1, lvl = 2, lvl_up = { { 6, 20 } } }
      buildingIds = { 'building11', 'building12' }
    )");
    player.SetTimestamp(1000);
  }
};

TEST_F(Buildings, StatesAndNextLevels) {
  struct Case {
    int completeTime, cardId;
    BuildingState state;
  };
  for (const auto [completeTime, cardId, state] : {Case{0, 0, BuildingState::NotSet},
                                                   {1001, 5, BuildingState::InWork},
                                                   {1000, 5, BuildingState::Finish}}) {
    const auto building = BuildingHelper::CreateBuildingData(lua, 11, completeTime, cardId);
    EXPECT_EQ(building->state, state);
    EXPECT_EQ(building->completeTime, completeTime);
    EXPECT_EQ(building->card ? building->card->staticData->id : 0, cardId);
    EXPECT_EQ(building->rewards.at(0)->itemValue, 2);
    EXPECT_EQ(building->nextLevelData->staticData->id, 12);
    EXPECT_EQ(building->nextLevelData->costList.at(0)->itemValue, 20);
    EXPECT_EQ(building->nextLevelData->state, BuildingState{});
  }
  EXPECT_EQ(BuildingHelper::CreateBuildingData(lua, 12, 0, 0)->nextLevelData, nullptr);
  EXPECT_EQ(BuildingHelper::CreateBuildingData(lua, 99, 0, 0), nullptr);

  const auto locked = BuildingHelper::CreateEmptyBuildingData(lua, lua.Row<Model::IBuilding>("building11"));
  EXPECT_EQ(locked->state, BuildingState::Lock);
  EXPECT_EQ(locked->nextLevelData->costList.at(0)->itemValue, 10) << "what building it costs";
}

TEST_F(Buildings, RewardsAreReadyWhenTheTimeHasCome) {
  EXPECT_FALSE(BuildingHelper::CheckAnyReceiveBuilding());
  player.buildInfoMap[1] = BuildingHelper::CreateBuildingData(lua, 11, 1010, 5);
  EXPECT_FALSE(BuildingHelper::CheckAnyReceiveBuilding());
  player.SetTimestamp(1010);
  EXPECT_TRUE(BuildingHelper::CheckAnyReceiveBuilding());
}

}  // namespace
