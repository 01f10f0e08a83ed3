/*
 * Plays through the life of one restaurant and checks what its AIManager decides about guests,
 * tables, cooks, waiters, the cashier and special visitors. The fixture builds restaurant 0 from
 * Lua rows, and its helpers put people straight into a situation by emitting the messages that a
 * finished walk or meal would send. Results are read from the state objects of the people, from
 * the counts in ShopData and from the ids that a Lua hook on NetManager's Send collects. Answers
 * of the server are played by the tests themselves. Player data, SysDefine settings and hooks are
 * shared, so what a test changes there must be reset by TearDown or by the test.
 */
#include <algorithm>

#include "engine/script/Lua.hpp"

#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IBusiness_event.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IFurniture.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/network/records/Restaurant.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/npc/CustomerStates.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/RichManStates.hpp"
#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/DragZoom.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/Setting.hpp"
#include "tests/fixtures/SmallGame.hpp"

namespace Control {
namespace {

using Engine::Node;
using Global::SysDefine;
using Model::PlayerKernalData;
using Tests::Setting;

// The expected values below rest on these rows. The queue has three places to stand on but a limit
// of 10 people, dish 7 costs 20 while 8 and 9 cost 50 each, and take_out1 and take_out2 ask for
// three of dish 7 and three of dish 8. The long times of 999 keep new guests from turning up in
// the middle of a test.
constexpr const char* floorRows = R"(
  map1 = { id = 1, background_prefab = 'Room', gate_pos = { '0505' }, queue_pos = { '0212', '0211', '0210' },
    leave_line = { { '0101' } }, worktop_pos = '1010', check_out = { '0909' }, cashier_gold_pos = '0606', exp_pos = '0606',
    customer_born_pos = { { '0101', '0102', '0103', '0104' } }, customer_born_path = { { '0114' } }, customer_born_time = { 999, 999 },
    customer_count_weight = { 1, 1, 1, 1 }, sale_born_time = { 999, 999 } }
  role_grow1 = { level = 1, map_id = 1, border = { { 0, 0 }, { 5, -5 }, { 5, 5 } }, customer_auto_time = 999,
    person_pos = { {}, {}, { '1212', '1213' }, { '1313' }, { '0909' } }, person_direct = { {}, {}, { 3, 3 }, { 3 }, { 3 } } }
  local lines = {}
  for i = 1, 10 do lines[i] = { '' } end
  customer1 = { id = 1, prefab = 'Person', status_result = lines, tip_rate = 60, tip_add = 10 }
  customer_friendship1, customer_friendship2 = { tip_rate = 40, tip_add = 15 }, { tip_rate = -60, tip_add = 90 }
  card1 = { id = 1, prefab = 'Person', standby_dia = lines, interval = 9 }
  card2 = { id = 2, prefab = 'Person', standby_dia = lines, interval = 9 }
  item1 = { id = 1, sub_type = 1, chair_pos_fix = { { 0, 0 }, { 0, 0 }, { 0, 0 }, { 0, 0 } } }
  item5 = { id = 5, sub_type = 5, use = { 30 } }
  furniture_sale = { sit_pos_index = '0404', sit = {}, sit_direction = { 1 }, gold_pos = '0606' }
  take_out1, take_out2 = { takeout_request = { 7, 3 } }, { takeout_request = { 8, 3 } }
  functionCook = { id = 1, lvl_limit = 0 }
  for dish, price in pairs { [7] = 20, [8] = 50, [9] = 50 } do
    _G['food' .. dish] = { id = dish, time = 60, price = { { 900001, price } } }
    _G['item' .. dish] = { id = dish }
  end
  misc_confcustomer_AI = { value = { 1 } }
  misc_confcustomer_speed = { value = { 2 } }
  misc_confcustomer_enter_speed = { value = { 2 } }
  misc_confline_limit = { value = { 10 } }
)";

/// A restaurant without furniture, into which nobody comes by himself.
class DirectorTest : public Tests::SmallGame {
 public:
  // Runs once for the whole suite, unlike SetUp. The bundle list and the forms are given as Lua
  // texts under their paths, cut down to a few nodes and components each.
  static void SetUpTestSuite() {
    Start({{"bundles.lua",
            "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', 'prefabs/common.ab', "
            "'prefabs/map_prop.ab', 'prefabs/q_roleani.ab' }"},
           {"forms/common/BG_Map.lua", R"(
             local function Picture(name) return Place { name, components = { Component 'Engine.SpriteRenderer' {} } } end
             return Place { 'BG_Map', components = { Component 'Engine.SpriteRenderer' {} }, Place { 'MapFurnitureRoot' },
               Picture 'BGMapFront', Picture 'BGMapTimeMask' })"},
           {"forms/common/MapPos.lua", "return Place { 'MapPos' }"},
           {"forms/map_prop/Room.lua", "return Place { 'Room' }"},
           {"forms/map_prop/AI_TimeEffect.lua",
            "return Node { 'AI_TimeEffect', Node { 'Icon', components = { Component 'Engine.Image' {} } } }"},
           {"forms/map_prop/AI_RevenueDialogue.lua", R"(
             return Node { 'AI_RevenueDialogue', Node { 'RevenueText', components = { Component 'Engine.Label' {} } },
               Node { 'ClickBtn', components = { Component 'Engine.Button' {} } } })"},
           {"forms/map_prop/AI_Drop.lua", R"(
             return Node { 'AI_Drop', components = { Component 'Engine.Button' {} }, Node { 'Shadow' }, Node { 'GuideRoot' },
               Image { 'GoldIcon' }, Node { 'GoldNum', components = { Component 'Engine.Label' {} } } })"},
           {"forms/q_roleani/Person.lua",
            "return Place { 'Person', components = { Component 'Engine.SpriteRenderer' {} } }"},
           {"forms/q_roleani/CookStatus.lua", "return Place { 'CookStatus' }"}});
  }

 protected:
  // Tests with several cases call TearDown and SetUp themselves between them, so this must work
  // any number of times in one test. The hook on Send notes each id with a space after it in the
  // Lua global that Sent empties.
  void SetUp() override {
    LuaFW::LuaHelper::GetInstance().DoString(floorRows, "rows");
    LuaFW::LuaHelper::GetInstance().DoString(
        "hotfix(native.Network.NetManager, 'Send', function(id) sent = (sent or '') .. id .. ' ' end)",
        "test");
    SysDefine::blinkTime = SysDefine::customerMealTime = SysDefine::orderTime = Setting({5, 6});
    SysDefine::feverMealTime = SysDefine::feverOrderTime = SysDefine::feverMoveSpeed = Setting({2});
    SysDefine::feverGenCustomerTime = SysDefine::feverGenCustomerSaleTime = Setting({9});
    SysDefine::customerTalk = Setting({9, 0});
    SysDefine::mainGuideGroupMisc = Setting({});
    SysDefine::_environment = Node::Create("_environment");
    auto& player = PlayerKernalData::GetInstance();
    for (const int dish : {7, 8, 9}) player.dicDevelopFoodsLev[0][dish] = 1;
    // The settings, the environment node and the developed dishes are in place before the shop is
    // made. Only after this call does dicShops hold restaurant 0, and the at below would throw
    // without it.
    AI_Helper::UpdateShop(*LuaFW::LuaHelper::GetInstance().GetLuaEnv(), 0, 1);
    shop = SysDefine::dicShops.at(0);
    director = shop->aiManager;
    // Place codes and guest numbers start afresh with the new shop, but the furniture counter runs
    // on.
    places.clear();
    lastGuest = 0;
  }
  void TearDown() override {
    SysDefine::_environment->Destroy();
    PlayerKernalData::ResetPlayerData();
    SmallGame::TearDown();
  }

  /// Tables by their seats.
  void Place(const std::vector<int>& tables, bool queueMoves = false) {
    // Each table gets a Lua row of its own, and the number of entries in its sit list is the
    // number of seats. The row, its entry in dicPosToFurnitureOrder and the piece in use must all
    // be there before AddFurniture is called.
    for (const int seats : tables) {
      const std::string id = std::to_string(++furniture);
      // The first table stands at 201 + 0, written "0201", the second at "0202". A tenth would
      // come to "0210", which is a place of the queue, so a test should stay below that.
      const std::string place = std::to_string(201 + places.size()).insert(0, "0");
      places.push_back(place);
      LuaFW::LuaHelper::GetInstance().DoString(
          "furniture" + id + " = { sit_pos_index = '" + place +
              "', sit = {}, sit_direction = { 1, 1, 1, 1 }," +
              "order_pos = { '0606' }, gold_pos = '0606', leave_pos = { '0606', '0606', '0606', '0606' } }" +
              "for i = 1, " + std::to_string(seats) + " do furniture" + id + ".sit[i] = '0808' end",
          "table");
      shop->dicPosToFurnitureOrder[place] = id;
      PlayerKernalData::GetInstance().dicUserFurniture[0][place].usingFurni = 1;
      director->AddFurniture(place, queueMoves);
    }
  }
  /// A group that stands at the gate.
  CustomerController& Arrive(int size) {
    // People are numbered on from 1, one number for each member, so after groups of 2 and 3
    // lastGuest is 5. That finds the last member, and from there the leader. Emitting the arrival
    // spares the walk to the gate. A test that creates people in another way must move lastGuest
    // on, or the next lookup hits the wrong person or throws.
    director->GenerateNextCustomerGroup(size, {"0101", "0102", "0103", "0104"}, {}, true);
    auto& leader = *director->customerMap.at(lastGuest += size)->data()->leader;
    leader.message->Emit(AI_Define::MSG_ARRIVE_ENTRANCE, &leader);
    return leader;
  }
  template <class State>
  static bool Is(const CustomerController& customer) {
    // Looks at the state object the customer has at this moment; a class derived from State would
    // count as well.
    return dynamic_cast<State*>(customer.stateHandle->state.get()) != nullptr;
  }
  /// Sits down and orders a dish for each.
  CustomerController& Order(int size, int dish) {
    // With a single dish on the list the choice is fixed, so a group of 2 adds 2 to the demand for
    // it. A table must be free for the group, since the messages that follow are those of guests
    // who have reached one.
    PlayerKernalData::GetInstance().lisDevelopFoods[0] = {dish};
    auto& leader = Arrive(size);
    leader.message->Emit(AI_Define::MSG_ARRIVE_FURNITURE, &leader);
    leader.message->Emit(AI_Define::MSG_GENERATE_ORDER, &leader);
    return leader;
  }
  void EmployWaiter(int card) {
    PlayerKernalData::GetInstance().StaffMap[0][3] = {card};
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_ADJUST_CARD_WORK);
  }
  void Employ(std::vector<std::int32_t> cooks) {
    PlayerKernalData::GetInstance().StaffMap[0][2] = std::move(cooks);
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_ADJUST_CARD_WORK);
    // Cooks draw on the same numbers as guests. This adds all who are employed now, which fits
    // only if they are all new: after a call that keeps somebody, lastGuest is too high for
    // another Arrive.
    lastGuest += static_cast<int>(director->GetAllCookMap().size());
  }
  void ToMake(const Model::IdMap<std::int32_t>& dishes) {
    // dicFoodMakeList counts dishes until they are finished, dicUnassiMakeList only those that no
    // cook has taken up yet. With nobody at work the two are equal.
    shop->dicFoodMakeList = shop->dicUnassiMakeList = dishes;
  }
  std::string Cooking() const {
    std::string dishes;
    // Gives one entry for each cook in the order of the map, so "77" means two cooks at dish 7 and
    // "-" one who has nothing to do.
    for (const auto& [card, cook] : director->GetAllCookMap())
      dishes += cook->data()->food ? std::to_string(cook->data()->food->id) : "-";
    return dishes;
  }
  /// What the server says to an order.
  static void Answer(int result, int shopId) {
    Network::S2C_CookedFoodConsume record;
    record.Result = result;
    record.ShopId = shopId;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_COOKED_FOOD_CONSUME,
                                     std::make_shared<UIFW::KeyValuesUpdate>("", record));
  }
  std::vector<Node*> People(const std::string& tag) const {
    std::vector<Node*> people;
    for (int i = 0; i < shop->NPC_ParentNode->ChildCount(); ++i)
      if (auto& person = shop->NPC_ParentNode->Child(i); person.tag == tag) people.push_back(&person);
    return people;
  }
  static std::string Text(const Model::IdMap<std::int32_t>& dishes) {
    std::string text;
    for (const auto& [dish, portions] : dishes)
      text += std::to_string(dish) + ":" + std::to_string(portions) + " ";
    return text;
  }
  static std::string Sent() {
    auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
    // Reading also empties the list, so a bare call to Sent in a test drops what was sent before
    // the part that matters. When nothing was ever sent the global is nil, and an empty text comes
    // back.
    lua.Run("function take() local all = sent or '' sent = '' return all end");
    return lua.Function<std::string()>("take")();
  }

  std::shared_ptr<Model::ShopData> shop;
  Engine::Ref<AIManager> director;
  std::vector<std::string> places;
  int lastGuest = 0;
  inline static int furniture = 0;  // rows are remembered
};

TEST_F(DirectorTest, AtTheGateAGroupTakesTheFirstTableThatSuitsIt) {
  // The table that each of the groups gets, "q" for the queue.
  struct Case {
    std::vector<int> tables, groups;
    const char* taken;
  };
  // A group needs a table size that the room has for it: three people ask for four seats, and one
  // person asks for a single seat. If that size exists but is taken, any larger free table will
  // do. In the second case single guests therefore fill all three tables, and the fourth one
  // queues.
  const Case cases[] = {
      {{1, 2, 4}, {2, 1, 4, 3}, "213q"},
      {{2, 1, 4}, {1, 1, 1, 1}, "123q"},
      {{2, 4}, {1}, "q"},      // there is no table for one
      {{2, 2}, {3}, "q"},      // nor for four
      {{4, 2}, {2, 2}, "12"},  // in the order in which the sizes were first seen
  };
  for (const Case& c : cases) {
    Place(c.tables);
    std::string taken;
    for (const int size : c.groups) {
      auto& leader = Arrive(size);
      const auto& table = leader.data()->furniture;
      EXPECT_EQ(Is<CustomerToFurniture>(leader), table != nullptr);
      EXPECT_EQ(Is<CustomerLineUp>(leader), table == nullptr);
      // Tables are told apart by their place code; its position in places, counted from 1, becomes
      // the digit in the text.
      const auto place = table ? std::ranges::find(places, table->staticData->sit_pos_index) : places.end();
      taken += table ? std::to_string(place - places.begin() + 1) : "q";
    }
    EXPECT_EQ(taken, c.taken);
    // The next case needs an empty room. SetUp runs after the last case too, so the TearDown of
    // the test framework finds a restaurant to take down.
    TearDown();
    SetUp();
  }
}

TEST_F(DirectorTest, AFreeTableGoesToTheGroupThatFillsItBest) {
  struct Case {
    std::vector<int> queue;
    int seats;
    int chosen;  // -1: nobody
  };
  // The largest group that fits is chosen, and among equals the one that came first: with 3, 2, 3
  // waiting for four seats it is the first. A group that is too large is passed over, and a single
  // guest may have a table for four if nobody else waits.
  const Case cases[] = {
      {{3, 2, 4}, 4, 2}, {{3, 2, 3}, 4, 0}, {{1, 2, 1}, 2, 1}, {{4, 3}, 2, -1}, {{1}, 4, 0}};
  for (const Case& c : cases) {
    std::vector<CustomerController*> leaders;
    for (const int size : c.queue) leaders.push_back(&Arrive(size));
    // The groups came while there was no table at all, so they all stand in the queue. The true
    // lets the new table call one of them at once.
    Place({c.seats}, true);
    for (std::size_t i = 0; i < leaders.size(); ++i)
      EXPECT_EQ(Is<CustomerDequeue>(*leaders[i]), static_cast<int>(i) == c.chosen) << i;
    TearDown();
    SetUp();
  }
}

TEST_F(DirectorTest, WhoHasWaitedLongGetsTheTableAndTheDishesFirst) {
  constexpr double longAgo = -1000;
  auto &three = Arrive(3), &four = Arrive(4);
  // Set back far enough, the waiting time outweighs the better fit.
  three.data()->queuedSince = longAgo;
  Place({4}, true);
  EXPECT_TRUE(Is<CustomerDequeue>(three));
  EXPECT_FALSE(Is<CustomerDequeue>(four)) << "though they would fill it";

  // The function is named before the restaurant is built anew. The table of names is static and
  // survives TearDown, which is why the test clears it at its end.
  SysDefine::funcConstIds["makeFoodAuto"] = "functionCook";
  TearDown();
  SetUp();
  Place({2, 1});
  // The older order needs two of dish 7 and the newer one needs one. With a single dish in stock
  // only the newer order could be served, but the long wait of the older one holds the dish back.
  // With two in stock the older order can be filled.
  Order(2, 7).data()->order->time = longAgo;
  Order(1, 7);
  Employ({2});
  EmployWaiter(1);
  Sent();
  auto& stock = PlayerKernalData::GetInstance().DicMaterials;
  stock = {{7, 1}};
  Steps(2);
  EXPECT_EQ(Sent().find("1055"), std::string::npos) << "the only dish is kept for the older order";
  stock = {{7, 2}};
  Steps(2);
  EXPECT_NE(Sent().find("1055"), std::string::npos);
  SysDefine::funcConstIds.clear();
}

TEST_F(DirectorTest, TheQueueIsLimitedAndItsEndIsHidden) {
  Arrive(4);
  Arrive(4);
  // The two groups before make 8 people. Three more would be 11, over the limit of 10, so they
  // leave; the two who come next make exactly 10 and may stay.
  auto& tooMany = Arrive(3);
  EXPECT_TRUE(Is<CustomerLeave>(tooMany));
  auto& last = Arrive(2);
  EXPECT_TRUE(Is<CustomerLineUp>(last));
  int shown = 0;
  for (const auto& [identity, customer] : director->customerMap) {
    if (!Is<CustomerLineUp>(*customer)) continue;
    // Each member reports the end of the walk, not only the leader. Of the ten in the queue only
    // three have a place of their own, and the others must not be drawn.
    customer->message->Emit(AI_Define::MSG_FINISH_LINE_UP, customer);
    shown += customer->IsShowModel();
  }
  EXPECT_EQ(shown, 3);

  // Two groups walk up: the one that leaves, and those behind it as far as there are places.
  Place({4}, true);
  Place({4}, true);  // only one leaves at a time
  int leaving = 0, movingUp = 0;
  for (const auto& [identity, customer] : director->customerMap) {
    leaving += Is<CustomerDequeue>(*customer);
    movingUp += Is<CustomerLineUp>(*customer);
    const bool walks = Is<CustomerDequeue>(*customer) || Is<CustomerLineUp>(*customer);
    EXPECT_TRUE(customer->IsShowModel() || !walks);
  }
  // These are people, not groups: the four of the first group go to the table, and three of the
  // six who remain walk up to the three places.
  EXPECT_EQ(leaving, 4);
  EXPECT_EQ(movingUp, 3);
}

TEST_F(DirectorTest, CooksMakeWhatTheOldestOrderLacksThenTheDearest) {
  Place({1, 1, 1});
  Order(1, 7);
  Order(1, 9);
  struct Case {
    Model::IdMap<std::int32_t> toMake, stock;
    const char* made;
  };
  // The order for 7 is older than the one for 9. With nothing in stock 7 is made; with a 7 in
  // stock the order for 9 is the first that lacks something. When the tables lack nothing, price
  // decides, and 8 and 9 both cost 50. In the last case 9 is missing but not queued, so the cook
  // takes what there is.
  const Case cases[] = {
      {{{8, 1}, {9, 1}, {7, 1}}, {}, "7"},
      {{{8, 1}, {9, 1}, {7, 1}}, {{7, 1}}, "9"},
      {{{7, 1}, {8, 1}, {9, 1}}, {{7, 1}, {9, 1}}, "8"},  // of the two dearest the one queued first
      {{{7, 2}}, {{7, 1}}, "7"},
  };
  for (const Case& c : cases) {
    PlayerKernalData::GetInstance().DicMaterials = c.stock;
    // The cook of the case before must go first. Dismissing him puts his unfinished dish back into
    // the lists, and ToMake then overwrites them.
    Employ({});
    ToMake(c.toMake);
    Employ({1});
    EXPECT_EQ(Cooking(), c.made);
  }
}

TEST_F(DirectorTest, TheKitchenCountsWhatIsInWork) {
  Place({2});
  Order(2, 7);
  EXPECT_EQ(shop->dicFoodDemand.at(7), 2);
  EXPECT_EQ(shop->dicCustomerOrder.at(7).size(), 2u);
  // Three are to be made and two cooks take one each, so one is left unassigned. The total stays
  // 3, as nothing is finished yet.
  ToMake({{7, 3}});
  Employ({1, 2});
  EXPECT_EQ(Cooking(), "77");
  EXPECT_EQ(shop->dicUnassiMakeList.at(7), 1);
  EXPECT_EQ(shop->dicFoodMakeList.at(7), 3);

  Employ({2, 1});  // the same people
  EXPECT_EQ(shop->dicUnassiMakeList.at(7), 1);
  Employ({1});  // what two had begun is free again, and one takes it up
  EXPECT_EQ(shop->dicUnassiMakeList.at(7), 2);

  const auto cook = director->GetAllCookMap().at(1);
  Sent();
  cook->message->Emit(AI_Define::MSG_MAKE_FOOD_COMPLETED, cook);
  EXPECT_EQ(Sent(), "1054 ");
  // Only now does the total fall, from 3 to 2. The dish is in stock at once, without an answer
  // from the server.
  EXPECT_EQ(shop->dicFoodMakeList.at(7), 2);
  EXPECT_EQ(PlayerKernalData::GetInstance().DicMaterials.at(7), 1);
}

TEST_F(DirectorTest, WhoHasBeenReplacedHearsNothingMore) {
  Place({1});
  Employ({1});
  // No step is run between the change of cooks and the order, so nothing that waits for the next
  // frame has been done when the messages go out.
  Employ({2});
  Order(1, 7);  // in the same frame
  EXPECT_TRUE(Arrive(1).data()->order == nullptr);
  int ordered = 0;
  for (const auto& [identity, customer] : director->customerMap)
    ordered += customer->data()->order != nullptr;
  EXPECT_EQ(ordered, 1);
}

TEST_F(DirectorTest, AScriptDecidesWhatIsMade) {
  LuaFW::LuaHelper::GetInstance().DoString(R"(
    hotfix(native.Control.AIManager, 'GetNextMakeFood', function()
      local food = native.Model.IFood()
      food.id, food.time = 8, 60
      return food
    end))",
                                           "script");
  ToMake({{7, 1}, {8, 1}});
  Employ({1});
  EXPECT_EQ(Cooking(), "8");
  // Passing nil takes the hook off, so that later tests get the native choice again.
  LuaFW::LuaHelper::GetInstance().DoString("hotfix(native.Control.AIManager, 'GetNextMakeFood', nil)",
                                           "script");
}

TEST_F(DirectorTest, ARefusedOrderMakesTheGameAskForTheStock) {
  Sent();
  Answer(0, 3);
  EXPECT_EQ(Sent(), "") << "another restaurant's";
  Answer(1, 0);
  EXPECT_EQ(Sent(), "1022 ") << "nothing was asked for";
  // After 240 steps the game still waits for the answer; by 360 it has asked a second time. The
  // backpack message counts as the answer and ends the asking.
  Steps(4 * 60);
  EXPECT_EQ(Sent(), "");
  Steps(2 * 60);
  EXPECT_EQ(Sent(), "1022 ") << "again, since no answer came";
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_BACKPACK);
  Steps(6 * 60);
  EXPECT_EQ(Sent(), "");
}

TEST_F(DirectorTest, MissingDishesAreQueuedAndTheVisitorsComeFirst) {
  SysDefine::funcConstIds["makeFoodAuto"] = "functionCook";
  struct Case {
    int visitorWants;  // a row of take_out, 0 for none
    Model::IdMap<std::int32_t> stock, queued;
    const char *toMake, *first;
  };
  // What is queued covers the tables and the visitor together, less what is in stock. In the
  // fourth case the guests want 2 and the visitor 3 of dish 7, so the one already queued becomes
  // 5. In the fifth the visitor wants 3 of dish 8 and one is there, so 2 are queued, and the cook
  // begins with those. There is no row take_out9, so the last case counts the tables alone.
  const Case cases[] = {
      {0, {}, {}, "7:2 ", "7"},           {0, {{7, 1}}, {}, "7:1 ", "7"},
      {0, {{7, 2}}, {}, "", "-"},         {1, {}, {{7, 1}}, "7:5 ", "7"},  // for the guests and the visitor
      {2, {{8, 1}}, {}, "7:2 8:2 ", "8"}, {9, {}, {}, "7:2 ", "7"},        // what the tables lack
  };
  for (const Case& c : cases) {
    TearDown();
    SetUp();
    Place({2});
    auto& player = PlayerKernalData::GetInstance();
    // With plenty in stock the order itself queues nothing. The stock of the case is set only
    // afterwards.
    player.DicMaterials = {{7, 9}};
    Order(2, 7);
    player.DicMaterials = c.stock;
    ToMake(c.queued);
    const auto event = std::make_shared<Model::IBusiness_event>();
    event->event_type = 1;
    event->event_cost = {c.visitorWants};
    // The visitor belongs to restaurant 0, the one under test; event_cost holds the number of his
    // take_out row.
    player.businessEventAIIndex = 0;
    player.businessEventState.currentEvent = c.visitorWants ? event : nullptr;
    shop->isFever = true;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_ORDER);
    EXPECT_EQ(Text(shop->dicFoodMakeList), Text(c.queued)) << "nothing is queued during a rush";
    shop->isFever = false;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_ORDER);
    const std::string what = std::to_string(&c - cases);
    EXPECT_EQ(Text(shop->dicFoodMakeList), c.toMake) << what;
    EXPECT_EQ(Text(shop->dicUnassiMakeList), c.toMake) << what;
    Employ({1});
    EXPECT_EQ(Cooking(), c.first) << what;
  }
  SysDefine::funcConstIds.clear();
}

TEST_F(DirectorTest, AnOrderIsServedAsSoonAsItsOwnDishesAreThere) {
  Place({2, 1});
  Order(2, 7);
  Order(1, 8);
  EmployWaiter(1);
  auto& stock = PlayerKernalData::GetInstance().DicMaterials;
  // The older order needs two of dish 7 and gets nothing yet, while the single 8 is enough for the
  // newer one. Neither order is old enough here for dishes to be kept back.
  stock = {{7, 1}, {8, 1}};
  Sent();
  Steps(2);
  EXPECT_EQ(Sent(), "1055 ");
  // The server's yes takes the dishes out of the stock and the order out of the demand.
  Answer(1, 0);
  EXPECT_EQ(stock.at(7), 1);
  EXPECT_EQ(stock.at(8), 0) << "the newer order, for the older one lacks a dish";
  EXPECT_EQ(shop->dicFoodDemand.at(7), 2);
  EXPECT_EQ(shop->dicFoodDemand.at(8), 0);
  EXPECT_TRUE(shop->dicCustomerOrder.at(8).empty());
  stock = {{7, 2}};
  Steps(2);
  EXPECT_EQ(Sent(), "") << "the waiter is busy";
}

TEST_F(DirectorTest, FriendsLeaveTips) {
  auto& lua = LuaFW::LuaHelper::GetInstance();
  lua.DoString("hotfix(native.Control.AIManager, 'DropGold', function(_, gold) tip = gold end)", "test");
  SysDefine::feverTipRate = Setting({100});
  SysDefine::feverTipAddRate = Setting({30});
  struct Case {
    int friendship;  // 0: a stranger
    bool rush;
    float tip;
  };
  // A friendship adds its values to those of the customer. With the first, the chance is 60 + 40 =
  // 100 percent and the share 10 + 15 = 25, so the tip is 20 * (0.25 + 0.5) = 15. With the second,
  // the chance is 60 - 60 = 0, and its share of 90 is of no use. A rush gives even strangers a
  // tip, by its own chance of 100 and share of 30, which makes 16.
  for (const Case& c : {Case{0, false, 0}, Case{1, false, 20 * (0.25f + 0.5f)}, Case{2, false, 0},
                        Case{0, true, 20 * (0.3f + 0.5f)}}) {
    Place({1});
    Order(1, 7);
    EmployWaiter(1);
    auto& player = PlayerKernalData::GetInstance();
    player.DicMaterials = {{7, 1}};
    if (c.friendship != 0) player.DicCustomer[1] = c.friendship;
    Steps(2);
    Answer(1, 0);
    shop->isFever = c.rush;
    const auto waiter = People(SysDefine::TAG_WAITER).at(0)->Get<WaiterController>();
    // This is the 0.5 in the expected tips: the 500 of the waiter is added to the share of the
    // guest.
    waiter->data()->attributtion = {{3, 500}};
    // If DropGold is not called, the test reads this 0 and not the tip of the case before.
    lua.DoString("tip = 0", "test");
    waiter->message->Emit(AI_Define::MSG_ARRIVE_FOOD_DELIVERY, waiter);
    EXPECT_FLOAT_EQ(lua.GetLuaEnv()->Globals().Get<float>("tip"), c.tip) << c.friendship << c.rush;
    TearDown();
    SetUp();
  }
  lua.DoString("hotfix(native.Control.AIManager, 'DropGold', nil)", "test");
}

TEST_F(DirectorTest, ARushHoldsBackEverybodyUntilItStarts) {
  Place({1});
  // Adds a stall for buyers beside the table, with item 5 in use there. Its row is furniture_sale,
  // and it stands outside the places that Place gives out.
  shop->dicPosToFurnitureOrder["0404"] = "_sale";
  PlayerKernalData::GetInstance().dicUserFurniture[0]["0404"].usingFurni = 5;
  director->AddFurniture("0404", false);
  Steps(1);
  struct Case {
    const char* message;
    int shopId;
    std::size_t guests, later, buyers;  // at once, and in the next step
  };
  // The cases build on each other, with no new restaurant between them. A message for restaurant 3
  // changes nothing here. The announcement empties the room and keeps it empty, the start lets a
  // guest and a buyer in with the next step, and the end clears the room again, after which only a
  // guest comes.
  const Case cases[] = {
      {SysDefine::MSG_BEGIN_FEVER, 3, 1, 1, 0}, {SysDefine::MSG_BEGIN_FEVER, 0, 0, 0, 0},
      {SysDefine::MSG_START_FEVER, 3, 0, 0, 0}, {SysDefine::MSG_START_FEVER, 0, 0, 1, 1},
      {SysDefine::MSG_END_FEVER, 3, 1, 1, 1},   {SysDefine::MSG_END_FEVER, 0, 0, 1, 0},
  };
  for (const Case& c : cases) {
    UIFW::MessageCenter::SendMessage(c.message, std::make_shared<UIFW::KeyValuesUpdate>("", c.shopId));
    EXPECT_EQ(director->customerMap.size(), c.guests) << c.message << c.shopId;
    Steps(1);
    EXPECT_EQ(director->customerMap.size(), c.later) << c.message << c.shopId;
    EXPECT_EQ(People(SysDefine::TAG_CUSTOMER_SALE).size(), c.buyers) << c.message << c.shopId;
  }
}

TEST_F(DirectorTest, TheBusTellsOfMistakes) {
  Place({1});
  auto& bus = *Arrive(1).message;
  const auto logged = [](const char* text) { return Logged().find(text) != std::string::npos; };
  // Drops what the arrival may have logged, so that the silence checked next is that of the
  // unknown event.
  Logged();
  bus.Emit("nobody has ever heard this");
  EXPECT_EQ(Logged(), "");
  const AIMessage::CallBack hear = [](auto&&...) {};
  bus.Off("Closing", hear);
  EXPECT_TRUE(logged("没有该类型事件Closing"));
  // Once the only listener is gone, the event is still known to the bus but has nobody to hear it.
  // Emitting it is then logged, unlike an event that was never registered.
  bus.On("Closing", hear);
  bus.Off("Closing", hear);
  bus.Emit("Closing");
  EXPECT_TRUE(logged("广播事件错误:事件Closing"));
  bus.Emit(AI_Define::MSG_ARRIVE_ENTRANCE);  // who?
  EXPECT_TRUE(logged("广播事件错误:事件ArriveEntrance"));
}

TEST_F(DirectorTest, OneGroupAfterTheOtherPaysTheCashier) {
  auto& player = PlayerKernalData::GetInstance();
  player.SetTimestamp(1000);
  SysDefine::mainGuideGroupMisc = Setting({1});  // nobody else comes
  SysDefine::comfortDialogueTimeMisc = SysDefine::miscDropExpTime = Setting({300});
  SysDefine::goldGuideBeginMisc = Setting({});
  SysDefine::offlineMinTime = Setting({60});
  SysDefine::goldGuideEndMisc = Setting({5});
  SysDefine::goldGuideIntervalMisc = Setting({3, 2});
  SysDefine::goldItem = std::make_shared<Model::IItem>();
  Place({2, 1, 1});
  // The elements of a braced list are evaluated from left to right, so the groups sit down and
  // order in this order. They owe 2 * 20 = 40, 50 and 50.
  CustomerController* groups[] = {&Order(2, 7), &Order(1, 8), &Order(1, 9)};
  for (auto* leader : groups) leader->message->Emit(AI_Define::MSG_FINISH_MEAL, leader);
  Steps(2);
  EXPECT_FALSE(Is<CustomerCheckout>(*groups[0])) << "nobody is at the till";

  player.StaffMap[0][4] = {1, 2};
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_ADJUST_CARD_WORK);
  Sent();
  struct Case {
    int now;
    const char* sent;
    float gold;
  };
  // 1074 goes out again only when 300 have passed since it was last sent: 1299 is one short, 1300
  // is enough. 1088 goes out with each payment.
  const Case cases[] = {{1000, "1074 1088 ", 40}, {1299, "1088 ", 50}, {1300, "1074 1088 ", 50}};
  for (std::size_t i = 0; i < std::size(cases); ++i) {
    player.SetTimestamp(cases[i].now);
    Steps(1);
    // Only one group may be on its way to the till. The next is called in the step after the one
    // before has paid.
    for (std::size_t k = 0; k < std::size(groups); ++k) EXPECT_EQ(Is<CustomerCheckout>(*groups[k]), k == i);
    groups[i]->message->Emit(AI_Define::MSG_ARRIVE_CHECKOUT_POINT, groups[i]);
    EXPECT_EQ(Sent(), cases[i].sent);
    EXPECT_EQ(shop->lisGolds.at(i)->goldNum, cases[i].gold);
    EXPECT_TRUE(Is<CustomerLeave>(*groups[i]));
  }

  // The hand points at the oldest coins, until the player has grown.
  EXPECT_EQ(shop->guideGold, shop->lisGolds[0]);
  // Kept now, because the coins that are taken leave the list and the others move up.
  const auto next = shop->lisGolds[1];
  shop->lisGolds[0]->GoldStolen();
  EXPECT_EQ(shop->guideGold, next);
  player.Level = 5;
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPGRADE_LEVEL);
  // One more heap of coins is left after this, but level 5 is the end set in goldGuideEndMisc, so
  // the hand doesn't go on to it.
  shop->lisGolds[0]->GoldStolen();
  EXPECT_FALSE(shop->guideGold);
}

TEST_F(DirectorTest, TheCashierShowsWhatWasEarnedMeanwhile) {
  auto& player = PlayerKernalData::GetInstance();
  SysDefine::offlineMinTime = Setting({60});
  SysDefine::offlineFunc = std::make_shared<Model::IFunction>();
  SysDefine::offlineFunc->lvl_limit = 3;
  // Time away and level lie exactly on their limits, so the bubble must already show when the
  // cashier is employed.
  player.OfflineReward.offlineTime = 60;
  player.Level = 3;
  player.StaffMap[0][4] = {1};
  UIFW::UI_Define::AI_DialogueRoot = SysDefine::_environment;
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_ADJUST_CARD_WORK);
  const auto bubble = SysDefine::_environment->Find("AI_RevenueDialogue(Clone)");
  ASSERT_TRUE(bubble);
  EXPECT_TRUE(bubble->IsActive());
  struct Case {
    int away, level;
    bool rush, shown;
  };
  // Being away for at least 60, having level 3 and there being no rush must all hold. Each refusal
  // in the list breaks just one of the three.
  for (const Case& c : {Case{59, 3, false, false}, Case{60, 3, false, true}, Case{60, 2, false, false},
                        Case{99, 9, false, true}, Case{99, 9, true, false}}) {
    player.OfflineReward.offlineTime = c.away;
    player.Level = c.level;
    shop->isFever = c.rush;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPDATE_OFFLINE_REVENUE);
    EXPECT_EQ(bubble->IsActive(), c.shown) << c.away << " " << c.level << " " << c.rush;
  }
}

TEST_F(DirectorTest, AnOrderGoesBackWhenItsWaiterIsReplaced) {
  Place({2});
  Order(2, 7);
  EmployWaiter(1);
  PlayerKernalData::GetInstance().DicMaterials[7] = 2;
  Steps(2);
  Answer(1, 0);
  // The waiter has the dishes, so the order no longer counts as demand. Replacing him before he
  // has delivered must bring back both dishes and both guests' orders.
  EXPECT_EQ(shop->dicFoodDemand.at(7), 0);
  int told = 0;
  UIFW::MessageCenter::AddMsgListener(SysDefine::MSG_UPDATE_ORDER, [&](const UIFW::Payload&) { ++told; });
  EmployWaiter(2);
  EXPECT_EQ(shop->dicFoodDemand.at(7), 2);
  EXPECT_EQ(shop->dicCustomerOrder.at(7).size(), 2u);
  // Employing the same waiter again changes nothing, so the listener has been told only of the
  // first change.
  EmployWaiter(2);
  EXPECT_EQ(told, 1);
}

TEST_F(DirectorTest, InALargerRoomEverybodyGoesOnWhereHeWas) {
  Place({1, 1, 1, 1});
  // The guests are brought to different points of their visit: one has sat down but not ordered,
  // one waits for a dish, one has been served. The same controllers are looked at after the
  // rebuilding, so they have to be kept and not made anew.
  auto& choosing = Arrive(1);
  choosing.message->Emit(AI_Define::MSG_ARRIVE_FURNITURE, &choosing);
  auto &waiting = Order(1, 7), &served = Order(1, 7);
  served.data()->order = std::make_shared<Global::Order>();  // one that a waiter has taken
  served.data()->order->food = std::make_shared<Model::IFood>();
  Order(1, 9);
  std::vector<CustomerController*> queue;
  for (int i = 0; i < 5; ++i) queue.push_back(&Arrive(1));
  // Somebody who only walks past is the tenth person, after four at the tables and five in the
  // queue.
  director->GenerateNextCustomerGroup(1, {"0101"}, {"0114"}, false);
  EXPECT_EQ(director->customerMap.size(), 10u);

  // Without this entry the rebuilt room has no fourth table. Its guest has to go, and the demand
  // for dish 9 with him, which together with the passer-by leaves 8 of the 10.
  shop->dicPosToFurnitureOrder.erase(places.back());  // the last to order finds no table
  UIFW::MessageCenter::SendMessage(SysDefine::MSG_UPGRADE_SHOP_FINISH,
                                   std::make_shared<UIFW::KeyValuesUpdate>("", 0));
  EXPECT_TRUE(Is<CustomerOrder>(choosing));
  EXPECT_TRUE(Is<CustomerSit>(waiting));
  EXPECT_TRUE(Is<CustomerHaveMeal>(served));
  EXPECT_EQ(director->customerMap.size(), 8u) << "who walked past is gone, too";
  EXPECT_EQ(shop->dicFoodDemand.at(9), 0);
  // There are three places for five groups, so the fourth and fifth stand hidden on the last one.
  const char* slots[] = {"0212", "0211", "0210", "0210", "0210"};
  for (std::size_t i = 0; i < queue.size(); ++i) {
    EXPECT_TRUE(Is<CustomerIdle>(*queue[i]));
    EXPECT_EQ(queue[i]->dataBase->currentMapNode, shop->dicMapNode.at(slots[i])) << i;
    EXPECT_EQ(queue[i]->IsShowModel(), i < 3) << i;
  }
}

TEST_F(DirectorTest, AGroupIsAskedInOnlyWhenThereIsRoom) {
  struct Case {
    std::vector<int> tables;
    int queued, size, luck;  // in percent
    bool hasLearnt, comes;
  };
  // A luck of 100 succeeds and one of -1 fails, but a player who is still learning succeeds even
  // with -1. One person can't be asked in where the only table has two seats. In the queue 8 + 3
  // is over the limit of 10, while 7 + 3 just reaches it.
  const Case cases[] = {
      {{2}, 0, 2, 100, true, true},  {{2}, 0, 2, -1, true, false},  {{2}, 0, 2, -1, false, true},
      {{2}, 0, 1, 100, true, false}, {{4}, 8, 3, 100, true, false}, {{4}, 7, 3, 100, true, true},
  };
  // Made outside the environment node and used through all the cases, so TearDown doesn't remove
  // it and the test destroys it at the end.
  auto& map = Node::Create("map").Add<DragZoom>();
  for (const Case& c : cases) {
    Place(c.tables);
    SysDefine::solicitSuccRate = Setting({c.luck});
    SysDefine::mainGuideGroupMisc = c.hasLearnt ? Setting({}) : Setting({1});
    // The only table has four seats, and none is there for one, so these guests stay in the queue.
    for (int i = 0; i < c.queued; ++i) Arrive(1);
    director->GenerateNextCustomerGroup(c.size, {"0101", "0102", "0103", "0104"}, {"0114"}, false);
    auto& guest = *director->customerMap.at(lastGuest += c.size);
    Sent();
    map.ManualCustomerConsume(guest);
    const std::string what = std::to_string(&c - cases);
    EXPECT_EQ(guest.CheckConsume(), !c.comes) << what;
    EXPECT_EQ(Sent(), c.comes ? "1085 " : "") << what;
    map.ManualCustomerConsume(guest);
    EXPECT_EQ(Sent(), "") << "asked twice, " << what;
    TearDown();
    SetUp();
  }
  map.GetNode().Destroy();
}

TEST_F(DirectorTest, ARichManPaysByTheCheapestDish) {
  LuaFW::LuaHelper::GetInstance().DoString(
      "hotfix(native.Control.AIManager, 'PayAtOnce', function(_, coins) paid = coins end)"
      "function take_paid() return paid end",
      "script");
  struct Case {
    int percent, coins;
    bool hasDishes = true;
  };
  // The cheapest developed dish costs 20, so 50 percent is 10 coins and 250 percent is 50. For 33
  // percent the 6.6 is cut down to 6. Without dishes there is no price, and he pays 0.
  for (const Case& c : {Case{50, 10}, Case{33, 6}, Case{250, 50}, Case{50, 0, false}}) {
    const auto row = std::make_shared<Model::INPC>();
    row->type = 2;
    row->prefab = "Person";
    row->born_pos = row->enter_path = row->path = row->exit_path = {"0101"};
    // The first number is how many taps he takes: after the second he leaves.
    row->value = {2, c.percent, 100};
    row->time = 60;
    const auto npc = std::make_shared<Model::NPCData>(row);
    npc->spawnTime = PlayerKernalData::GetInstance().Timestamp();
    const auto comes = std::make_shared<UIFW::KeyValuesUpdate>(nullptr, npc);
    // The message holds the same NPCData object, so changing shopId afterwards also changes what
    // the second sending carries.
    npc->shopId = 3;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_SPAWN_NPC, comes);
    EXPECT_TRUE(shop->NPC_ParentNode->GetInChildren<RichManController>().empty()) << "another restaurant's";
    npc->shopId = 0;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_SPAWN_NPC, comes);
    if (!c.hasDishes) PlayerKernalData::GetInstance().dicDevelopFoodsLev.clear();
    auto& richMan = *shop->NPC_ParentNode->GetInChildren<RichManController>().at(0);
    EXPECT_FALSE(richMan.CheckCanAttacked());
    // He has to get through his path first and can't be tapped before; with a single point for all
    // his ways one step is enough.
    Steps(1);
    EXPECT_TRUE(richMan.CheckCanAttacked());
    richMan.BeAttacked();
    EXPECT_EQ(LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Function<double()>("take_paid")(), c.coins);
    EXPECT_TRUE(richMan.CheckCanAttacked());
    richMan.BeAttacked();
    EXPECT_TRUE(dynamic_cast<RichManLeave*>(richMan.stateHandle->state.get())) << "the last tap";
    TearDown();
    SetUp();
  }
  LuaFW::LuaHelper::GetInstance().DoString("hotfix(native.Control.AIManager, 'PayAtOnce', nil)", "script");
}

TEST_F(DirectorTest, AnEventsVisitorWaitsInTheRestaurantThatWasDrawn) {
  shop->map->event_born_pos = {"0101"};
  auto& player = PlayerKernalData::GetInstance();
  player.businessEventState.currentEvent = std::make_shared<Model::IBusiness_event>();
  player.businessEventState.currentEvent->npc = "Person";
  struct Case {
    int drawn;
    bool isRush, comes;
  };
  // The visitor comes only if the index drawn is that of this restaurant and no rush is on.
  for (const Case& c : {Case{0, false, true}, Case{3, false, false}, Case{0, true, false}}) {
    player.businessEventAIIndex = c.drawn;
    shop->isFever = c.isRush;
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_GEN_BUSINESS_EVENT_AI);
    EXPECT_EQ(static_cast<bool>(director->currentBusinessEvent), c.comes);
    if (c.comes) {
      EXPECT_FALSE(director->currentBusinessEvent->CheckIdle()) << "on the way";
      Steps(1);
      EXPECT_TRUE(director->currentBusinessEvent->CheckIdle());
      EXPECT_EQ(director->currentBusinessEvent->dataBase->direction, Model::AIDirection::Left);
    }
    // Clearing works whether or not somebody came, and leaves the next case to start without a
    // visitor.
    UIFW::MessageCenter::SendMessage(SysDefine::MSG_CLEAR_BUSINESS_EVENT_AI);
    EXPECT_FALSE(director->currentBusinessEvent);
  }
}

}  // namespace
}  // namespace Control
