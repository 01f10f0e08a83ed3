#include "game/model/rows/ITalent_tree.hpp"
#include "game/partners/talents/TalentHelper.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::TalentHelper;

class Talents : public Tests::Tables {
 protected:
  Talents() {
    Define(R"(
      misc_conftalent_unlock, misc_conftalent_begin = { value = { 41, 42 } }, { value = { 1, 9 } }
      talent_tree1 = { id = 1, limit = 1, cost = { { { 11, 3 } } }, next_node = { 2 } }
      talent_tree2 = { id = 2, limit = 2, cost = { {}, { { 11, 1 } } }, condition = { { 1, 1 }, {} } }
      talent_tree9 = { id = 9, limit = 1, cost = { {} } }
    )");
    player.LisCard.assign(6, {});
    player.LisCard[5] = {{.cardId = 41}};
  }
  Model::IdMap<std::int32_t> levels;
};

TEST_F(Talents, RiseStepByStep) {
  EXPECT_FALSE(TalentHelper::CheckAnyUpgradeTalent(lua, levels))
      << "the root costs something, the next waits for it";
  player.DicMaterials[11] = 3;
  EXPECT_TRUE(TalentHelper::CheckAnyUpgradeTalent(lua, levels));
  player.DicMaterials[11] = 0;
  levels[1] = 1;
  EXPECT_TRUE(TalentHelper::CheckGroupUpgradeTalent(lua, levels, 0)) << "the second is open now, and free";
  levels[2] = 1;
  EXPECT_FALSE(TalentHelper::CheckAnyUpgradeTalent(lua, levels));
  levels[2] = 2;
  player.DicMaterials[11] = 99;
  EXPECT_FALSE(TalentHelper::CheckAnyUpgradeTalent(lua, levels)) << "all at their limits";
}

TEST_F(Talents, AGroupIsClosedWithoutItsPartner) {
  EXPECT_FALSE(TalentHelper::CheckGroupUpgradeTalent(lua, levels, 1));
  player.LisCard[5].push_back({.cardId = 42});
  EXPECT_TRUE(TalentHelper::CheckGroupUpgradeTalent(lua, levels, 1));
  EXPECT_FALSE(TalentHelper::CheckGroupUpgradeTalent(lua, levels, 2)) << "no such group";
}

}  // namespace
