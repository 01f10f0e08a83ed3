/*
 * Puts restaurant people (cooks, promoters, customers, thieves, a merchant) on a short street and
 * checks what they tell and when. The fixture builds the shop and its places; a test names the
 * events it cares about with Listen, creates a person with Make, sets a state, lets time run with
 * Steps and compares the text that Told hands over. Listen and Make both use the bus held at that
 * moment, so a test that replaces the bus must do it before either call. Sixty steps are one
 * second.
 */
#include "engine/core/Clock.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessData.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/CustomerStates.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/Setting.hpp"
#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Engine::Node;
using Global::SysDefine;
using Model::PlayerKernalData;
using Tests::Setting;

/// Four places in a line, and a bus on which nobody decides anything: what people tell is written down.
class RolesTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    SysDefine::blinkTime = Setting({3, 4});
    SysDefine::promoterTime = Setting({30});
    SysDefine::customerTalk = Setting({4, 0});
    SysDefine::randomShopRefresh = Setting({90000});
    Engine::Clock::Shared().Reset();  // or a second ends within a step, by how long the loading took
    // The tests give moments relative to this 1000: a spawnTime of 1000 - 60 is a thief who came a
    // minute ago.
    PlayerKernalData::GetInstance().SetTimestamp(1000);
    shop = std::make_shared<Model::ShopData>();
    SysDefine::dicShops[0] = shop;
    SysDefine::currShopPid = 0;
    street = Node::Create("street");
    shop->allMapNode.emplace_back();
    for (int column = 0; column < 4; ++column) {
      // Keys run from 0101 to 0104 at x 0 to 3. At the speed of 2 that Make gives, the way from
      // one place to the next takes half a second, or 30 steps.
      const std::string key = "010" + std::to_string(column + 1);
      Node& marker = Node::Create(key, street.Get());
      marker.SetLocalPosition({static_cast<float>(column), 0, 0});
      const auto place = std::make_shared<Model::MapNode>(0, column, marker, true);
      // The same place is entered by row and column, by key, and by key as its marker node; the
      // three entries have to agree.
      shop->allMapNode[0].push_back(place);
      shop->dicMapNode[key] = place;
      shop->dicMapPosObj[key] = marker;
    }
    card = std::make_shared<Model::ICard>();
    card->interval = 999;
  }
  void TearDown() override {
    // Everybody from Make hangs under the street, so this one call removes the people along with
    // the places.
    street->Destroy();
    PlayerKernalData::ResetPlayerData();
    SmallGame::TearDown();
  }

  // Puts a person at 0101 and connects it with the current bus. Init gets the record here, so what
  // it should find there has to be set before the call. The reference is good only until the
  // person's node is destroyed.
  template <class Role, class Record>
  Role& Make(const std::shared_ptr<Record>& record) {
    record->bornPos = "0101";
    record->moveSpeed = 2;
    Node& node = Node::Create("somebody", street.Get());
    node.Add<Engine::SpriteRenderer>();
    auto& role = node.Add<Role>();
    role.Init(record, bus);
    return role;
  }
  // The handler accepts whatever arguments an event brings and notes only its name and a space,
  // which is why expected texts end in a space. It keeps the pointer, not a copy, so the name has
  // to live as long as the bus.
  void Listen(const char* event) {
    bus->On(event, [this, event](auto&&...) { told += std::string(event) + " "; });
  }
  // Leaves told empty, so the next call reports only what came since this one.
  std::string Told() { return std::exchange(told, {}); }

  std::shared_ptr<Model::ShopData> shop;
  std::shared_ptr<AIMessage> bus = std::make_shared<AIMessage>();
  std::shared_ptr<Model::ICard> card;
  Engine::Ref<Node> street;
  std::string told;
};

// Cooking time is cut to whole seconds: 10 seconds less 150 per mille are 8.5, and the food is
// done after 8, or 480 steps. 1000 per mille leave nothing, which still takes one step. A
// defaultCookSpeed of 2 or 0 replaces the calculated time, while -1 leaves it alone.
TEST_F(RolesTest, ACookTakesWholeSeconds) {
  struct Case {
    int seconds, faster;  // per mille
    float always;
    int takes;  // steps
  };
  const Case cases[] = {
      {10, 150, -1, 8 * 60}, {3, 0, -1, 3 * 60}, {10, 1000, -1, 1}, {10, 0, 2, 2 * 60}, {10, 0, 0, 1}};
  for (const Case& c : cases) {
    // With a new bus for each case there is one handler at work, and no message is noted twice.
    bus = std::make_shared<AIMessage>();
    Listen(AI_Define::MSG_MAKE_FOOD_COMPLETED);
    const auto data = std::make_shared<Model::CookData>(1);
    data->card = card;
    data->attributtion[2] = c.faster;
    data->defaultCookSpeed = c.always;
    auto& cook = Make<CookController>(data);
    const auto food = std::make_shared<Model::IFood>();
    food->time = c.seconds;
    cook.SetWorkState(food);
    Steps(c.takes - 1);
    EXPECT_EQ(Told(), "") << c.seconds << " " << c.faster;
    Steps(2);  // sums of steps aren't exact
    EXPECT_NE(Told(), "") << c.seconds << " " << c.faster;
    cook.GetNode().Destroy();
  }
}

// The 30 seconds of promoterTime shrink by the per mille in attributtion[1]: 200 leave 24. 1000
// would leave nothing and 1500 less than nothing, and both are raised to one second.
TEST_F(RolesTest, EvenTheBestPromoterNeedsASecond) {
  struct Case {
    int sooner, seconds;
  };
  for (const Case& c : {Case{200, 24}, Case{1000, 1}, Case{1500, 1}}) {
    bus = std::make_shared<AIMessage>();
    Listen(AI_Define::MSG_GENERATE_CONSUME_CUSTOMER);
    const auto data = std::make_shared<Model::PromoterData>(1);
    data->card = card;
    data->attributtion[1] = c.sooner;
    auto& promoter = Make<PromoterController>(data);
    promoter.SetIdleState();
    Steps(c.seconds * 60 - 1);
    EXPECT_EQ(Told(), "");
    Steps(2);
    EXPECT_EQ(Told(), "GenerateConsumeCustomer ");
    // The rush lasts longer than a full wait, 1442 steps against 1440 in the first case, so the
    // silence can't come from a time that isn't up yet.
    shop->isFever = true;
    Steps(c.seconds * 60 + 2);
    EXPECT_EQ(Told(), "") << "nobody is brought to a rush";
    // The shop is shared by the cases; with the flag left on, the next promoter would stay silent.
    shop->isFever = false;
    promoter.GetNode().Destroy();
  }
}

TEST_F(RolesTest, AGroupIsWonOverAsAWholeAndTurnsInAtTheNextPlace) {
  Listen(AI_Define::MSG_TO_CONSUME);
  Listen(AI_Define::MSG_FINISH_PATROL);
  std::vector<Engine::Ref<CustomerController>> group;
  for (int i = 0; i < 2; ++i) {
    const auto data = std::make_shared<Model::CustomerData>(i);
    data->customer = std::make_shared<Model::ICustomer>();
    // The leader can be named only after Make, because group[0] is the first customer itself, who
    // thus leads himself as well.
    group.push_back(Make<CustomerController>(data));
    data->leader = group[0];
  }
  group[0]->SetPatrolState({"0104"});
  // 20 steps are two thirds of a unit, and 25 still fall short of 0102, which is reached at about
  // step 30. Step 35 lies beyond it.
  Steps(20);
  EXPECT_TRUE(group[1]->CheckConsume());
  // The follower is won over, yet the leader can't be won again, and one ToConsume comes for both.
  group[1]->SetToConsume();
  EXPECT_FALSE(group[0]->CheckConsume());
  Steps(5);
  EXPECT_EQ(Told(), "") << "between two places";
  Steps(10);
  EXPECT_EQ(Told(), "ToConsume ");
}

TEST_F(RolesTest, AMealThatTakesNoTimeEndsOnce) {
  Listen(AI_Define::MSG_FINISH_MEAL);
  const auto data = std::make_shared<Model::CustomerData>(1);
  data->customer = std::make_shared<Model::ICustomer>();
  auto& guest = Make<CustomerController>(data);
  // The customer's row keeps its defaults, and ten steps leave room for a second FinishMeal,
  // should the state go on telling.
  guest.SetHaveMealState();
  Steps(10);
  EXPECT_EQ(Told(), "FinishMeal ");
}

// He gives up his way only when the clicked coin is the very one he is after and the click names
// his shop, 0. Of the two hits in beAttackCount the first tells nothing and the second drives him
// out, after which he can't be hit again.
TEST_F(RolesTest, AThiefLetsGoOfACoinThatThePlayerTakes) {
  for (const char* event :
       {AI_Define::MSG_THIEF_PICKUP_GOLD, AI_Define::MSG_FINISH_THIEF_PATROL, AI_Define::MSG_THIEF_LEAVE})
    Listen(event);
  const auto row = std::make_shared<Model::INPC>();
  row->value = {3, 100, 0};
  row->time = 60;
  const auto data = std::make_shared<Model::ThiefData>(1);
  data->npc = std::make_shared<Model::NPCData>(row);
  data->npc->spawnTime = 1000;
  data->beAttackCount = 2;
  auto& thief = Make<ThiefController>(data);

  // Two coins that need no layout: they only lie there.
  struct Coin : Gold {
    void Wake() override {}
    void Start() override {}
  };
  auto &wanted = Node::Create("coin", street.Get()).Add<Coin>(),
       &other = Node::Create("coin", street.Get()).Add<Coin>();
  // Both coins lie at one place, so mapPos can't tell them apart; only the object can.
  wanted.mapPos = other.mapPos = "0103";
  const auto taken = [](Gold& coin, int shopId) {
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_CLICK_GOLD,
                                     std::make_shared<UIFW::KeyValuesUpdate>("", ShopGold{shopId, coin}));
  };
  thief.SetMoveGoldSate(wanted);
  taken(other, 0);
  taken(wanted, 3);
  EXPECT_EQ(Told(), "");
  taken(wanted, 0);
  EXPECT_EQ(Told(), "FinishThiefPatrol ");

  EXPECT_TRUE(thief.CheckCanAttacked());
  thief.BeAttacked();
  EXPECT_EQ(Told(), "");
  thief.BeAttacked();
  EXPECT_EQ(Told(), "ThiefLeave ");
  EXPECT_FALSE(thief.CheckCanAttacked());
}

// Leaving goes before stealing: in the last case he is rested and a Sale coin lies there, but his
// 60 seconds are over and he leaves. 9 seconds of rest are too few, and an Exp coin doesn't draw
// him.
TEST_F(RolesTest, WhatAThiefOnHisRoundDoesNext) {
  struct Case {
    GoldType drop;
    int rested, there;  // seconds since his last theft, and since he came
    const char* told;
  };
  const Case cases[] = {{GoldType::Sale, 10, 0, "ThiefMoveToGold "},
                        {GoldType::Sale, 9, 0, ""},
                        {GoldType::Exp, 10, 59, ""},
                        {GoldType::Sale, 10, 60, "ThiefLeave "}};
  const auto row = std::make_shared<Model::INPC>();
  row->value = {3, 150, 1000};
  row->time = 60;
  row->path = {"0104"};
  for (const Case& c : cases) {
    bus = std::make_shared<AIMessage>();
    for (const char* event : {AI_Define::MSG_THIEF_MOVE_TO_GOLD, AI_Define::MSG_THIEF_LEAVE}) Listen(event);
    struct Coin : Gold {
      void Wake() override {}
      void Start() override {}
    };
    auto& coin = Node::Create("coin", street.Get()).Add<Coin>();
    coin.goldType = c.drop;
    // Replaces the whole list, because coins of earlier cases stay on the street until TearDown.
    shop->lisGolds = {coin};
    const auto data = std::make_shared<Model::ThiefData>(1);
    data->npc = std::make_shared<Model::NPCData>(row);
    data->npc->spawnTime = 1000 - c.there;
    data->lastPickUpTime = 1000 - c.rested;
    auto& thief = Make<ThiefController>(data);
    thief.SetPatrolState();
    Steps(1);
    EXPECT_EQ(Told(), c.told) << &c - cases;
    thief.GetNode().Destroy();
  }
}

// The requests go through MessageCenter, not the bus. The street is 3 units or 90 steps long:
// after 80 steps he is on his first way, after 160 on his way back, and an unanswered request is
// repeated once on the new way.
TEST_F(RolesTest, TheMerchantAsksForNewGoodsOnceOnHisWay) {
  int asked = 0;
  UIFW::MessageCenter::AddMsgListener(SysDefine::MSG_REFRESH_RANDOM_SHOP,
                                      [&asked](const UIFW::Payload&) { ++asked; });
  // A reference into the player's data, so assigning to it moves the last refresh itself.
  auto& refreshed = PlayerKernalData::GetInstance().LastRefreshRandomShopTime;
  auto& merchant = Make<BusinessController>(std::make_shared<Model::BusinessData>(1));
  // The sign has to be there before SetPatrolState, which already writes the time on it.
  merchant.refreshLabel = Node::Create("sign", street.Get()).Add<Engine::Label>();
  refreshed = 1000;
  merchant.SetPatrolState({"0104"});
  // The sign drops whole days, so 25 hours show as one.
  EXPECT_EQ(merchant.refreshLabel->text, "01:00:00") << "25 hours";
  refreshed = 1000 - 90000;
  Steps(80);
  EXPECT_EQ(merchant.refreshLabel->text, "00:00:00");
  EXPECT_EQ(asked, 1);
  Steps(80);  // he has turned round, and nobody has answered
  EXPECT_EQ(asked, 2);
  refreshed = PlayerKernalData::GetInstance().Timestamp();
  // The answer alone rewrites the sign, without a step. The 300 steps after it are more than three
  // lengths of the street, but a new wait has begun and no request follows.
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH);
  EXPECT_EQ(merchant.refreshLabel->text, "01:00:00");
  Steps(300);
  EXPECT_EQ(asked, 2);
}

}  // namespace
}  // namespace Control
