#include "engine/script/Json.hpp"
#include "engine/script/lua/Watchdog.hpp"

#include "tests/engine/sample/Row.hpp"
#include "tests/fixtures/ScriptFixture.hpp"

// The script environment as the game uses it: modules, typed functions, config rows.

using LuaTest = ScriptTest;
using Sample::Row;

TEST_F(LuaTest, ModulesComeFromTheLoadersOnce) {
  int asked = 0;
  lua.AddLoader([&](const std::string& name) -> std::optional<std::string> {
    ++asked;
    if (name == "broken") return "x = = 1";
    if (name == "data.rows") return "loaded = (loaded or 0) + 1  return {n = 5}";
    return std::nullopt;
  });
  lua.AddModule("built", [](lua_State*) { return 0; });
  Run("is(require('data.rows').n, 5)  require 'data.rows'  is(loaded, 1)  require 'built'");
  EXPECT_EQ(asked, 1);
  EXPECT_THROW(lua.Run("require 'missing'"), std::exception);
  EXPECT_THROW(lua.Run("require 'broken'"), std::exception);
}

TEST_F(LuaTest, FunctionsAreTyped) {
  Run(R"(
    function ProtobufDecode(name, bytes) return name .. #bytes .. bytes:sub(2, 2) end
    function ProtobufEncode(name, text) return "\1\0\2" end
    function Fail() error("no luck") end
    Tools = {Sum = function(a, b) return a + b, "more" end})");
  auto decode = lua.Function<std::string(std::string, std::vector<std::uint8_t>)>("ProtobufDecode");
  EXPECT_EQ(decode("n", {65, 66, 0}), "n3B");
  auto encode = lua.Function<std::vector<std::uint8_t>(std::string, std::string)>("ProtobufEncode");
  EXPECT_EQ(encode("n", ""), (std::vector<std::uint8_t>{1, 0, 2}));
  EXPECT_FALSE(lua.Function<void()>("Missing"));
  auto results = lua.Call("Tools", "Sum", {2, 3.5});
  ASSERT_EQ(results.size(), 2u);
  EXPECT_EQ(results[0].As<double>(), 5.5);
  EXPECT_EQ(results[1].As<std::string>(), "more");
  EXPECT_THROW(lua.Call("Tools", "None", {}), std::exception);
  try {
    lua.Function<void()>("Fail")();
    FAIL();
  } catch (const std::exception& e) {
    EXPECT_NE(std::string(e.what()).find("no luck"), std::string::npos);
    EXPECT_NE(std::string(e.what()).find("traceback"), std::string::npos);
  }
}

TEST_F(LuaTest, AScriptThatNeverEndsIsEnded) {
  reflect::Watchdog::SetPatience(std::chrono::milliseconds(100));
  EXPECT_THROW(lua.Run("while true do end"), std::exception);
  reflect::Watchdog::SetPatience(std::chrono::seconds(20));
  Run("is(1 + 1, 2)");
}

TEST_F(LuaTest, AScriptThatEatsMemoryIsEnded) {
  const std::size_t usual = std::exchange(reflect::Watchdog::memoryLimit, 16 << 20);
  lua.Run("for i = 1, 40 do local garbage = ('x'):rep(1000000 + i) end");
  EXPECT_THROW(lua.Run("all = {} for i = 1, 40 do all[i] = ('x'):rep(1000000 + i) end"), std::exception);
  Run("is(#all < 20, true)  is(pcall(string.rep, 'x', 20000000), false)  is(#('x'):rep(100), 100)");
  reflect::Watchdog::memoryLimit = usual;
}

TEST_F(LuaTest, AScriptRunsInAScopeOfItsOwn) {
  lua.Run("shared = 3");
  auto scope = lua.NewScope();
  scope.Set("self", 4);
  lua.Run("own = shared + self  function Init() return own end", "form", scope);
  EXPECT_EQ(scope.Function<int()>("Init")(), 7);
  EXPECT_EQ(scope.Get<int>("own"), 7);
  EXPECT_EQ(lua.Globals().Get<int>("own"), 0);
  EXPECT_FALSE(scope.Function<void()>("Update"));
}

TEST_F(LuaTest, AScriptMayForbidUnknownGlobals) {
  lua.Run(
      "item1 = {id = 1}  setmetatable(_G, {__index = function(_, name) error('no global ' .. name) end})");
  EXPECT_EQ(lua.Row<Row>("item1")->id, 1);
  EXPECT_THROW(lua.Row<Row>("item2"), std::exception);
  EXPECT_THROW(lua.Call("Tools", "Sum", {}), std::exception);
  EXPECT_THROW(lua.Function<void()>("Missing"), std::exception);
}

TEST_F(LuaTest, RowsAreFilledOnceFromTheirTables) {
  lua.Run(R"(
    item1 = {id = 1, name = "碗", size = 1.5, gold = 5000000000, use = {3, 4}, price = {{{1, 2}, {3}}, {}},
             lines = {{"a", "b"}}}
    item2 = {id = "seven", name = {}, use = 5, size = 2.0}
    itemIds = {"item1", "item2"}
    itemConstIds = {bowl = "item1"})");
  EXPECT_EQ(Engine::ToJson(*lua.Row<Row>("item1")),
            R"({"id":1,"name":"碗","size":1.5,"gold":5000000000,"use":[3,4],"price":[[[1,2],[3]],[]],)"
            R"("lines":[["a","b"]]})");
  EXPECT_EQ(Engine::ToJson(*lua.Row<Row>("item2")),
            R"({"id":0,"name":"","size":2,"gold":0,"use":[],"price":[],"lines":[]})");
  EXPECT_EQ(lua.Row<Row>("item3"), nullptr);
  EXPECT_EQ(lua.Names("itemIds"), (std::vector<std::string>{"item1", "item2"}));
  EXPECT_TRUE(lua.Names("noneIds").empty());
  EXPECT_EQ(lua.NameMap("itemConstIds").at("bowl"), "item1");

  auto row = lua.Row<Row>("item1");
  EXPECT_EQ(row, lua.Row<Row>("item1"));
  auto& names = lua.Names("itemIds");
  lua.Run("item1.id = 9  item1.use = nil  itemIds[3] = 'item3'  item3 = {id = 3}");
  EXPECT_EQ(row->id, 1);
  lua.RefreshRows();
  EXPECT_EQ(row->id, 9);
  EXPECT_TRUE(row->use.empty());
  EXPECT_EQ(names.size(), 3u);
  EXPECT_EQ(lua.Row<Row>("item3")->id, 3);
}
