/*
 * Checks the number helpers: how amounts are shown, remainders, arcs, the player's item counts and
 * random draws. Most are plain functions tried on tables of cases. The item tests change the one
 * shared player, which is reset after each of them, and the draws are repeated often enough for
 * their shares to be compared within a margin.
 */
#include <gtest/gtest.h>
#include <map>

#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"

namespace Global {
namespace {

// From small to large: they stand for 10^4, 10^8 and 10^12.
const std::array<std::string, 3> units{"w", "y", "t"};

TEST(Numbers, LargeAmountsTakeUnits) {
  // Amounts below 100000, negative ones included, stay as they are. From there two decimals are
  // kept: 123456 / 10000 = 12.3456 is shown as 12.35.
  const std::map<std::int64_t, std::string> cases{
      {-5000000, "-5000000"},   {0, "0"},
      {99999, "99999"},         {100000, "10.00w"},
      {123456, "12.35w"},       {99999999, "10000.00w"},  // rounded before the unit is chosen
      {250000000, "2.50y"},     {999999999999, "10000.00y"},
      {3000000000000, "3.00t"},
  };
  for (const auto& [amount, shown] : cases) EXPECT_EQ(SysHelper::NumericalConversion(amount, units), shown);
}

TEST(Numbers, RollingSpeed) {
  // Sizes of exactly 20, 100, 1000, 10000 and 100000 already have the higher step, and beyond the
  // last it grows no more.
  const std::map<float, int> cases{{0, 1},      {19.9f, 1},  {20, 2},       {99.9f, 2},      {100, 11},
                                   {1000, 111}, {9999, 111}, {10000, 1111}, {100000, 11111}, {1e9f, 11111}};
  for (const auto& [size, step] : cases) EXPECT_EQ(SysHelper::dataRollSpeed(size), step) << size;
}

TEST(Numbers, Remainders) {
  // In C++ -3 % 2 is -1, so comparing the remainder with 1 would miss negative odd numbers.
  EXPECT_TRUE(SysHelper::IsOdd(-3));
  EXPECT_FALSE(SysHelper::IsOdd(4));
  struct Case {
    int dividend, divisor;
    bool answer;
  };
  // The answer is true when a remainder is left, as for 11 by 5, and also when either number is 0.
  // INT32_MIN % -1 overflows in C++, so a divisor of -1 needs care.
  for (auto [dividend, divisor, answer] : {Case{0, 5, true},
                                           {10, 5, false},
                                           {11, 5, true},
                                           {7, 0, true},
                                           {INT32_MIN, -1, false},
                                           {3, -1, false}})
    EXPECT_EQ(SysHelper::Divisible(dividend, divisor), answer) << dividend << " by " << divisor;
}

TEST(Numbers, AnArcRisesByItsHeight) {
  using Engine::Vec3;
  EXPECT_EQ(SysHelper::Parabola(Vec3{0, 0, 0}, Vec3{10, 0, 0}, 2, 0.5f), (Vec3{5, 2, 0}));
  EXPECT_EQ(SysHelper::Parabola(Vec3{1, 2, 3}, Vec3{5, 6, 7}, 9, 1), (Vec3{5, 6, 7}));
  // The results fit a straight line that stops at the end plus 4 * height * t * (1 - t). At t = 2
  // the line gives (10, 4, 0) and the arc adds 4 * 1 * 2 * -1 = -8, hence -4.
  EXPECT_EQ(SysHelper::Parabola(Vec3{0, 0, 0}, Vec3{10, 4, 0}, 1, 2),
            (Vec3{10, -4, 0}));  // falls on behind the end
}

class ItemsTest : public testing::Test {
 protected:
  void TearDown() override { Model::PlayerKernalData::ResetPlayerData(); }
  Model::PlayerKernalData& player = Model::PlayerKernalData::GetInstance();
};

TEST_F(ItemsTest, CurrenciesHavePlacesOfTheirOwn) {
  int added = 0;
  for (int itemId : {900001, 900002, 900003, 900004, 900006, 900014, 900016, 900005, 30}) {
    EXPECT_EQ(SysHelper::GetAppointPropNum(itemId), 0);
    // Each id gets a different number, so a value that landed in the wrong field would show below.
    SysHelper::SetAppointPropNum(itemId, ++added);
    EXPECT_EQ(SysHelper::GetAppointPropNum(itemId), added);
  }
  EXPECT_EQ(player.Gold, 1);
  EXPECT_EQ(player.Diamonds, 2);
  EXPECT_EQ(player.Exp, 3);
  EXPECT_EQ(player.CardExp, 4);
  EXPECT_EQ(player.Popularity, 5);
  EXPECT_EQ(player.TicketNum, 6);
  EXPECT_EQ(player.ArenaCoin, 7);
  // The last two ids, 900005 and 30, have no field and are kept as materials.
  EXPECT_EQ(player.DicMaterials.size(), 2u);
}

TEST_F(ItemsTest, AskingMakesNoEntryAndSpendingMay) {
  EXPECT_EQ(SysHelper::GetAppointPropNum(77), 0);
  EXPECT_TRUE(player.DicMaterials.empty());
  // Counts aren't held at 0: taking 5 from nothing leaves -5.
  SysHelper::SetAppointPropNum(77, -5);
  EXPECT_EQ(SysHelper::GetAppointPropNum(77), -5);
}

TEST_F(ItemsTest, RewardListsLeaveTheCoinsToTheServer) {
  using Row = std::vector<std::int64_t>;
  // A row is an item id and an amount. Those for Gold and CardExp are passed over, and rows that
  // are too short are skipped.
  SysHelper::SetAppointPropNum(std::vector<Row>{{900001, 100}, {900004, 9}, {900006, 3}, {12, 2}, {12}, {}});
  EXPECT_EQ(player.Gold + player.CardExp, 0);
  EXPECT_EQ(player.Popularity, 3);
  EXPECT_EQ(SysHelper::GetAppointPropNum(12), 2);
}

TEST(Draws, SharesFollowTheWeights) {
  struct Case {
    std::vector<int> weights;
    std::vector<double> shares;
  };
  const int draws = 40000;
  // The shares fit a draw from 0 to the sum less 1 that takes the first index whose running sum is
  // not below it. With {2, 3} the draws 0, 1 and 2 of five take the first index, which makes 0.6.
  for (const auto& [weights, shares] :
       {Case{{2, 3}, {0.6, 0.4}}, {{0, 5}, {0.2, 0.8}}, {{5}, {1}}, {{1, 0, 1}, {1, 0, 0}}}) {
    std::vector<int> drawn(weights.size());
    // at() throws if the answer is -1, which the cast turns into a huge index.
    for (int i = 0; i < draws; ++i) ++drawn.at(static_cast<std::size_t>(SysHelper::RandomByWeight(weights)));
    for (std::size_t i = 0; i < shares.size(); ++i) EXPECT_NEAR(drawn[i], shares[i] * draws, 0.03 * draws);
  }
  // With no weight to draw from there is no index, and the answer is -1.
  EXPECT_EQ(SysHelper::RandomByWeight({0, 0, 0}), -1);
  EXPECT_EQ(SysHelper::RandomByWeight({}), -1);
}

TEST(Draws, RatesAndRanges) {
  int hits = 0;
  for (int i = 0; i < 40000; ++i) {
    // A rate of 0 in 4 still hits one time in four, as if a draw from 0 to 3 had to be at most the
    // rate. So 3 always hits and -1 never does.
    hits += SysHelper::RateCalculation(0, 4);
    EXPECT_TRUE(SysHelper::RateCalculation(3, 4));
    EXPECT_FALSE(SysHelper::RateCalculation(-1, 4));
    // The upper bound is left out: -2, -1 or 0 may come. Equal bounds give that number itself.
    const int drawn = SysHelper::GetRandomNext(-2, 1);
    ASSERT_TRUE(drawn >= -2 && drawn <= 0) << drawn;
  }
  EXPECT_NEAR(hits, 10000, 1000);
  EXPECT_EQ(SysHelper::GetRandomNext(3, 3), 3);
}

}  // namespace
}  // namespace Global
