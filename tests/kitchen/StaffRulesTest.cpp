/*
 * Checks two rules of ManageHelper: when a card can be put to work in a shop, and how cards are
 * ranked for a post. The first reads the global shops and the player's card lists, which the
 * fixture Staff prepares; the second works on plain values.
 */
#include <algorithm>

#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/model/CardShopJob.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Control::ManageHelper;
using Global::SysDefine;

class Staff : public Tests::Tables {
 protected:
  Staff() {
    auto shop = std::make_shared<Model::ShopData>();
    shop->role_Grow = std::make_shared<Model::IRole_grow>(Model::IRole_grow{.person = {1, 0, 2, 1, 1}});
    SysDefine::dicShops[4] = shop;
    player.LisCard.assign(6, {});
  }
  ~Staff() override { SysDefine::dicShops.clear(); }
};

// Shop 4 has two cook places and one cook, and card 2 is idle. Once card 2 serves in shop 9 it no
// longer counts as idle here.
TEST_F(Staff, APlaceCanBeFilledWhenItIsFreeAndSomebodyIsIdle) {
  constexpr int cook = 2, waiter = 3;
  player.LisCard[5] = {{.cardId = 1}, {.cardId = 2}};
  player.LisCard[cook] = {{.cardId = 1, .shopPid = 4}};
  EXPECT_TRUE(ManageHelper::CheckSetCardInEmptyPos(4, cook));
  EXPECT_FALSE(ManageHelper::CheckSetCardInEmptyPos(4, 1)) << "no post";
  EXPECT_FALSE(ManageHelper::CheckSetCardInEmptyPos(5, cook)) << "no restaurant";
  player.LisCard[waiter] = {{.cardId = 2, .shopPid = 9}};
  EXPECT_FALSE(ManageHelper::CheckAnySetCardInEmptyPos(4)) << "one cooks here, the other serves elsewhere";
}

// Equal skill is settled by the lower cardId. The second sort starts from 2, 1, 3 and still puts 1
// before 2, so position plays no part.
TEST_F(Staff, TheBestComeFirstAndOfEqualsTheEarlier) {
  std::vector<Model::CardShopJob> cards{{.cardId = 3, .cook = 5, .waiter = 9},
                                        {.cardId = 1, .cook = 5, .waiter = 1},
                                        {.cardId = 2, .cook = 8, .waiter = 1}};
  const auto order = [&](int post) {
    const auto comparer = ManageHelper::GetSortComparer(post);
    // The comparer gives a negative number when a comes first; equal cards give false both ways,
    // as std::sort requires.
    std::ranges::sort(cards, [&](const auto& a, const auto& b) { return comparer(a, b) < 0; });
    return std::vector{cards[0].cardId, cards[1].cardId, cards[2].cardId};
  };
  EXPECT_EQ(order(2), (std::vector{2, 1, 3}));
  EXPECT_EQ(order(3), (std::vector{3, 1, 2}));
  EXPECT_FALSE(ManageHelper::GetSortComparer(1));
}

}  // namespace
