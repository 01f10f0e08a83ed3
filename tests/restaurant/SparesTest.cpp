/*
 * Checks that a Lua script can create a person from native classes, give it a record and replace
 * the methods of its states, and that the AStar walker finds routes and follows them. The fixture
 * lays out the floor and enters its shop as shop 0. A test hands script text to Run or calls the
 * walker directly, and lets Steps carry the states, the search or the walk forward before it
 * compares the outcome.
 */
#include "engine/script/Lua.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/sim/AStar.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

#include "tests/fixtures/SmallGame.hpp"

// What the game doesn't use itself, and keeps for downloaded scripts.

namespace Control {
namespace {

using Engine::Node;
using Global::SysDefine;

/// A floor of six by three; # can't be walked on. Nodes lie a unit apart.
class SparesTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    shop = std::make_shared<Model::ShopData>();
    shop->map = std::make_shared<Model::IMap>();
    SysDefine::dicShops[0] = shop;
    street = Node::Create("street");
    const std::string rows[] = {"......", "####..", "......"};
    for (int x = 1; x <= 3; ++x)
      for (int y = 1; y <= 6; ++y) {
        // Key 0205 is row 2, place 5: its marker lies at x 5 and y 2, its MapNode counts from zero
        // as 1 and 4, and walk_able lists it as the number 205.
        const std::string key = "0" + std::to_string(x) + "0" + std::to_string(y);
        Node& marker = Node::Create(key, street.Get());
        marker.SetLocalPosition({static_cast<float>(y), static_cast<float>(x), 0});
        shop->dicMapPosObj[key] = marker;
        shop->dicMapNode[key] = std::make_shared<Model::MapNode>(x - 1, y - 1, marker, true);
        if (rows[x - 1][static_cast<std::size_t>(y) - 1] == '.') shop->map->walk_able.push_back(x * 100 + y);
      }
  }
  void TearDown() override {
    street->Destroy();
    // The table of shops is global and would otherwise keep this shop beyond the test.
    SysDefine::dicShops.clear();
    SmallGame::TearDown();
  }
  // Control and Model are locals of one call, but globals that a script sets, such as person and
  // told, are still there in the next Run. A failed assert in the script raises an error and so
  // fails the test.
  void Run(const std::string& script) {
    auto& lua = LuaFW::LuaHelper::GetInstance();
    lua.GetLuaEnv()->Globals().Set("street", street);
    EXPECT_NO_THROW(lua.DoString("local Control, Model = native.Control, native.Model " + script, "test"));
  }
  static std::string Joined(const AStar::Route& route) {
    std::string text;
    for (const auto& key : route) text += (text.empty() ? "" : " ") + key;
    return text;
  }

  std::shared_ptr<Model::ShopData> shop;
  Engine::Ref<Node> street;
};

// Init takes only a record of the controller's own kind: NPC04Data leaves data nil, NPC03Data is
// kept. The replaced methods then write into told: 'enter 8', one ' on' for each of the two steps,
// and ' exit' when the next state is set.
TEST_F(SparesTest, AScriptBringsANewKindOfPeople) {
  Run(R"(
    person = native.Engine.Node.Create('somebody', street):Add(Model.NPC03Controller)
    local record = Model.NPC04Data(7)  record.bornPos = '0101'
    person:Init(record, Control.AIMessage())  assert(person.data == nil)
    record = Model.NPC03Data(8)  record.bornPos = '0101'
    person:Init(record, Control.AIMessage())  assert(person.data == record and record.identity == 8)
    told = ''
    hotfix(Control.NPC03State10, 'EnterState', function(self) told = told .. 'enter ' .. self.subject.dataBase.identity end)
    hotfix(Control.NPC03State10, 'UpdateState', function() told = told .. ' on' end)
    hotfix(Control.NPC03State10, 'ExitState', function() told = told .. ' exit' end)
    person.stateHandle:SetNextState(Control.NPC03State10(person)))");
  Steps(2);
  Run(R"(
    person.stateHandle:SetNextState(Control.NPC03State9(person))  -- has nothing of the other's
    assert(told == 'enter 8 on on exit', told)
    assert(Control.RichMan10 and not Control.RichManState10 and Control.CustomerSaleState15))");
}

TEST_F(SparesTest, TheOldWalkerSearchesAndWalks) {
  auto& walker = Node::Create("walker", street.Get()).Add<AStar>();
  struct Case {
    const char *from, *to, *route;
  };
  const Case cases[] = {
      {"0101", "0101", "0101"},
      {"0101", "0103", "0101 0102 0103"},
      {"0101", "0306", "0101 0102 0103 0104 0105 0106 0206 0306"},  // straight on, where both are as near
      {"0101", "0201", ""},                                         // nobody can stand there
  };
  for (const Case& c : cases) {
    bool called = false;
    walker.FindPath(c.from, c.to, shop->map, walker.lisRoute_01, [&] { called = true; });
    Steps(60);
    EXPECT_EQ(Joined(walker.lisRoute_01), c.route);
    EXPECT_FALSE(walker.AI_Calculating);
    // A key has four characters, so a longer text means at least two places. The callback stays
    // out when start and goal are the same and when there is no way.
    EXPECT_EQ(called, std::string_view(c.route).size() > 4);
  }
  // Out of a dead end, over a node that was found from two sides.
  auto usual = std::exchange(shop->map->walk_able, {101, 102, 103, 104, 105, 106, 201, 202, 203, 205, 206});
  // 0205 is a step nearer to the goal, but 0204 is closed and row 3 is missing from this list, so
  // the search has to turn back and go along row 1.
  walker.FindPath("0105", "0202", shop->map, walker.lisRoute_01);
  Steps(60);
  EXPECT_EQ(Joined(walker.lisRoute_01), "0105 0104 0103 0102 0202");
  // The walk below first heads for 0306, which the shorter list doesn't contain.
  shop->map->walk_able = std::move(usual);

  AStar::Route other;
  // The same two places gave a route above, so it is the foreign list that is refused.
  EXPECT_THROW(walker.FindPath("0101", "0103", shop->map, other), std::invalid_argument);

  // A walk leads from posCustomer to bornEndStr, so both are set before the start.
  walker.posCustomer = "0101";
  walker.bornEndStr = "0306";
  walker.StopCurrentBehaviorAndStart(walker.lisRoute_01);
  Steps(3);
  walker.bornEndStr = "0104";  // another way in the middle of the search
  walker.StopCurrentBehaviorAndStart(walker.lisRoute_02);
  Steps(5 * 60);
  EXPECT_TRUE(walker.arriveTarget);
  EXPECT_EQ(walker.posCustomer, "0104");
  // The marker of 0104 lies at x 4; the abandoned goal 0306 would have been at 6.
  EXPECT_EQ(walker.GetNode().WorldPosition().x, 4);
}

}  // namespace
}  // namespace Control
