/*
 * Checks how the furniture texts of a store record become the places of a shop, and how comfort
 * follows from furniture, player level and time. The rows come from the fixture, while the comfort
 * settings lie in statics of SysDefine that the tests overwrite before they ask SysHelper.
 */
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/records/Premises.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Global::SysDefine;
using Global::SysHelper;
using Places = Engine::OrderedMap<std::string, Model::PosToFurniture>;

class Furniture : public Tests::Tables {
 protected:
  Furniture() {
    Define(R"(
      role_grow2 = { level = 2, furniture = { 2, 0, 0, 1, 0, 1, 1 }, furn_pos = { 'p1', 'p2', 'p3' } }
      item101 = { id = 101, beauty = 1, sub_type = 1, use = { 900 } }
      item102 = { id = 102, beauty = 10 }
      item301 = { id = 301, beauty = 100, sub_type = 4, use = { 250 } }
      item601 = { id = 601, beauty = 1000, sub_type = 4, use = { 900 } }
      comfort_level1 = { id = 1, level = 5, time = 60, comfort = 10 }
      comfort_level2 = { id = 2, level = 10, time = 100, comfort = 20 }
      comfort_level3 = { id = 3, level = 10, time = 200, comfort = 30 }
      comfort_levelIds = { 'comfort_level1', 'comfort_level2', 'comfort_level3' }
    )");
  }

  /// The places of a shop, with what is owned for each; the piece in use has a star.
  static std::string Text(const Places& places) {
    std::string text;
    for (const auto& [key, place] : places) {
      text += (text.empty() ? "" : " ") + key + ":";
      for (const auto piece : place.posToFurniLis)
        text += std::to_string(piece) + (piece == place.usingFurni ? "*," : ",");
    }
    return text;
  }
};

TEST_F(Furniture, StandsWhereTheTextsSay) {
  Network::PB_BranchStore store{.ShopPid = 3,
                                .SingleTable = "[101,102,101];[]",
                                .Decorate = "[301]",
                                .SingleTableUsed = "[102,0]",
                                .DecorateUsed = "[301]",
                                .worktop = "[601];[999]",
                                .worktop_used = "[601]"};
  std::int32_t comfort = -1;
  // Only shop 3 has both a level and a store: shop 4 lacks the store and store 8 lacks the level,
  // so one shop comes out.
  auto shops =
      SysHelper::CreateDicUserFurniture(lua, {{3, 2}, {4, 2}}, {1, {store, {.ShopPid = 8}}}, comfort);
  ASSERT_EQ(shops.size(), 1u);
  EXPECT_EQ(Text(shops.at(3)), "p1:101,102*,101, p2: p3:301*, 6:601*, 7: 8: 9: 10: 11:");
  EXPECT_TRUE(shops.at(3).at("6").isSpecial);
  EXPECT_FALSE(shops.at(3).at("p3").isSpecial);
  // Pieces count whether in use or not, and 101 counts twice. 999 has no row and adds nothing.
  EXPECT_EQ(comfort, 1 + 10 + 1 + 100 + 1000);
  // The rate comes from the 250 of piece 301. The 900 of 101, which has another sub_type, and that
  // of 601, which stands in a special place, stay out of it.
  EXPECT_EQ(SysHelper::GetDecorateRate(lua, shops.at(3)), 2);

  // Texts that are short or broken leave their places empty, no more.
  store.SingleTable = "[101";
  store.DecorateUsed = "[]";
  shops = SysHelper::CreateDicUserFurniture(lua, {{3, 2}}, {1, {store}}, comfort);
  EXPECT_EQ(Text(shops.at(3)), "p1: p2: p3:301, 6:601*, 7: 8: 9: 10: 11:");
}

TEST_F(Furniture, GuestsExpectMoreWithLevelAndTime) {
  struct Case {
    int level, time, row;
  };
  // A row applies once both its level and its time are reached, and the last such row wins. Below
  // all thresholds, as at level 1 and time 0, the first row is taken.
  for (const auto [level, time, row] :
       {Case{1, 0, 1}, {9, 9999, 1}, {10, 99, 1}, {10, 100, 2}, {99, 200, 3}}) {
    player.Level = level;
    EXPECT_EQ(SysHelper::GetComfortLevel(time)->id, row) << level << " " << time;
  }
  SysDefine::comfortLevelList.clear();
  EXPECT_EQ(SysHelper::GetComfortLevel(5), nullptr);
}

TEST_F(Furniture, ComfortPaysFromItsThresholdOn) {
  SysDefine::comfortBuffMisc = std::make_shared<Model::IMisc_conf>(Model::IMisc_conf{.value = {5}});
  SysDefine::comfortDebuffMisc = std::make_shared<Model::IMisc_conf>(Model::IMisc_conf{.value = {7}});
  EXPECT_EQ(SysHelper::GetComfortRate(20, {.comfort = 20}), 5);
  EXPECT_EQ(SysHelper::GetComfortRate(19, {.comfort = 20}), -7);
  // The settings are static and would otherwise reach into later tests.
  SysDefine::comfortBuffMisc = SysDefine::comfortDebuffMisc = nullptr;
}

}  // namespace
