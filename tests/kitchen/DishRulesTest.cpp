/*
 * Checks two rules of FoodHelper: whether an order is short of dishes, and whether a dish can be
 * taken a step further. Both read global state, namely the player's materials and the current
 * shop, which the fixture Dishes sets up and the tests overwrite case by case.
 */
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::FoodHelper;
using Global::SysDefine;
using Portions = Model::IdMap<std::int32_t>;

class Dishes : public Tests::Tables {
 protected:
  // The entry of cost at index n pays for the step from level n; the empty last entry marks the
  // top level. The shop member is initialized before this body runs, so it can be registered here.
  Dishes() {
    Define(R"(
      food1 = { id = 1, senior = 0, cost = { { { 50, 5 }, { 51, 1 } }, { { 50, 2 } }, {} } }
      food2 = { id = 2, senior = 1, cost = { { { 50, 1 } }, { { 50, 1 } }, {} } }
    )");
    SysDefine::currShopPid = 4;
    SysDefine::dicShops[4] = shop;
  }
  ~Dishes() override {
    SysDefine::dicShops.clear();
    SysDefine::currShopPid = 0;
  }
  std::shared_ptr<Model::ShopData> shop = std::make_shared<Model::ShopData>();
};

// An order is short when demand exceeds stock plus queue: 2 against 1 + 1 is enough, 2 against 1 +
// 0 is not. Finished dishes are counted in DicMaterials under the dish's id.
TEST_F(Dishes, AnOrderIsShortOfWhatNeitherStandsThereNorIsToBeMade) {
  struct Case {
    int demand, stock, queued;
    bool isShort;
  };
  for (const auto [demand, stock, queued, isShort] :
       {Case{2, 1, 1, false}, {2, 1, 0, true}, {2, 0, 1, true}, {0, 0, 0, false}, {1, 5, 0, false}}) {
    player.DicMaterials = {{1, stock}};
    shop->dicFoodDemand = {{1, demand}};
    shop->dicFoodMakeList = queued > 0 ? Portions{{1, queued}} : Portions();
    EXPECT_EQ(FoodHelper::CheckAnyNotSatisfyOrder(), isShort) << demand << stock << queued;
  }
  SysDefine::currShopPid = 9;  // no such restaurant
  EXPECT_FALSE(FoodHelper::CheckAnyNotSatisfyOrder());
}

// From level 0 dish 1 needs 5 of item 50 and 1 of item 51. With 2 and 1 in hand, only item 50 is
// reported, lacking 3. An empty result means that nothing is lacking, no result that there is no
// further step.
TEST_F(Dishes, StepsCanBeTakenWhenAllIsThere) {
  player.DicMaterials = {{50, 2}, {51, 1}};
  const auto lacks = FoodHelper::GetLackUpgradeFood(lua, 1, 0);
  ASSERT_TRUE(lacks);
  EXPECT_EQ(lacks->size(), 1u);
  EXPECT_EQ(lacks->at(50), 3);
  EXPECT_TRUE(FoodHelper::GetLackUpgradeFood(lua, 1, 1)->empty());
  EXPECT_FALSE(FoodHelper::GetLackUpgradeFood(lua, 1, 2)) << "the top level";

  struct Case {
    int dish, level;
    bool canStep;
  };
  for (const auto [dish, level, canStep] : {Case{1, 0, false},
                                            {1, 1, true},
                                            {1, 2, false},
                                            {1, 99, false},
                                            {2, 0, false},  // its recipe must be found
                                            {2, 1, true},
                                            {77, 0, false}})
    EXPECT_EQ(FoodHelper::CheckUpgradeFood(lua, dish, level), canStep) << dish << " " << level;
}

}  // namespace
