/*
 * Lets Lua scripts play the game against a running server. Run makes a fresh Lua state, gives it
 * functions to connect, send, receive, command the server and restart it, and executes player.lua
 * before the test's own script. The functions find their test through a pointer kept in the state.
 * Tables() feeds both the server's bundle and the scripts' gameData, so both sides reckon with the
 * same tables; ContentTest swaps in those made from the game's content.
 */
#include <lua.hpp>

#include "engine/core/Files.hpp"
#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/NativeModules.hpp"

#include "tests/fixtures/Places.hpp"
#include "tests/fixtures/RunningServer.hpp"
#include "tools/pack/Script.hpp"

namespace {

/// Runs the Lua scripts of this folder, which play against the server's own rules.
class PlayerTest : public RunningServer {
 protected:
  std::string Tables() const override { return Source("tables.lua"); }

  void Run(const std::string& script) {
    // Closes the state on every way out, FAIL's early return included.
    const std::unique_ptr<lua_State, decltype(&lua_close)> lua(luaL_newstate(), &lua_close);
    *static_cast<PlayerTest**>(lua_getextraspace(lua.get())) = this;
    luaL_openlibs(lua.get());
    // With false the module is registered without a global, so a script gets it through require.
    luaL_requiref(lua.get(), "rapidjson", Engine::OpenRapidJson, false);
    lua_register(lua.get(), "connect", Engine::Guarded<Connect>);
    lua_register(lua.get(), "send", Engine::Guarded<Send>);
    lua_register(lua.get(), "receive", Engine::Guarded<Receive>);
    lua_register(lua.get(), "tell", Engine::Guarded<Tell>);
    lua_register(lua.get(), "restart", Engine::Guarded<Restart>);
    lua_pushstring(lua.get(), Tables().c_str());
    lua_setglobal(lua.get(), "gameData");
    lua_pushstring(lua.get(), Places::sources.c_str());
    lua_setglobal(lua.get(), "sources");
    // Both run in one state, so the script can use whatever globals player.lua sets.
    for (const std::string& name : {std::string("player.lua"), script}) {
      const std::string text = Source(name);
      // The "@" makes Lua treat the name as a file's in its messages.
      if (luaL_loadbuffer(lua.get(), text.data(), text.size(), ("@" + name).c_str()) != LUA_OK ||
          lua_pcall(lua.get(), 0, 0, 0) != LUA_OK) {
        // FAIL returns, so after an error in player.lua the script isn't run.
        FAIL() << lua_tostring(lua.get(), -1);
      }
    }
  }

 private:
  static std::string Source(const std::string& name) {
    return Engine::Files::Read(Places::sources + "/tests/server/" + name).value();
  }
  // Lua calls these functions with nothing but the state, so the pointer to the test travels in
  // its extra space; Run must fill that before a script runs.
  static PlayerTest& Test(lua_State* lua) { return **static_cast<PlayerTest**>(lua_getextraspace(lua)); }

  /// connect(): a new link in the place of the old one
  static int Connect(lua_State* lua) {
    PlayerTest& test = Test(lua);
    // The new link is opened before the assignment destroys the old one, so for a moment both
    // exist.
    return test.game = std::make_unique<Game>(test.host->Port()), 0;
  }
  /// send(request, json)
  static int Send(lua_State* lua) {
    return Test(lua).game->Send(luaL_checkstring(lua, 1), luaL_checkstring(lua, 2)), 0;
  }
  /// receive() → name, json; an empty name once the server has closed the link
  static int Receive(lua_State* lua) {
    const Game::Message message = Test(lua).game->Receive();
    lua_pushstring(lua, message.name.c_str());
    lua_pushstring(lua, message.json.c_str());
    return 2;
  }
  /// tell(json) → the control channel's answer
  static int Tell(lua_State* lua) {
    return lua_pushstring(lua, Test(lua).Command(luaL_checkstring(lua, 1)).c_str()), 1;
  }
  /// restart(): ends the server and starts it again
  static int Restart(lua_State* lua) { return Test(lua).End(), Test(lua).Start(), 0; }

  std::unique_ptr<Game> game;
};

/// The same with the game's own tables.
class ContentTest : public PlayerTest {
 protected:
  std::string Tables() const override {
    // Made once for the whole program, since SetUp and Run both ask for the tables in every test.
    static const std::string made = Make();
    return made;
  }

 private:
  static std::string Make() {
    const std::filesystem::path sources = Places::sources;
    Pack::Script script({.content = sources / "content",
                         .tools = sources / "tools" / "pack",
                         .rows = sources / "game" / "model" / "rows"});
    return script.Call("tables")["script"].GetString();
  }
};

TEST_F(PlayerTest, ANewPlayerLoads) { Run("loading.lua"); }
TEST_F(PlayerTest, WhatThePlayerDoesLasts) { Run("changes.lua"); }
TEST_F(PlayerTest, DishesAreLearntForTheirPrice) { Run("dishes.lua"); }
TEST_F(PlayerTest, RichPlayersFitIntoMessages) { Run("seeds.lua"); }

TEST_F(ContentTest, ANewPlayerLoads) { Run("loading.lua"); }
TEST_F(ContentTest, TheClockMayBeWrongAndBePutRight) { Run("clock.lua"); }
TEST_F(ContentTest, ShopsSellWhatTheyOffer) { Run("goods.lua"); }
TEST_F(ContentTest, TheArenaOffersFightsAndEndsSeasonsOnce) { Run("arena.lua"); }
TEST_F(ContentTest, DuelsAreWonBySkill) { Run("duels.lua"); }
TEST_F(ContentTest, StepsCostWhatTheGameShows) { Run("journey.lua"); }
TEST_F(ContentTest, BranchesOpenInTurnAndReady) { Run("branches.lua"); }
TEST_F(ContentTest, TalentsWaitForOthers) { Run("talents.lua"); }
TEST_F(ContentTest, TheCellarGivesOnlyWhatIsThere) { Run("cellar.lua"); }
TEST_F(ContentTest, NothingCountsThatCannotHaveHappened) { Run("floor.lua"); }

}  // namespace
