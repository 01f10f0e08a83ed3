/*
 * Checks when a restaurant can rise a level and when a new chain can be opened. Both tests change
 * the player's materials step by step and ask ExpendHelper after each change, against the Lua rows
 * and the one shop that the fixture sets up.
 */
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IChains.hpp"
#include "game/premises/shops/ExpendHelper.hpp"
#include "game/premises/shops/ShopInfoData.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::ExpendHelper;

class Expend : public Tests::Tables {
 protected:
  Expend() {
    Define(R"(
      role_grow2 = { level = 2, cost = { { 11, 5 }, { 12, 1 } } }
      chains0 = { id = 0 }
      chains1 = { id = 1, award = { { 11, 4 } } }
      chains2 = { id = 2, award = { { 11, 1 }, {} } }
      chainsIds = { 'chains0', 'chains1', 'chains2' }
    )");
    player.shopInfoList = {std::make_shared<Model::ShopInfoData>(Model::ShopInfoData{0, 1, 0})};
  }
};

TEST_F(Expend, AShopRisesWhenItsWholePriceIsThere) {
  player.DicMaterials[11] = 5;
  EXPECT_FALSE(ExpendHelper::CheckHasUpgradeRoleShop(lua));
  player.DicMaterials[12] = 1;
  EXPECT_TRUE(ExpendHelper::CheckUpgradeRoleShop(lua, 0));
  EXPECT_FALSE(ExpendHelper::CheckUpgradeRoleShop(lua, 7)) << "nobody's shop";
  // There is no role_grow row above level 2, so even a full price opens nothing.
  player.shopInfoList[0]->level = 2;
  EXPECT_FALSE(ExpendHelper::CheckHasUpgradeRoleShop(lua)) << "the last level";
}

TEST_F(Expend, AChainOpensWhenItsPriceIsThereAndSound) {
  // Three pieces fall short of the 4 that chains1 costs. They would cover the 1 of chains2, but
  // its second price entry is empty.
  player.DicMaterials[11] = 3;
  EXPECT_EQ(ExpendHelper::GetCanUnlockChains(lua).size(), 2u);
  EXPECT_FALSE(ExpendHelper::CheckHasExpendRoleShop(lua)) << "a price with a gap can't be paid";
  player.DicMaterials[11] = 4;
  EXPECT_TRUE(ExpendHelper::CheckHasExpendRoleShop(lua));
  player.shopInfoList.push_back(std::make_shared<Model::ShopInfoData>(Model::ShopInfoData{5, 1, 1}));
  EXPECT_FALSE(ExpendHelper::CheckHasExpendRoleShop(lua)) << "open already";
}

}  // namespace
