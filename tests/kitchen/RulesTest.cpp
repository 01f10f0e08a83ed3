/*
 * Checks the rules that tell whether something can be done in a restaurant: developing or
 * upgrading a dish, filling a free post, and growing closer to a customer. The fixture Kitchen
 * defines rows for two dishes and two customer steps and a shop with the id 0. The tests then
 * change the player's materials, cards and customers in stages, so the later expectations of a
 * test build on its earlier lines.
 */
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/customers/CustomerHelper.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::CustomerHelper;
using Control::FoodHelper;
using Control::ManageHelper;
using Global::SysDefine;

/// A shop with places for a promoter, two cooks and a waiter.
class Kitchen : public Tests::Tables {
 protected:
  // Item 11 is the chestnuts and item 12 the eggs of the tests below. The list person is indexed
  // by post, so post 1 has no place and post 2 has two. LisCard needs six lists, because the tests
  // index it up to 5.
  Kitchen() {
    Define(R"(
      food1 = { id = 1, cost = { { { 11, 5 } }, { { 11, 2 }, { 12, 1 } }, {} } }
      food2 = { id = 2, senior = 1, cost = { { { 11, 1 } }, { { 11, 1 } } } }
      customer_friendship2 = { cost = { 11, 3 } }
      customer_trammels1 = { cost = { 12, 1 }, lvlup_limit = 2 }
    )");
    auto shop = std::make_shared<Model::ShopData>();
    shop->role_Grow = std::make_shared<Model::IRole_grow>(Model::IRole_grow{.person = {1, 0, 2, 1, 1}});
    SysDefine::dicShops[0] = shop;
    SysDefine::currShopPid = 0;
    player.LisCard.assign(6, {});
  }
  ~Kitchen() override { SysDefine::dicShops.clear(); }

  // Adds to the cards already at the post, so several calls add up. The post must be below 6,
  // since the index isn't checked.
  void Work(std::size_t post, std::vector<int> cards, int shop = 0) {
    for (const int card : cards) player.LisCard[post].push_back({.cardId = card, .shopPid = shop});
  }
};

// From level 0 dish 1 takes 5 chestnuts, from level 1 it takes 2 and an egg; its empty third entry
// and levels beyond it allow no step. Dish 2, with senior = 1, can't be taken from level 0 however
// much there is.
TEST_F(Kitchen, StepsOfADish) {
  struct Case {
    int dish, level, chestnuts, eggs;
    bool possible;
  };
  for (const auto [dish, level, chestnuts, eggs, possible] : {Case{1, 0, 5, 0, true},
                                                              {1, 0, 4, 9, false},
                                                              {1, 1, 2, 1, true},
                                                              {1, 1, 2, 0, false},
                                                              {1, 2, 99, 99, false},
                                                              {1, 7, 99, 99, false},
                                                              {2, 0, 99, 99, false},
                                                              {2, 1, 1, 0, true}}) {
    player.DicMaterials[11] = chestnuts;
    player.DicMaterials[12] = eggs;
    EXPECT_EQ(FoodHelper::CheckUpgradeFood(lua, dish, level), possible) << dish << " from level " << level;
  }
  player.DicMaterials[11] = 2;
  EXPECT_EQ(FoodHelper::GetLackUpgradeFood(lua, 1, 0)->at(11), 3);
  // Only materials are weighed here, so nothing is lacking although CheckUpgradeFood refuses the
  // same step.
  EXPECT_TRUE(FoodHelper::GetLackUpgradeFood(lua, 2, 0)->empty());
  EXPECT_FALSE(FoodHelper::GetLackUpgradeFood(lua, 1, 2)) << "the last level";
}

TEST_F(Kitchen, ADishCanBeLearntOnce) {
  player.DicMaterials[11] = 5;
  player.lisUnlockFoods[0] = {1};
  EXPECT_TRUE(FoodHelper::CheckHasCanDevelopFood(lua));
  // Dish 7 isn't the unlocked one; the answer turns on one known dish against one unlocked.
  player.lisDevelopFoods[0] = {7};
  EXPECT_FALSE(FoodHelper::CheckHasCanDevelopFood(lua)) << "as many are known as can be learnt";
  player.lisDevelopFoods[0] = {1};
  EXPECT_FALSE(FoodHelper::CheckHasCanDevelopFood(lua));
  player.dicDevelopFoodsLev[0][1] = 1;
  EXPECT_FALSE(FoodHelper::CheckHasUpgradeFood(lua));
  // The 5 chestnuts from above already cover the 2 needed; the egg was all that was missing.
  player.DicMaterials[12] = 1;
  EXPECT_TRUE(FoodHelper::CheckHasUpgradeFood(lua));
}

// List 5 holds the cards owned, the lower ones those at work. In shop 0 one of two cook places is
// taken and card 42 is idle, so a cook can be added; counting the two cooks of shop 1 would leave
// no room.
TEST_F(Kitchen, AFreePlaceNeedsSomebodyIdle) {
  Work(5, {41, 42});
  Work(2, {41});
  Work(2, {43, 44}, 1);
  EXPECT_TRUE(ManageHelper::CheckSetCardInEmptyPos(0, 2)) << "cooks elsewhere take no place here";
  EXPECT_EQ(FoodHelper::GetCookList(), std::vector{41});
  EXPECT_FALSE(ManageHelper::CheckSetCardInEmptyPos(0, 1)) << "nobody works at that post";
  EXPECT_FALSE(ManageHelper::CheckSetCardInEmptyPos(9, 2)) << "no such shop";
  Work(3, {42});
  EXPECT_FALSE(ManageHelper::CheckAnySetCardInEmptyPos(0)) << "everybody is busy";
}

// The rows are found by the level they lead to: customer_friendship2 serves a customer at level 1,
// and at level 2 there is no further row. customer_trammels1 opens only when friendship reaches
// its lvlup_limit of 2.
TEST_F(Kitchen, Regulars) {
  player.LisCustomer = {5, 6};
  player.DicMaterials[11] = 3;
  player.DicMaterials[12] = 1;
  EXPECT_FALSE(CustomerHelper::CheckHasCustomerUpgradeFriendship(lua)) << "not known yet";
  player.DicCustomer[6] = 1;
  EXPECT_TRUE(CustomerHelper::CheckHasCustomerUpgradeFriendship(lua));
  EXPECT_FALSE(CustomerHelper::CheckHasCustomerUpgradeTrammels(lua)) << "no friend yet";
  player.DicCustomer[6] = 2;
  EXPECT_FALSE(CustomerHelper::CheckHasCustomerUpgradeFriendship(lua)) << "the best of friends";
  EXPECT_TRUE(CustomerHelper::CheckHasCustomerUpgradeTrammels(lua));
}

}  // namespace
