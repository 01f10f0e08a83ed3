#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Restaurant.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Global::SysDefine;
using Global::SysHelper;
using Values = std::map<std::int32_t, std::int32_t>;

class Scores : public Tests::Tables {
 protected:
  Scores() {
    Define(R"(
      for id, weight in pairs { [5] = 10000, [7] = 30, [8] = 45, [10] = 0 } do
        _G['attribution' .. id] = { id = id, score = weight }
      end
      attributionIds = { 'attribution5', 'attribution7', 'attribution8', 'attribution10' }
      card1 = { id = 1, attribution = { { 5, 777 }, { 7, 10 }, { 10, 100 } } }
      card_grow3 = { attribution = { { 5, 777 }, { 7, 20 } } }
      card_advanced2 = { attribution = { { 7, 3 } } }
      card_growth1 = { attribution = { { 7, 15000 } } }
      equip9 = { id = 9, attribution = { 5, 40 } }
      equip_star91 = { equip = 9, star = 1, attribution = { 7, 6 } }
      equip_starIds = { 'equip_star91' }
      equip_enhance2 = { id = 2, attribution = { 7, 1 } }
      equip_refining4 = { id = 4, attri_rate = { { 8, 5 }, { 8, 9 } } }
    )");
  }

  Values Of(const Network::PB_CardScoreFrom& card) {
    const Network::S2C_CardScoreFrom reply{1, {card}, 2500, 1000};
    Values found;
    for (const auto& [id, value] : SysHelper::GetCardAttributtion(lua, reply, 0)) found[id] = value;
    return found;
  }
};

TEST_F(Scores, WhatAPartnerAddsUpTo) {
  struct Case {
    const char* what;
    Network::PB_CardScoreFrom card;
    Values values;
  };
  const Case cases[]{
      {"grown",
       {.cardCombat = 1000, .cardId = 1, .cardLv = 3, .cardAdv = 2},
       {{5, 1250}, {7, 10 + 30 + 4}, {8, 0}, {10, 110}}},
      {"equipped and fed",
       {.cardCombat = 1000,
        .cardId = 1,
        .equipId = 9,
        .equipEnhance = 2,
        .equipStar = 1,
        .RefiningData = R"([{"id":4,"index":2}])",
        .foodEffect = "[10,5];[8,1]"},
       {{5, 1290}, {7, 10 + 6 + 1}, {8, 9 + 1}, {10, 115}}},
      {"strong", {.cardCombat = 1000000000, .cardId = 1}, {{5, 1250000000}, {7, 10}, {8, 0}, {10, 110}}},
      {"broken texts",
       {.cardId = 1, .equipId = 9, .RefiningData = "[{", .foodEffect = "[8,2];x;[7]"},
       {{5, 40}, {7, 10}, {8, 2}, {10, 110}}},
      {"unknown", {.cardCombat = 4, .cardId = 99, .equipId = 99}, {{5, 5}, {7, 0}, {8, 0}, {10, 0}}},
  };
  for (const auto& [what, card, values] : cases) EXPECT_EQ(Of(card), values) << what;
}

TEST_F(Scores, PointsOfAPartner) {
  EXPECT_EQ(SysHelper::CalculateCardSorce({{7, 100}, {8, 50}}), 0);
  EXPECT_EQ(SysHelper::CalculateCardSorce({{7, 1000}, {8, -50}}), 2);
  EXPECT_EQ(SysHelper::CalculateCardSorce({{5, 2000000}}), 2000000);
}

TEST_F(Scores, TheRestaurantsScoreSumsBothReplies) {
  Network::S2C_LineupAttributes lineup{.FightPower = 1234, .Warrior = 1000, .King = 2000};
  SysDefine::lineupAttributes = std::make_shared<Network::S2C_LineupAttributes>(lineup);
  SysDefine::cookAttr = std::make_shared<Network::S2C_CookAttr>();
  EXPECT_FLOAT_EQ(SysHelper::TotalScore(lua), 1234 + 3 + 9);
}

TEST_F(Scores, TheBestForAPostComeFirst) {
  player.LisCard = {{}, {}, {}, {}, {}, {{.cardId = 1}, {.cardId = 2}, {.cardId = 3}, {.cardId = 4}}};
  player.DicMultipleNature = {{1, 5}, {2, 9}, {3, 5}, {4, 1}};
  std::vector<std::int32_t> one{7}, other{8};
  EXPECT_EQ(SysHelper::SortDown(one, other), (std::vector<std::int32_t>{2, 1, 3, 4}));
}

}  // namespace
