#include "game/model/rows/IEquip.hpp"
#include "game/model/rows/IEquipEnhance.hpp"
#include "game/partners/equipment/EquipData.hpp"
#include "game/partners/equipment/EquipHelper.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/partners/equipment/RefiningData.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::EquipHelper;

class Equip : public Tests::Tables {
 protected:
  Equip() {
    Define(R"(
      attribution1 = { id = 1, score = 3000 }
      attribution2 = { id = 2, score = 3000 }
      attribution3 = { id = 3, score = 20000 }
      equip9 = { id = 9, attribution = { 1, 15 } }
      equip_star91 = { equip = 9, star = 1, attribution = { 2, 15 }, cost = { 50, 1 } }
      equip_star92 = { equip = 9, star = 2, attribution = { 1, 2 }, cost = { 50, 5 } }
      equip_starIds = { 'equip_star91', 'equip_star92' }
      equip_enhance1 = { id = 1, attribution = { 1, 4 }, cost = { 60, 2 } }
      equip_enhance2 = { id = 2, attribution = { 1, 8 }, cost = { 60, 3 } }
      equip_refining4 = { id = 4, attri_rate = { { 3, 1 }, { 3, 300000 } } }
      misc_confrefining_cost = { value = { 70, 1 } }
      cost_increase1 = { id = 1, cost = { 900001, 100 } }
      cost_increase2 = { id = 2, cost = { 900001, 200 } }
      cost_increaseIds = { 'cost_increase1', 'cost_increase2' }
      item80 = { id = 80 }
      itemConstIds = { refining_lock = 'item80' }
    )");
  }

  Model::EquipData Piece(int star = 0, int enhance = 0, std::vector<Model::RefiningData> lines = {}) {
    return {.staticData = lua.Row<Model::IEquip>("equip9"),
            .enhance = lua.Row<Model::IEquipEnhance>(enhance),
            .star = EquipHelper::GetStar(9, star),
            .refiningList = EquipHelper::MakeRefiningList(lines, lua)};
  }
};

TEST_F(Equip, ScoresRoundEachAttributeDown) {
  struct Case {
    const char* what;
    Model::EquipData piece;
    int score;
  };
  const Case cases[]{
      {"plain", Piece(), 4},
      {"another attribute", Piece(1), 4 + 4},
      {"the same attribute", Piece(2, 1), (15 + 2 + 4) * 3 / 10},
      {"refined", Piece(0, 0, {{4, 1}, {4, 1}, {77, 1}, {4, 9}, {4, 0}}), 4 + 4},
      {"beyond 32 bits on the way", Piece(0, 0, {{4, 2}}), 4 + 600000},
  };
  for (const auto& [what, piece, score] : cases)
    EXPECT_EQ(EquipHelper::CalculateEquipSorce(piece, lua), score) << what;
}

TEST_F(Equip, RefiningQualitiesHaveColours) {
  EXPECT_EQ(EquipHelper::GetRefiningFormat(0, "+5"), "<color=#0C8FE3>+5</color>");
  EXPECT_EQ(EquipHelper::GetRefiningFormat(4, "+5"), "<color=#0EA512>+5</color>");
  EXPECT_EQ(EquipHelper::GetRefiningFormat(5, "+5"), "+5");
  EXPECT_EQ(EquipHelper::GetRefiningFormat(-1, "+5"), "+5");
}

TEST_F(Equip, WhoCouldWearSomething) {
  player.LisCard = {{}, {}, {}, {}, {}, {{.cardId = 1}, {.cardId = 2}}};
  const auto wear = [&](std::vector<int> wearers) {
    player.EquipDatas.clear();
    for (const int card : wearers) {
      player.EquipDatas.push_back(std::make_shared<Model::EquipData>());
      player.EquipDatas.back()->cardId = card;
    }
  };
  wear({1, 1});  // nothing is left over
  EXPECT_FALSE(EquipHelper::CheckCardPutOnEquip(2) || EquipHelper::CheckAnyCardPutOnEquip());
  wear({1, 0});
  EXPECT_TRUE(EquipHelper::CheckCardPutOnEquip(2) && EquipHelper::CheckAnyCardPutOnEquip());
  EXPECT_FALSE(EquipHelper::CheckCardPutOnEquip(1));
  wear({1, 0, 2});  // everybody wears something
  EXPECT_FALSE(EquipHelper::CheckAnyCardPutOnEquip());
}

TEST_F(Equip, WhatCanBePaid) {
  const auto owns = [&](int item, int count) { player.DicMaterials[item] = count; };
  EXPECT_FALSE(EquipHelper::CheckUpgradeEquipEnhance(lua, Piece()));
  owns(60, 2);
  EXPECT_TRUE(EquipHelper::CheckUpgradeEquipEnhance(lua, Piece()));
  EXPECT_FALSE(EquipHelper::CheckUpgradeEquipEnhance(lua, Piece(0, 1)));
  owns(60, 999);
  EXPECT_TRUE(EquipHelper::CheckUpgradeEquipEnhance(lua, Piece(0, 1)));
  EXPECT_FALSE(EquipHelper::CheckUpgradeEquipEnhance(lua, Piece(0, 2))) << "there is no higher level";

  owns(50, 4);
  EXPECT_TRUE(EquipHelper::CheckUpgradeEquipStar(lua, Piece()));
  EXPECT_FALSE(EquipHelper::CheckUpgradeEquipStar(lua, Piece(1)));
  owns(50, 999);
  EXPECT_FALSE(EquipHelper::CheckUpgradeEquipStar(lua, Piece(2)));

  Model::EquipData refined = Piece();
  const auto refine = [&](int times, int locks) {
    refined.refiningCount = times;
    return EquipHelper::CheckEquipRefining(lua, refined, locks);
  };
  player.Gold = 100;
  EXPECT_TRUE(refine(0, 0));
  EXPECT_FALSE(refine(1, 0));
  player.Gold = 200;
  EXPECT_TRUE(refine(50, 0)) << "the last price stays";
  EXPECT_FALSE(refine(50, 1));
  owns(80, 1);
  EXPECT_TRUE(refine(50, 1));
  player.Gold = 0;
  EXPECT_FALSE(refine(0, 1));
  owns(70, 1);
  EXPECT_TRUE(refine(0, 1)) << "the item pays for it";
}

}  // namespace
