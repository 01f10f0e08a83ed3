#include "tests/engine/sample/Kitchen.hpp"
#include "tests/fixtures/ScriptFixture.hpp"

// What scripts can do with the classes of C++.

using NativeTest = ScriptTest;

TEST_F(NativeTest, ObjectsAreMadeByNameAndTheirMembersReached) {
  const int before = Sample::Course::Alive();  // Menu::Special() lasts, once another test has asked for it
  Run(R"(
    local menu = Sample.Menu(3)
    is(menu.money, 500)  menu.money = 900  is(menu.money, 900)   -- a private field
    is(menu.number, 3)                                             -- an inherited one
    is(menu:Describe(), "menu of 3")
    is(Sample.Course.Describe(menu), "course")                     -- the base's own version
    is(menu:Open(), 11)  is(menu:Open(1.5, false), 1)                -- default arguments
    Sample.Menu.taxed = 0  is(Sample.Menu.Tax(100), 10)  is(Sample.Menu.taxed, 100)  Sample.Menu.taxed = 5  is(Sample.Menu.taxed, 5)
    is(menu:Find(2).name, "dish2")  is(menu:Find("dish1").id, 1)  is(menu:Find(7), nil)  -- overloads
    is(Sample.Quality.Rare, 10)
    fails("takes these arguments", menu.Find, menu, {})
    fails("expected", Sample.Menu.Describe, Sample.Dish())
    fails("no field", function() menu.nothing = 1 end)
    is(menu.nothing, nil))");
  EXPECT_EQ(Sample::Course::Alive(), before + 1);
  Run("collectgarbage()");
  EXPECT_EQ(Sample::Course::Alive(), before);
}

TEST_F(NativeTest, ContainersAndRecordsAreWrittenInPlace) {
  Run(R"(
    local menu = Sample.Menu(1)
    is(#menu.dishes, 2)  menu.dishes[1].name = "soup"  is(menu.dishes[1].name, "soup")
    is(menu.rows[2].id, 2)  menu.rows[2].y = 7.5  is(menu.rows[2].y, 7.5)
    local row = menu.rows[2]  menu.rows[2] = nil  fails("gone", function() return row.id end)
    menu.prices[2].gold = 21  is(menu.prices[2].gold, 21)  is(menu.prices[9], nil)
    local seen = ""  for id, price in pairs(menu.prices) do seen = seen .. id .. "=" .. price.gold .. " " end
    is(seen, "1=10 2=21 ")
    menu.order = {}  menu.order.z = 1  menu.order.a = 2  menu.order.m = 3  menu.order.a = nil  menu.order.b = 4
    seen = ""  for name in pairs(menu.order) do seen = seen .. name end  is(seen, "zbm")
    menu.seen = {4, 5}  is(menu.seen[4], true)  is(menu.seen[6], nil)  menu.seen[6] = true  is(#menu.seen, 3)
    menu.names = {[7] = "seven"}  is(menu.names[7], "seven")
    menu.slots = {1, 2, 3}  menu.slots[2] = 9  is(menu.slots[2], 9)  fails("no place", function() menu.slots[9] = 1 end)
    menu.place = {x = 1, y = 2}  is(menu.place.y, 2)  is(menu.place.z, 0)
    local dish = Sample.Dish{id = 9, price = {gold = 40}, levels = {1, 2}, stats = {hot = 3}}
    is(dish.price.gold, 40)  is(dish.stats.hot, 3)  is(#dish.levels, 2)
    menu.dishes[#menu.dishes + 1] = dish  is(menu.dishes[3], dish)
    is(menu:Total({dish, dish}), 80)  is(menu:Total(menu.dishes), 70)
    is(menu:Sum(dish.price, {gold = 2}).gold, 42))");
}

TEST_F(NativeTest, RecordsAreMadeFromTheirFirstFields) {
  Run(R"(
    local dish = Sample.Dish(4, "soup")  is(dish.id, 4)  is(dish.name, "soup")  is(#dish.levels, 0)
    is(Sample.Price(3, 2).gems, 2)  fails("fewer fields", Sample.Price, 1, 2, 3)
    fails("number expected", Sample.Price, "many")
    local note = Sample.Note("order", "two")  is(Sample.Menu.Read(note), "order:two")
    is(Sample.Menu.Read(Sample.Note{about = "x", value = "y"}), "x:y")
    note.read = 1  fails("can't write", function() note.value = "three" end)  is(note.value, "two")
    is(Sample.Note(nil, "no name").about, nil))");
}

TEST_F(NativeTest, NilIsRefusedWhereSomethingMustBe) {
  Run(R"(
    local menu = Sample.Menu(1)
    local soup = menu:Find(1)
    is(menu:Rate(soup, nil, nil), 1)  is(menu:Rate(soup, soup, "good"), 6)
    fails("Sample.Dish expected, got nil", menu.Rate, menu, nil, soup, "")
    fails("no Buy that takes these", menu.Buy, menu, nil, 1))");
}

TEST_F(NativeTest, AListThatAMethodFillsIsFilledInTheScriptToo) {
  Run(R"(
    local menu, prices = Sample.Menu(1), {0, 0, 7}
    is(menu:CopyPrices(prices, 9), 2)  is(prices[1], 10)  is(prices[2], 20)  is(prices[3], 7)
    fails("table expected", menu.CopyPrices, menu, "text", 1))");
}

TEST_F(NativeTest, WhatAMethodWritesToAndReturnsIsTheScriptsOwn) {
  Run(R"(
    local menu, one, other = Sample.Menu(1), {3, 1, 2}, {}
    local sorted = Sample.Menu.Sorted(one, other)  collectgarbage()
    is(sorted, other)  is(#one, 0)  is(sorted[1], 1)  is(sorted[3], 3)
    local all, left = menu:Spend(35)  is(all, true)  is(left, 5)
    all, left = menu:Spend(15)  is(all, false)  is(left, 5))");
}

TEST_F(NativeTest, PropertiesReadAsFields) {
  Run(R"(
    local menu = Sample.Menu(1)
    is(menu.Worth, 501)  menu.Worth = 40  is(menu.money, 39)  is(menu.Worth, 40)
    is(menu.Size, 2)  fails("can't write Size", function() menu.Size = 1 end)
    is(Sample.Menu.Special.number, 99)  is(Sample.Menu.Worth(menu), 40)
    local worth  worth = hotfix(Sample.Menu, "Worth", function(self) return worth(self) * 2 end)  is(menu.Worth, 80))");
}

TEST_F(NativeTest, ContainersBehaveAsTablesDo) {
  Run(R"(
    local menu = Sample.Menu(1)
    local sorted = {menu.rows[1], menu.rows[2]}  table.sort(sorted, function(a, b) return a.id > b.id end)
    menu.rows = sorted  is(#menu.rows, 2)  is(menu.rows[1].id, 2)  is(menu.rows[2].id, 1)
    fails("number expected", function() menu.rows = {{id = "x"}} end)  is(#menu.rows, 2)
    is(menu.rows[4 / 2].id, 1)  is(menu.prices[4 / 2].gold, 20)  is(menu.prices[1.5], nil)
    for id in pairs(menu.prices) do menu.prices[id] = nil end  is(#menu.prices, 0)
    is(menu.fee.gold, 7)  is(menu.fees[1].gold, 7)                    -- through pointers)");
}

TEST_F(NativeTest, FunctionsEventsAndValuesCross) {
  Run(R"(
    local menu, said, bought = Sample.Menu(1), nil, 0
    menu.onMessage = function(text) said = text end
    local function listener(id) bought = bought + id end
    menu.onBuy:Add(listener)  menu.onBuy:Add(listener)
    is(menu:Buy(menu.dishes[2]), true)  is(said, "bought dish2")  is(bought, 4)
    menu.onBuy:Remove(listener)  is(menu.onBuy:Count(), 1)  menu.onBuy(10)  is(bought, 14)
    menu.onMessage("direct")  is(said, "direct")
    menu:Each(function(id) return id * 2 end)  is(menu.dishes[2].id, 4)
    is(menu:Pack("a\0b"), "a\0b")  is(menu:Unpack("a\0b"), "a\0b")  is(menu:Unpack({65, 66}), "AB")
    is(menu:Half(6), 3)  is(menu:Half(5), nil)  is(menu:Half(nil), nil)
    for _, value in ipairs{1 << 40, 2.5, "text", true, menu, menu.dishes[1]} do is(menu:Echo(value), value) end
    is(menu:Echo(nil), nil)  is(menu:Echo(menu.rows[1]).id, 1)  is(menu:Echo(menu.rows)[1].id, 1)  is(menu:Echo({a = 1}).a, 1)
    menu.onBuy:Set(function(id) bought = -id end)  menu.onBuy(5)  is(bought, -5)  is(menu.onBuy:Count(), 1)
    menu.onMessage = nil  menu.onBuy:Set(nil)  is(menu.onBuy:Count(), 0)
    menu.place = (menu.place + {x = 3}) * 2 - {y = 1}  is(menu.place.x, 6)  is(menu.place.y, -1))");
}

TEST_F(NativeTest, MembersOfTemplatesAreKnownForEachInstance) {
  Run(R"(
    local larder = Sample.Larder()
    larder:Put(Sample.Dish{id = 4})  is(larder:Last().id, 4)  is(larder:Count(1), 102)
    is(#larder.things, 1))");
}

TEST_F(NativeTest, AFinalizerMeetsObjectsThatAreGone) {
  Run(R"(
    local last = setmetatable({}, {__gc = function(self) found = alive(self.menu) end})
    last.menu = Sample.Menu(1)  -- made later, so collected earlier
    last = nil  collectgarbage()  is(found, false))");
}

TEST_F(NativeTest, LuaBringsNoFilesProcessesOrBinaryCode) {
  Run(R"(
    is(io, nil)  is(os.execute, nil)  is(os.remove, nil)  is(package.loadlib, nil)  is(dofile, nil)
    is(loadfile, nil)  is(debug.getregistry, nil)  is(string.dump, nil)
    is(load("\27Lua"), nil)  is(load("return 4")(), 4)  is(load("return x", "c", "t", {x = 5})(), 5)
    fails("no loader", require, "nothing")
    is(getmetatable(Sample.Dish()), false))");
}

TEST(Any, ConvertsWhatFits) {
  Engine::Any number = std::int64_t{5};
  EXPECT_EQ(number.As<int>(), 5);
  EXPECT_EQ(number.As<float>(), 5);
  EXPECT_EQ(number.As<std::string>(), "");
  EXPECT_EQ(Engine::Any("text").As<std::string>(), "text");
  EXPECT_EQ(Engine::Any(Engine::RecordText("text")).As<std::string>(), "text");
  Engine::Any menu = std::make_shared<Sample::Menu>(2);
  EXPECT_EQ(menu.As<std::shared_ptr<Sample::Course>>()->number, 2);
  EXPECT_EQ(menu.As<std::shared_ptr<Sample::Dish>>(), nullptr);
  EXPECT_FALSE(Engine::Any());
}
