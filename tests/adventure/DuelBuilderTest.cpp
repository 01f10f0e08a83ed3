/*
 * Checks how DuelBuilder turns the server's replies for chapter, arena and dungeon battles into
 * one kind of duel. The fixture sets up a card, a monster, a story and the player; each test
 * builds a reply by hand and compares both sides and the actions with it.
 */
#include "engine/script/Lua.hpp"

#include "game/adventure/battle/BattleData.hpp"
#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Arena.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace {

using Control::DuelBuilder;
using Model::BattlePostion;
using Texts = std::vector<std::string>;

/// What the server tells of a duel, as the form that plays it gets it.
class DuelBuilderTest : public Tests::SmallGame {
 protected:
  DuelBuilderTest() {
    auto& lua = Model::Config();
    lua.Run(R"(
      card1 = { id = 1, prefab = 'cook' } story5 = { id = 5 }
      monster8 = { monster_id = 8, monster_name = 'Fox', warrior = 3, monster_group = { 'fox', 'hen' } }
    )");
    lua.RefreshRows();
    Model::Player().Pid = 100;
    // The player is shared, so a story that an earlier test made known would otherwise still
    // count.
    Model::Player().StoryMap.clear();
    // Only the sixth list has a card. Its prefab is the "cook" that the chapter test expects on
    // the left.
    Model::Player().LisCard = {{}, {}, {}, {}, {}, {{.cardId = 1}}};
  }

  // Goes from the place to the fighter's id and from there to the attributes; at() throws when
  // either is absent.
  static const Model::BattleRoleAttribute& Side(const DuelBuilder::Duel& duel, BattlePostion postion) {
    return duel->attributeMap.at(duel->enemyIDMap.at(postion));
  }
  // The arena and dungeon replies are separate types with the same field names, so one template
  // fills both. Each action counts from the side of whoever acts: in the second, 9 has 19 left and
  // its enemy 44.
  template <class Reply, class Fighter>
  static Reply Fought() {
    return {.Actions = {{.Round = 1, .Id = 7, .HP = 50, .EnemyHP = 20},
                        {.Round = 2, .Id = 9, .HP = 19, .EnemyHP = 44}},
            .LeftPlayer = std::make_shared<Fighter>(Fighter{
                .EnemyId = 7, .EnemyType = 1, .Warrior = 5, .Name = "Ann", .CardList = {1}, .Combat = 40}),
            .RightPlayer =
                std::make_shared<Fighter>(Fighter{.EnemyId = 9, .EnemyType = 1, .Name = "Bob", .Combat = 10}),
            .LeftPlayerHP = 60,
            .RightPlayerHP = 30,
            .BattleResult = 2};
  }
};

TEST_F(DuelBuilderTest, OnTheWayEverybodyMeetsAMonster) {
  const Network::S2C_ChapterBattle reply{
      .Acts = {{.Actione = 100, .AttackType = 3, .BloodVolume = 50, .EnemyBloodVolume = 20},
               {.Actione = 8, .AttackType = 1, .BloodVolume = 19, .EnemyBloodVolume = 44, .BeDodge = 1}},
      .Warrior = 5,
      .InitBloodVolume = 60,
      .InitEnemyBloodVolume = 30,
      .End = 1};
  const auto duel = DuelBuilder::Chapter(reply, 8, "field", 5);
  const auto &left = Side(duel, BattlePostion::Left), &right = Side(duel, BattlePostion::Right);
  EXPECT_EQ(left.warrior, 5);
  EXPECT_EQ(left.combat, 60);
  EXPECT_EQ(left.cardPrefabs, Texts{"cook"});
  EXPECT_EQ(right.warrior, 3);
  EXPECT_EQ(right.initHP, 30);
  EXPECT_EQ(right.name, "Fox");
  ASSERT_EQ(duel->actions.size(), 2u);
  EXPECT_EQ(duel->actions[0].HP, 50);
  EXPECT_EQ(duel->actions[0].enemyHP, 20);
  // The monster's action is turned round. The reply gives 19 for itself and 44 for its enemy, but
  // a duel's HP is the left side's in each action, so it goes from 50 to 44.
  EXPECT_EQ(duel->actions[1].HP, 44);
  EXPECT_EQ(duel->actions[1].enemyHP, 19);
  EXPECT_TRUE(duel->actions[1].beDodge);
  EXPECT_EQ(duel->battleResult, Model::BattleResult::Win);
  EXPECT_TRUE(duel->story);

  // The same reply brings the story only while the player doesn't know it.
  Model::Player().StoryMap[5] = true;
  EXPECT_FALSE(DuelBuilder::Chapter(reply, 8, "field", 5)->story) << "it is known";
}

TEST_F(DuelBuilderTest, InTheArenaOthersMayFight) {
  const auto reply = Fought<Network::S2C_ARENA_BATTLE, Network::S2C_ARENA_BATTLE_EnemyData>();
  const auto duel = DuelBuilder::Arena(reply, true);
  EXPECT_EQ(duel->actions[1].HP, 44);
  EXPECT_EQ(duel->actions[1].enemyHP, 19);
  EXPECT_EQ(Side(duel, BattlePostion::Left).combat, 40);
  // The right side gets the reply's RightPlayerHP of 30, not the fighter's Combat of 10, while the
  // left keeps its Combat of 40.
  EXPECT_EQ(Side(duel, BattlePostion::Right).combat, 30) << "who is challenged begins fresh";
  EXPECT_TRUE(duel->banCatAttrDetail);
  EXPECT_FALSE(DuelBuilder::Arena(reply, false)->banCatAttrDetail);
  // A reply without fighters gives an empty pointer.
  EXPECT_FALSE(DuelBuilder::Arena({}, false)) << "nobody fought";
}

TEST_F(DuelBuilderTest, TheDungeonsBossTakesAnothersPlace) {
  Model::Player().Pid = 7;
  auto reply = Fought<Network::S2C_DUNGEON_BATTLE_EVENT, Network::S2C_DUNGEON_BATTLE_EVENT_EnemyData>();
  // This type makes the right side monster 8. Its name and prefabs come from the table instead of
  // "Bob", and the combat of 10 stays the reply's.
  reply.RightPlayer->EnemyType = 2;
  const auto duel = DuelBuilder::Dungeon(reply, 8);
  const auto& right = Side(duel, BattlePostion::Right);
  EXPECT_EQ(right.name, "Fox");
  EXPECT_EQ(right.combat, 10);
  EXPECT_EQ(right.cardPrefabs, (Texts{"fox", "hen"}));
  EXPECT_EQ(duel->actions[0].subject, 7);
  // The action of fighter 9 now belongs to 8, the id under which the monster stands in the duel.
  EXPECT_EQ(duel->actions[1].subject, 8);
  EXPECT_EQ(duel->actions[1].HP, 44);
}

}  // namespace
