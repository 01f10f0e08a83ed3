/*
 * Checks when NPCManager sends visitors to a restaurant under rules written in Lua. A test hands
 * its rules to Begin, which runs them in the shared Lua before it makes the manager that reads
 * them, and then lets time pass with Seconds. The listener from SetUp gathers the visitors
 * announced by MSG_SPAWN_NPC, so their number shows what the rules did. Shop and player state is
 * global, and TearDown resets the player's.
 */
#include "engine/script/Lua.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/NPCManager.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Global::SysDefine;
using Model::PlayerKernalData;
using UIFW::MessageCenter;
using Visitor = std::shared_ptr<Model::NPCData>;

/// A player with one restaurant; nobody makes the visitors who are sent there.
class SpawnTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    MessageCenter::AddMsgListener(SysDefine::MSG_SPAWN_NPC, [this](const UIFW::Payload& kv) {
      visitors.push_back(kv->Values.As<Visitor>());
    });
    auto& player = PlayerKernalData::GetInstance();
    player.Level = 2;
    player.SetTimestamp(1000);
    player.shopInfoList = {std::make_shared<Model::ShopInfoData>(0, 2, 0)};
    SysDefine::dicShops[0] = std::make_shared<Model::ShopData>();
    SysDefine::dicShops[0]->level = 2;
  }
  void TearDown() override {
    manager->GetNode().Destroy();
    PlayerKernalData::ResetPlayerData();
    SmallGame::TearDown();
  }
  void Begin(const std::string& rules) {
    // The visitors' rows are added to each test's rules, and all of it must be in Lua before
    // InitManager.
    LuaFW::LuaHelper::GetInstance().DoString(rules + " npc7 = { id = 7 } npc8 = { id = 8 }", "rules");
    LuaFW::LuaHelper::GetInstance().GetLuaEnv()->RefreshRows();
    manager = Engine::Node::Create("main").Add<NPCManager>();
    manager->InitManager();
  }
  // Counts 60 steps as one second, so Seconds(4) takes 240.
  void Seconds(int count) { Steps(count * 60); }
  static void Leave(const Visitor& visitor) {
    MessageCenter::SendMessage(SysDefine::MSG_DESTORY_NPC,
                               std::make_shared<UIFW::KeyValuesUpdate>("", visitor));
  }

  Engine::Ref<NPCManager> manager;
  std::vector<Visitor> visitors;
};

TEST_F(SpawnTest, ARuleSendsNoMoreThanItMay) {
  Begin(
      "npc_spawnIds = { 'a' } a = { id = 4, condition = {}, time = { 5, 5 }, max = 1, npc_group = { { 7, 8 } "
      "} }");
  Seconds(4);
  EXPECT_TRUE(visitors.empty());
  // Twenty seconds would hold several waits of five; max = 1 keeps it at one visitor.
  Seconds(20);
  ASSERT_EQ(visitors.size(), 1u);
  EXPECT_EQ(visitors[0]->staticData->id, 8) << "the shop's level chooses";
  EXPECT_EQ(visitors[0]->spawnId, 4);
  Leave(visitors[0]);
  Seconds(4);
  EXPECT_EQ(visitors.size(), 1u) << "it waits anew after the visitor has gone";
  // Four seconds have passed since the visitor left, so three more would complete the wait of five
  // if fever didn't hold it back.
  SysDefine::dicShops.at(0)->isFever = true;
  Seconds(3);
  EXPECT_EQ(visitors.size(), 1u);
  SysDefine::dicShops.at(0)->isFever = false;
  Seconds(5);
  EXPECT_EQ(visitors.size(), 2u);
}

TEST_F(SpawnTest, ARuleWaitsForAllItsConditions) {
  Begin(
      "npc_spawnIds = { 'b' } b = { id = 5, condition = { { 3, 2 }, { 1, 9 } }, time = { 1, 1 }, max = 9, "
      "npc_group = { "
      "{ 0, 7 } } }");
  MessageCenter::SendMessage(SysDefine::MSG_UPGRADE_LEVEL);
  Seconds(5);
  EXPECT_TRUE(visitors.empty());
  PlayerKernalData::GetInstance().GuideGroupMap[9] = true;
  MessageCenter::SendMessage(SysDefine::MSG_GUIDE_GROUP_FINISH);
  // A second notice must not start the rule twice: with waits of one second, two runs would send
  // about six visitors in three seconds.
  MessageCenter::SendMessage(SysDefine::MSG_GUIDE_GROUP_FINISH);
  Seconds(3);
  EXPECT_GE(visitors.size(), 2u);
  EXPECT_LE(visitors.size(), 3u);
}

TEST_F(SpawnTest, WhatTheTablesLackSendsNobody) {
  // 'lost' has no table, 'timeless' has no time, and c names a visitor without a row.
  Begin(
      "npc_spawnIds = { 'lost', 'timeless', 'c' } timeless = { id = 7, max = 1 } "
      "c = { id = 6, condition = {}, time = { 1, 1 }, max = 1, npc_group = { { 99, 99 } } }");
  Seconds(3);
  EXPECT_TRUE(visitors.empty());
  LuaFW::LuaHelper::GetInstance().DoString("npc99 = { id = 99 }", "rules");
  manager->InitManager();  // anew, and each rule once
  // With max = 1, a second visitor would betray a rule entered twice.
  Seconds(5);
  EXPECT_EQ(visitors.size(), 1u);
}

}  // namespace
}  // namespace Control
