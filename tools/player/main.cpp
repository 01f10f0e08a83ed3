// Starts the game with a server of its own, to be played by hand or by script: player LIBRARY.lua
// [arguments]. The library, written in Lua, does it; this program gives it processes and channels.
#include <chrono>
#include <csignal>
#include <cstdio>
#include <memory>
#include <stdexcept>

#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/NativeModules.hpp"

#include "tools/player/Channel.hpp"

namespace {

constexpr const char* channelType = "channel";

int PushChannel(lua_State* L, Channel channel) {
  // Lua owns the memory and the channel is built inside it. The metatable comes after, so __gc
  // never meets an unbuilt channel.
  new (lua_newuserdatauv(L, sizeof(Channel), 0)) Channel(std::move(channel));
  luaL_setmetatable(L, channelType);
  return 1;
}

Channel& ChannelAt(lua_State* L, int index) {
  return *static_cast<Channel*>(luaL_checkudata(L, index, channelType));
}

std::string TextAt(lua_State* L, int index) {
  std::size_t size = 0;
  // Taking the length keeps zero bytes; the result is a copy, so the value may be popped
  // afterwards.
  const char* text = luaL_checklstring(L, index, &size);
  return {text, size};
}

int Push(lua_State* L, const std::string& text) {
  lua_pushlstring(L, text.data(), text.size());
  return 1;
}

int Start(lua_State* L) {
  std::vector<std::string> arguments;
  for (int i = 1; i <= luaL_len(L, 1); ++i) {
    lua_geti(L, 1, i);
    // Numbers pass as text too: 8080 in the table becomes "8080".
    arguments.push_back(TextAt(L, -1));
    lua_pop(L, 1);
  }
  return PushChannel(L, Channel::Start(arguments));
}

int Connect(lua_State* L) {
  return PushChannel(L, Channel::Connect(static_cast<int>(luaL_checkinteger(L, 1))));
}
int Reserve(lua_State* L) {
  lua_pushinteger(L, Channel::Reserve());
  return 1;
}
int Ask(lua_State* L) { return Push(L, ChannelAt(L, 1).Ask(TextAt(L, 2))); }
int ReadLine(lua_State* L) { return Push(L, ChannelAt(L, 1).ReadLine()); }

int Close(lua_State* L) {
  lua_pushinteger(L, ChannelAt(L, 1).Close());
  return 1;
}

int Wait(lua_State* L) {
  lua_pushinteger(L, ChannelAt(L, 1).Wait());
  return 1;
}

/// Seconds of real time.
int Now(lua_State* L) {
  lua_pushnumber(L,
                 std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count());
  return 1;
}

int Discard(lua_State* L) {
  // Only the destructor runs, as Lua frees the memory. It ends the child, so a collection can
  // pause for as long as Close does.
  ChannelAt(L, 1).~Channel();
  return 0;
}

void Register(lua_State* L) {
  // Functions whose Channel calls can throw are registered through Guarded; the others are entered
  // directly.
  static constexpr luaL_Reg methods[] = {{"ask", Engine::Guarded<Ask>},
                                         {"read", Engine::Guarded<ReadLine>},
                                         {"close", Close},
                                         {"wait", Wait},
                                         {"__gc", Discard},
                                         {nullptr, nullptr}};
  luaL_newmetatable(L, channelType);
  luaL_setfuncs(L, methods, 0);
  lua_pushvalue(L, -1);
  // The metatable is its own index, which makes channel:ask(line) find the method.
  lua_setfield(L, -2, "__index");
  lua_pop(L, 1);
  lua_register(L, "start", Engine::Guarded<Start>);
  lua_register(L, "now", Now);
  lua_register(L, "connect", Engine::Guarded<Connect>);
  lua_register(L, "reserve", Engine::Guarded<Reserve>);
}

int Trace(lua_State* L) {
  // As pcall's message handler this runs before the stack unwinds, so the trace still shows the
  // failing call. Level 1 leaves out Trace itself.
  luaL_traceback(L, L, lua_tostring(L, 1), 1);
  return 1;
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 2) {
    std::fputs("player LIBRARY.lua [arguments]\n", stderr);
    return 2;
  }
  // Writing to a closed pipe then returns an error instead of ending the player. Started programs
  // inherit this through execv.
  std::signal(SIGPIPE, SIG_IGN);
  // Closing the state on return collects the channels still there, which ends their children.
  std::unique_ptr<lua_State, decltype(&lua_close)> state(luaL_newstate(), lua_close);
  lua_State* L = state.get();
  luaL_openlibs(L);
  luaL_requiref(L, "rapidjson", Engine::OpenRapidJson, 0);
  // requiref leaves the module on the stack, and Trace must land at index 1.
  lua_pop(L, 1);
  Register(L);
  lua_newtable(L);
  for (int i = 2; i < count; ++i) {
    lua_pushstring(L, arguments[i]);
    // Script arguments count from 1: after LIBRARY.lua, the first word is arguments[2] and becomes
    // arg[1].
    lua_seti(L, -2, i - 1);
  }
  lua_setglobal(L, "arg");
  lua_pushcfunction(L, Trace);
  // The last 1 is the stack index of Trace. Loading and running both leave their error message on
  // top, so one line prints either.
  if (luaL_loadfile(L, arguments[1]) == LUA_OK && lua_pcall(L, 0, 0, 1) == LUA_OK) return 0;
  std::fprintf(stderr, "%s\n", lua_tostring(L, -1));
  return 1;
}
