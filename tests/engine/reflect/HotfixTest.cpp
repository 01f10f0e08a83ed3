#include "engine/reflect/Registry.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/lua/Watchdog.hpp"

#include "tests/engine/sample/Kitchen.hpp"
#include "tests/engine/sample/Lamp.hpp"
#include "tests/fixtures/ScriptFixture.hpp"

// Scripts in place of methods.

using HotfixTest = ScriptTest;

TEST_F(HotfixTest, MethodsAreReplacedAndTheOriginalCalled) {
  Run(R"(
    local menu = Sample.Menu(1)
    local original
    original = hotfix(Sample.Menu, "Open", function(self, page, animated) return 1000 + original(self, page, animated) end)
    is(menu:Open(2, false), 1000 + 2 + 1000 + 1 + 1000)   -- the calls inside the original are replaced again
    hotfix(Sample.Menu, "Open", nil)  is(menu:Open(2, false), 3)
    hotfix(Sample.Menu, "Tax", function(price, rate) return price * 2 end)  is(Sample.Menu.Tax(4), 8)
    hotfix(Sample.Menu, "Title", function() hotfix(Sample.Menu, "Title", nil)  return "once" end)
    is(menu:Title(), "once")  is(menu:Title(), "menu")
    hotfix(Sample.Menu, "Find", function(self, name) return Sample.Dish{id = 99} end, 2)
    is(menu:Find("x").id, 99)  is(menu:Find(2).id, 2)
    hotfix(Sample.Menu, "Find", function(self, newest) return self:Find(2) end, 3)  is(menu:Find(true).id, 2)  is(menu:Find().id, 1)
    local restocked
    hotfix(Sample.Menu, "Restock", function(self, count) restocked = count end)  menu:Restock(5)  is(restocked, 5)
    hotfix(Sample.Larder, "Put", function() end)  local larder = Sample.Larder()  larder:Put(Sample.Dish())  is(#larder.things, 0)
    fails("nothing to replace", hotfix, Sample.Menu, "None", print))");
}

TEST_F(HotfixTest, ConstructorsKeepTheirBasesAndMayCarryOn) {
  Run(R"(
    local inner
    hotfix(Sample.Menu, "new", function(self, pages) inner = self.number  self.money = pages end)
    local menu = Sample.Menu(7)  is(inner, 7)  is(menu.money, 7)  is(#menu.dishes, 0)
    hotfix(Sample.Menu, "new", function(self, pages) return carryOn end)  is(#Sample.Menu(1).dishes, 2))");
}

TEST_F(HotfixTest, AFailingReplacementIsLoggedAndTheMethodRunsOnce) {
  Run(R"(
    hotfix(Sample.Menu, "Tax", function() error("oops") end)
    Sample.Menu.taxed = 0  is(Sample.Menu.Tax(50), 5)  is(Sample.Menu.taxed, 50)
    hotfix(Sample.Menu, "Open", function() return "no number" end)  is(Sample.Menu(1):Open(1, false), 1))");
  EXPECT_NE(logged.find("Menu::Tax"), logged.npos) << logged;
  EXPECT_NE(logged.find("oops"), logged.npos) << logged;
}

TEST_F(HotfixTest, WhatTheOriginalDidIsNotDoneAgainWhenTheScriptFails) {
  Run(R"(
    local menu, other = Sample.Menu(1), Sample.Menu(1)
    local function failing(name, number)
      local original
      original = hotfix(Sample.Menu, name, function(...) original(...) error("after it") end, number)
    end
    failing("Tax")  Sample.Menu.taxed = 0  is(Sample.Menu.Tax(50), 5)  is(Sample.Menu.taxed, 50)
    failing("Restock")  menu:Restock(3)  is(#menu.dishes, 5)
    failing("Buy")  is(menu:Buy(menu.dishes[1]), true)  is(menu.money, 490)
    for _, name in ipairs {"Title", "Fee", "Sum", "Sorted", "Cheapest"} do failing(name) end  failing("Find", 1)
    is(menu:Title(), "menu")  is(menu:Fee().gold, 7)  is(menu:Sum({gold = 1}, {gold = 2}).gold, 3)
    is(menu:Find(2).id, 2)  is(menu:Cheapest(15).id, 2)  is(Sample.Menu.Sorted({3, 1}, {})[1], 1)
    -- What another object did doesn't count for this one.
    local order  order = hotfix(Sample.Menu, "OnOrder", function(self) order(other) error("for another") end)
    menu:OnOrder()  is(menu.number, 2)  is(other.number, 2))");
}

TEST_F(HotfixTest, AScriptForOneClassLeavesTheOthersAlone) {
  Engine::Scene scene;
  Engine::Node& node = Engine::Node::Create("lamps");
  lua.Globals().Set("node", &node);
  Run(R"(
    local lamp, lantern = node:Add(Sample.Lamp), node:Add(Sample.Lantern)
    local original = hotfix(Sample.Lantern, "Switch", function(self, on) return 7 end)
    is(lantern:Switch(true), 7)  is(lantern.lit, false)  is(lamp:Switch(true), 1)  is(original(lantern, true), 1)
    hotfix(Sample.Lamp, "Switch", function() return 8 end)  is(lantern:Switch(true), 7)  is(lamp:Switch(true), 8)
    hotfix(Sample.Lantern, "Switch", nil)  is(lantern:Switch(true), 8)
    hotfix(Sample.Lamp, "Switch", nil)  is(lantern:Switch(true), 1)
    hotfix(Sample.Lantern, "Blink", function(self) self.blinks = 50 end)
    lamp:StartRoutine(lamp:Blink(1))  lantern:StartRoutine(lantern:Blink(1))
    is(lamp.blinks, 1)  is(lantern.blinks, 50))");
}

TEST_F(HotfixTest, AScriptThatNeverEndsIsLeftOutFromThenOn) {
  reflect::Watchdog::SetPatience(std::chrono::milliseconds(100));
  Run(R"(
    tries = 0
    local function forever() tries = tries + 1  while true do pcall(function() while true do end end) end end
    hotfix(Sample.Menu, "Tax", forever)
    hotfix(Sample.Menu, "Worth", function() coroutine.wrap(forever)() end)
    hotfix(Sample.Menu, "Title", function() coroutine.resume(coroutine.create(forever))  return "resumed" end)
    -- Whoever only called it stays.
    hotfix(Sample.Menu, "Open", function() return 100 + Sample.Menu.Tax(50) end))");
  Sample::Menu menu(1);
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(menu.Open(), 105);
    EXPECT_EQ(menu.Worth(), 501);
    EXPECT_EQ(menu.Title(), "menu");
  }
  reflect::Watchdog::SetPatience(std::chrono::seconds(20));
  EXPECT_EQ(lua.Globals().Get<int>("tries"), 3);
}

TEST_F(HotfixTest, NothingIsReturnedOnlyWhereCallersExpectIt) {
  Run(R"(
    for _, name in ipairs {"Title", "Fee", "Special", "Sum", "Worth"} do hotfix(Sample.Menu, name, function() end) end
    hotfix(Sample.Menu, "Find", function() return nil end, 1)
    hotfix(Sample.Menu, "Cheapest", function() end))");
  Sample::Menu menu(1);
  EXPECT_EQ(menu.Title(), "menu");
  EXPECT_EQ(menu.Fee()->gold, 7);
  EXPECT_EQ(Sample::Menu::Special().number, 99);
  EXPECT_EQ(menu.Sum({1, 1}, {2, 2}).gold, 3);
  EXPECT_EQ(menu.Worth(), 501);
  EXPECT_EQ(menu.Find(2)->id, 2);
  EXPECT_EQ(menu.Cheapest(0), nullptr);
  EXPECT_NE(logged.find("Menu::Fee() const failed: it returned nothing"), logged.npos) << logged;
  // A reference needs an object that lasts, also when the script doesn't keep it.
  Run("hotfix(Sample.Menu, 'Special', function() return {number = 5} end)");
  EXPECT_EQ(Sample::Menu::Special().number, 99);
  Run("hotfix(Sample.Menu, 'Special', function() return Sample.Menu(6) end)");
  Sample::Menu& special = Sample::Menu::Special();
  Run("collectgarbage()");
  EXPECT_EQ(special.number, 6);
}

TEST_F(HotfixTest, WhatAMethodWritesReachesTheCallerOfAScript) {
  const Sample::Menu menu(1);
  const auto left = [&] {
    int sum = 35;
    menu.Spend(sum);
    return sum;
  };
  Run("local spend  spend = hotfix(Sample.Menu, 'Spend', function(...) return spend(...) end)");
  EXPECT_EQ(left(), 5);
  Run("local spend  spend = hotfix(Sample.Menu, 'Spend', function(...) spend(...) return true end)");
  EXPECT_EQ(left(), 5) << "the script says nothing about it";
  Run("hotfix(Sample.Menu, 'Spend', function(self, sum) return true, sum - 1 end)");
  EXPECT_EQ(left(), 34);
  Run("hotfix(Sample.Menu, 'Spend', function() return true end)");
  EXPECT_EQ(left(), 35);
}

TEST_F(HotfixTest, AListenersReplacementHearsWhatTheMethodIgnores) {
  Sample::Menu menu(1);
  menu.onBuy.Add({&menu, &Sample::Menu::OnOrder});
  menu.onBuy(7);
  EXPECT_EQ(menu.number, 2);
  Run(R"(
    local original
    original = hotfix(Sample.Menu, "OnOrder", function(self, ...) heard = ...  original(self, ...) end))");
  menu.onBuy(8);
  EXPECT_EQ(lua.Globals().Get<int>("heard"), 8);
  EXPECT_EQ(menu.number, 3);
  menu.OnOrder();
  EXPECT_EQ(lua.Globals().Get<int>("heard"), 0) << "nobody told anything";
}

TEST_F(HotfixTest, WhatIsLentToAScriptEndsWithTheCall) {
  Run(R"(
    local lent
    hotfix(Sample.Menu, "Sum", function(self, a, b) lent = a  return a end)
    is(Sample.Menu(1):Sum({gold = 4}, {}).gold, 4)  fails("gone", function() return lent.gold end))");
}

TEST_F(HotfixTest, SlotsAreEmptyWhenTheirEnvironmentEnds) {
  auto price = [] { return Sample::Menu::Tax(10, 1); };
  std::function<int(int)> held;
  {
    Engine::Lua first;
    first.Run(
        "hotfix(native.Sample.Menu, 'Tax', function() return 1 end) function Global(n) return n + 1 end");
    held = first.Function<int(int)>("Global");
    EXPECT_EQ(price(), 1);
    EXPECT_EQ(held(1), 2);
    // The second environment takes the slot over, so the end of the first leaves it alone.
    lua.Run("hotfix(native.Sample.Menu, 'Tax', function() return 2 end)");
  }
  EXPECT_EQ(price(), 2);
  EXPECT_THROW(held(1), std::exception);
}

TEST_F(HotfixTest, ComponentsAreMadeByNameAndGoneAtOnce) {
  Engine::Scene scene;
  Engine::Node& node = Engine::Node::Create("lamp");
  EXPECT_EQ(reflect::MakeComponent("Sample.Nothing"), nullptr);
  EXPECT_EQ(reflect::MakeComponent("Sample.Dish"), nullptr);
  node.Attach(reflect::MakeComponent("Sample.Lamp"));
  lua.Globals().Set("node", &node);
  Run(R"(
    local states = {}
    hotfix(Sample.Lamp, "new", function(self) states[self] = "made" end)
    hotfix(Sample.Lamp, "Destroyed", function(self) states[self] = states[self] .. " " .. self:Switch(true) end)
    local lamp = node:Add(Sample.Lamp)
    is(states[lamp], "made")  is(#node:GetAll(Sample.Lamp), 2)  is(node:Get(Sample.Lamp).log[1], "wake")
    is(lamp:GetNode(), node)  lamp.switchNode = node  is(lamp.switchNode, node)
    fails("lives on a node", Sample.Lamp)
    local first = node:Get(Sample.Lamp)  lamp.next = first
    native.Engine.Node.Destroy(lamp)
    is(alive(lamp), false)  is(alive(node), true)  is(lamp == first, false)  fails("gone", function() return lamp.lit end)
    first.next = lamp  is(first.next, nil)
    function Finally() return states[lamp] end)");
  scene.Step();
  EXPECT_EQ(lua.Function<std::string()>("Finally")(), "made 1");
}

TEST_F(HotfixTest, ARoutineIsReplacedByAScriptThatWaits) {
  Engine::Scene scene;
  auto& lamp = Engine::Node::Create("lamp").Add<Sample::Lamp>();
  Run(R"(
    local original
    original = hotfix(Sample.Lamp, "Blink", function(self, times)
      self.blinks = 100
      coroutine.yield(native.Engine.NextFrame())
      self.blinks = 200
      coroutine.yield(original(self, times))
      self.blinks = self.blinks + 1000
    end))");
  std::vector<int> seen;
  lamp.StartRoutine(lamp.Blink(2));
  for (int i = 0; i < 5; ++i) {
    seen.push_back(lamp.blinks);
    scene.Step();
  }
  EXPECT_EQ(seen, (std::vector{100, 201, 202, 1202, 1202}));
  EXPECT_EQ(scene.Count().routines, 0);

  Run("hotfix(Sample.Lamp, 'Blink', function(self) coroutine.yield() error('late') end)");
  lamp.blinks = 0;
  lamp.StartRoutine(lamp.Blink(1));
  scene.Step();
  EXPECT_EQ(lamp.blinks, 1) << "the method runs after all";
  EXPECT_NE(logged.find("late"), logged.npos);

  Run(R"(
    local original
    original = hotfix(Sample.Lamp, "Blink", function(...) coroutine.yield(original(...))  error("after it") end))");
  lamp.blinks = 0;
  lamp.StartRoutine(lamp.Blink(1));
  for (int i = 0; i < 3; ++i) scene.Step();
  EXPECT_EQ(lamp.blinks, 1) << "once is enough";

  lua.Globals().Set("lamp", &lamp);
  Run(R"(
    hotfix(Sample.Lamp, "Blink", nil)
    local function blink() for i = 1, 9 do lamp.blinks = i  coroutine.yield() end end
    lamp:StartRoutine(blink)  lamp:StartRoutine(native.Engine.Routine(blink)))");
  scene.Step();
  EXPECT_EQ(lamp.blinks, 2);
}

TEST(Slots, AMethodWithoutOneIsNamed) {
  EXPECT_EQ(reflect::MethodsWithoutSlot(), std::vector<std::string>{"Sample::Lamp::Forgotten"});
}
