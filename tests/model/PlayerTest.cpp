/*
 * Checks the player's server clock, a child's attribute calculation, and what a reset of the
 * global state clears or keeps. The objects under test are mostly process-wide, so tests reset the
 * clock or clear tables themselves where a later test could notice.
 */
#include <gtest/gtest.h>

#include "engine/core/Clock.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IChild.hpp"
#include "game/model/rows/IChildQuality.hpp"
#include "game/model/rows/IChildRaise.hpp"
#include "game/model/rows/IChildResult.hpp"
#include "game/social/family/ChildData.hpp"

namespace Model {
namespace {

// Whole seconds of the clock are compared, not the elapsed time rounded down. The stamp is set at
// 10.5; at 100.9 the difference is 100 - 10 = 90, and at 101 it is 91, although only 90.5 seconds
// have passed.
TEST(Player, TheServersClockRunsOnInWholeSeconds) {
  Engine::Clock::Shared().Reset();
  Engine::Clock::Shared().Skip(10.5);
  auto& player = PlayerKernalData::GetInstance();
  EXPECT_EQ(player.Timestamp(), 10);
  player.SetTimestamp(1700000000);
  Engine::Clock::Shared().Skip(90.4);
  EXPECT_EQ(player.Timestamp(), 1700000090);
  Engine::Clock::Shared().Skip(0.1);
  EXPECT_EQ(player.Timestamp(), 1700000091);
  PlayerKernalData::ResetPlayerData();
  // With the server's time forgotten, the shared clock alone counts again.
  EXPECT_EQ(player.Timestamp(), 101);
  Engine::Clock::Shared().Reset();
}

// Without raise and quality rows the result is 0, whatever the progress. A first argument of 0
// gives 0 as well, and an adult result adds to what was learnt.
TEST(Player, AChildLearnsInSteps) {
  ChildData child{.staticData = std::make_shared<IChild>(IChild{.base_attribute = {7, 100}})};
  child.raiseProgressValue = 250;
  EXPECT_EQ(child.CalculateAttribute(100, 10), 0);
  child.raise = std::make_shared<IChildRaise>(IChildRaise{.attribute_add = 2000});
  child.quality = std::make_shared<IChildQuality>(IChildQuality{.raise_add = 500});
  EXPECT_EQ(child.CalculateAttribute(100, 10), 24);
  EXPECT_EQ(child.CalculateAttribute(0, 10), 0);
  child.adultResult = std::make_shared<IChildResult>(IChildResult{.attribute_add = 3000});
  EXPECT_EQ(child.CalculateAttribute(100, 10), 61);
}

TEST(GlobalState, AResetKeepsWhatBelongsToTheProcess) {
  using Global::SysDefine;
  int heard = 0;
  SysDefine::actNormalHandle.Add([&](const std::string&) { ++heard; });
  SysDefine::actNormalHandle("UpdateList");
  SysDefine::dicShops[3] = nullptr;
  SysDefine::currShopPid = 3;
  SysDefine::currCamSize = 5;
  SysDefine::currFoodState.level = 4;
  SysDefine::funcConstIds["friend"] = "function7";
  SysDefine::ResetData();
  // The reset dropped the handler, so this call reaches nobody and heard stays 1.
  SysDefine::actNormalHandle("UpdateList");
  EXPECT_EQ(heard, 1);
  EXPECT_TRUE(SysDefine::dicShops.empty());
  EXPECT_EQ(SysDefine::currShopPid, 0);
  EXPECT_EQ(SysDefine::currCamSize, 9.6f);
  EXPECT_EQ(SysDefine::currFoodState.level, 1);
  EXPECT_EQ(SysDefine::funcConstIds.at("friend"), "function7");
  // ResetData keeps this table, so the test removes its own entry.
  SysDefine::funcConstIds.clear();
}

// The reference is taken before the reset and read after it, so the board has to be reset in
// place.
TEST(GlobalState, TheBoardStartsAfreshForEachLogin) {
  auto& board = Global::BlackBoard::Instance();
  board.itemRewards = std::vector<std::vector<std::int64_t>>{{900001, 5}};
  board.talkFriendPid = 8;
  board.CanRayHit = false;
  Global::BlackBoard::ResetData();
  EXPECT_FALSE(board.itemRewards);
  EXPECT_EQ(board.talkFriendPid, -1);
  EXPECT_TRUE(board.CanRayHit);
}

}  // namespace
}  // namespace Model
