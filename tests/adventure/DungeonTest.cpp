/*
 * Checks the rounding in two of the dungeon form's calculations.
 */
#include "game/adventure/dungeon/DungeonUIForm.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using DungeonTest = Tests::Tables;
using View::DungeonUIForm;

TEST_F(DungeonTest, EachGainOfAStrangerIsRoundedDownByItself) {
  // 33 and 20 times 1.5001 give 49 and 30, so 100 becomes 179. At 0.9999 both gains of 1 vanish.
  EXPECT_EQ(DungeonUIForm::OfferedValue(100, 33, 20, 15001), 179);
  EXPECT_EQ(DungeonUIForm::OfferedValue(100, 1, 1, 9999), 100);
}

TEST_F(DungeonTest, StrangersKnowTheirSkillAtTheMeanLevelRoundedUp) {
  Define("skill1 = { id = 1, level = 3 } skill2 = { id = 2, level = 4 }");
  // Levels 3, 4 and 4 have a mean of 3.67, which makes 4; without skills the level is 1.
  EXPECT_EQ(DungeonUIForm::AverageLevel({1, 2, 2}), 4);
  EXPECT_EQ(DungeonUIForm::AverageLevel({1, 1}), 3);
  EXPECT_EQ(DungeonUIForm::AverageLevel({}), 1);
}

}  // namespace
