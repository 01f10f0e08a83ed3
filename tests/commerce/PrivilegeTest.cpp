/*
 * Checks when a function is open to the player, by level or through a card, and how cards that
 * arrive as JSON text are read. GiveCard writes straight into the player's cards, and
 * CheckPrivilege then judges them against the player's clock.
 */
#include "game/commerce/pay/MonthCardData.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMonthCard.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::PrivilegeHelper;

class Privilege : public Tests::Tables {
 protected:
  void GiveCard(const char* kind, int lastsFor, std::vector<int> privileges) {
    auto card = std::make_shared<Model::MonthCardData>();
    card->staticData =
        std::make_shared<Model::IMonthCard>(Model::IMonthCard{.privilege = std::move(privileges)});
    // Counted from the player's present time, so the timestamp has to be set first. A second card
    // of the same kind replaces the first.
    card->endTime = player.Timestamp() + lastsFor;
    player.MonthCards[kind] = card;
  }
};

TEST_F(Privilege, OpensByLevelOrByACardThatLasts) {
  player.SetTimestamp(5000);
  const auto function = std::make_shared<Model::IFunction>(Model::IFunction{.id = 3001, .lvl_limit = 10});
  player.Level = 10;
  EXPECT_TRUE(PrivilegeHelper::CheckPrivilege(function));
  player.Level = 9;
  EXPECT_FALSE(PrivilegeHelper::CheckPrivilege(function)) << "no cards";
  // The card ends at 5000 and it is 5000 now: the end itself no longer counts.
  GiveCard("monthCard", 0, {3001});
  EXPECT_FALSE(PrivilegeHelper::CheckPrivilege(function)) << "ends now";
  GiveCard("yearCard", 60, {3002});
  EXPECT_FALSE(PrivilegeHelper::CheckPrivilege(function)) << "for something else";
  GiveCard("yearCard", 60, {3002, 3001});
  EXPECT_TRUE(PrivilegeHelper::CheckPrivilege(function));
}

TEST_F(Privilege, CardsOfOthersComeAsText) {
  EXPECT_TRUE(PrivilegeHelper::ParseMonthCard("").empty());
  EXPECT_TRUE(PrivilegeHelper::ParseMonthCard("{}").empty());
  // A time too large for an int is held at the largest int instead of wrapping round.
  const auto cards = PrivilegeHelper::ParseMonthCard(R"({"7":0,"8":99999999999})");
  EXPECT_EQ(cards.at(7), 0);
  EXPECT_EQ(cards.at(8), std::numeric_limits<int>::max());
}

}  // namespace
