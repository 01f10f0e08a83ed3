/*
 * Checks how the cost of a step, 20 here, changes with the party's combat against the recommended
 * one.
 */
#include "game/adventure/map/PopAdventureLevelUIForm.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using StepCostTest = Tests::Tables;

TEST_F(StepCostTest, FollowsTheStrengthOfTheParty) {
  Define(R"(
    misc_confchap_cost_fix = { value = { 10, 10 } }
    misc_confchap_fiX_limit = { value = { 50, 50 } }
  )");
  const struct {
    int combat, recommended, cost;
  } cases[] = {
      {1500, 1000, 19}, {5000, 1000, 12}, {1000, 1000, 20},
      {150, 1000, 30},  {50, 1000, 20},   {90000, 1000, 10},  // no more than the limit
      {500, 50, 20},                                          // too few to compare with
  };
  for (const auto& [combat, recommended, cost] : cases)
    EXPECT_EQ(View::PopAdventureLevelUIForm::StepCost(combat, recommended, 20), cost)
        << combat << " where " << recommended << " are recommended";
}

}  // namespace
