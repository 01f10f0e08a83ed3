/*
 * Runs the Lua scripts that hold the server's rules and connects them with the rest of the server.
 * The constructor makes a Lua state, registers the table "host" and runs each folder's scripts,
 * which define global functions. Opened, Received, Closed, Keep and Command then call these by
 * name through Prepare and Call, which log script errors instead of passing them on. In the other
 * direction, the scripts reach messages, links, files, time and the store through HostFunctions,
 * which finds its Rules in the state's extra space.
 */
#include "server/Rules.hpp"

#include <algorithm>
#include <fmt/format.h>
#include <stdexcept>

#include "engine/assets/Bundle.hpp"
#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"
#include "engine/script/modules/Guarded.hpp"
#include "engine/script/modules/NativeModules.hpp"

#include "server/Passwords.hpp"
#include "server/Store.hpp"
#include "server/Time.hpp"
#include "server/Written.hpp"

namespace Server {
namespace {

namespace fs = std::filesystem;

// The view points into Lua's own string, so it holds only while the value stays on the stack or is
// otherwise kept by Lua. A number is accepted and turned into text in place.
std::string_view Text(lua_State* lua, int index) {
  std::size_t size = 0;
  const char* text = luaL_checklstring(lua, index, &size);
  return {text, size};
}

// Returns 1, the count of results, so that a host function can end with "return Push(...)".
int Push(lua_State* lua, std::string_view text) {
  lua_pushlstring(lua, text.data(), text.size());
  return 1;
}

// Runs as message handler, while the failed calls are still on the stack. luaL_tolstring copes
// with errors that aren't texts, and level 1 leaves this function itself out of the trace.
int Traceback(lua_State* lua) {
  luaL_traceback(lua, lua, luaL_tolstring(lua, 1, nullptr), 1);
  return 1;
}

std::vector<fs::path> ScriptsOf(const fs::path& folder) {
  std::vector<fs::path> scripts;
  for (const auto& entry : fs::directory_iterator(folder)) {
    if (entry.path().extension() == ".lua") scripts.push_back(entry.path());
  }
  // A directory is listed in no particular order; sorting makes the scripts run in the same order
  // everywhere, so a name decides what comes first.
  std::ranges::sort(scripts);
  return scripts;
}

}  // namespace

/// The table "host" of the scripts.
struct HostFunctions {
  // Lua copies the main thread's extra space into each new coroutine, so this works from there
  // too.
  static Rules::Surroundings& Around(lua_State* lua) {
    return (*static_cast<Rules**>(lua_getextraspace(lua)))->around;
  }

  /// Now() → Unix seconds
  static int Now(lua_State* lua) { return lua_pushnumber(lua, Around(lua).time.Now()), 1; }
  /// HoldTime(seconds): the clock stands there.
  static int HoldTime(lua_State* lua) { return Around(lua).time.Hold(luaL_checknumber(lua, 1)), 0; }
  /// MoveTime(seconds)
  static int MoveTime(lua_State* lua) { return Around(lua).time.Move(luaL_checknumber(lua, 1)), 0; }

  /// Log(text)
  static int Log(lua_State* lua) { return Engine::Log::Info(Text(lua, 1)), 0; }
  /// Warn(text)
  static int Warn(lua_State* lua) { return Engine::Log::Warning(Text(lua, 1)), 0; }

  /// HashPassword(password) → hash
  static int HashPassword(lua_State* lua) { return Push(lua, Passwords::Hash(Text(lua, 1))); }
  /// MatchesPassword(password, hash) → whether it is the one
  static int MatchesPassword(lua_State* lua) {
    // The number after the comma is the count of results that Lua takes from the top of the stack.
    return lua_pushboolean(lua, Passwords::Matches(Text(lua, 1), Text(lua, 2))), 1;
  }

  /// HasField(message, field) → whether the message has it; without a field: whether there is such a message
  static int HasField(lua_State* lua) {
    const auto* type = Around(lua).messages.Find(Text(lua, 1));
    // Without a second argument the message's existence is enough. The field's name is read only
    // when the message was found.
    const bool has = type && (lua_isnoneornil(lua, 2) || type->FindFieldByName(luaL_checkstring(lua, 2)));
    return lua_pushboolean(lua, has), 1;
  }
  /// IsReceived(message) → whether the game receives such a message
  static int IsReceived(lua_State* lua) {
    return lua_pushboolean(lua, Around(lua).messages.ServerId(Text(lua, 1)) != 0), 1;
  }

  /// Send(link, message, table)
  static int Send(lua_State* lua) {
    Rules::Surroundings& around = Around(lua);
    const std::string_view name = Text(lua, 2);
    luaL_checktype(lua, 3, LUA_TTABLE);
    const int id = around.messages.ServerId(name);
    // An id other than 0 also proves that Find knows the name, so its result can be dereferenced
    // below.
    if (id == 0) throw std::runtime_error(fmt::format("the game receives no {}", name));
    around.host.Send(static_cast<int>(luaL_checkinteger(lua, 1)), id,
                     around.messages.Write(lua, 3, *around.messages.Find(name)));
    return 0;
  }
  /// Close(link)
  static int Close(lua_State* lua) {
    return Around(lua).host.CloseLink(static_cast<int>(luaL_checkinteger(lua, 1))), 0;
  }

  /// GameData() → the script that makes the game's config tables, or nil without a package
  static int GameData(lua_State* lua) {
    const fs::path& package = Around(lua).package;
    // No results read as nil in the script.
    if (package.empty()) return 0;
    const auto bundle = Engine::Bundle::Read(package / "Android" / "luafiles" / "luafiles.ab");
    const auto script = bundle->Load<Engine::TextAsset>("luaData.lua.txt");
    if (!script) throw std::runtime_error("the package has no config tables");
    return Push(lua, script->text);
  }

  /// PlayerFiles() → names
  static int PlayerFiles(lua_State* lua) {
    lua_newtable(lua);
    const fs::path& folder = Around(lua).players;
    // A missing folder gives an empty list, not an error, as directory_iterator would throw.
    if (!fs::exists(folder)) return 1;
    for (const auto& entry : fs::directory_iterator(folder)) {
      if (entry.path().extension() != ".lua") continue;
      Push(lua, entry.path().filename().string());
      // The name is on top and the table below it, so the table's length plus one is the next free
      // place: after two names the third goes to 3.
      lua_rawseti(lua, -2, static_cast<lua_Integer>(lua_rawlen(lua, -2)) + 1);
    }
    return 1;
  }
  /// ReadPlayerFile(name) → text, or nil
  static int ReadPlayerFile(lua_State* lua) {
    const auto text = Engine::Files::Read(Around(lua).players / Text(lua, 1));
    // A script can tell a file without content, which gives an empty text, from one that couldn't
    // be read, which gives nil.
    return text ? Push(lua, *text) : 0;
  }
  /// WritePlayerFile(name, text): it lasts, even after a power cut.
  static int WritePlayerFile(lua_State* lua) {
    return Engine::Files::Write(Around(lua).players / Text(lua, 1), Text(lua, 2)), 0;
  }
  /// NotePlayerFile(name, text): at once, but only the end of this program is sure not to harm it.
  static int NotePlayerFile(lua_State* lua) {
    return Engine::Files::WriteUnsynced(Around(lua).players / Text(lua, 1), Text(lua, 2)), 0;
  }
  /// RemovePlayerFile(name)
  static int RemovePlayerFile(lua_State* lua) { return fs::remove(Around(lua).players / Text(lua, 1)), 0; }
  /// Written(value) → a script's text that makes the value again
  static int WriteValue(lua_State* lua) { return Push(lua, Written(lua, 1)); }

  /// DownloadAddress(object) → signed address, or nil
  static int DownloadAddress(lua_State* lua) {
    const auto address = Around(lua).store.Address(Text(lua, 1));
    return address ? Push(lua, *address) : 0;
  }
  /// Publish(package folder), or Publish({name = file}, version)
  static int Publish(lua_State* lua) {
    Store& store = Around(lua).store;
    // Any argument but a table is taken for the path of a package folder, and a version is then
    // not looked at.
    if (!lua_istable(lua, 1)) return store.Publish(fs::path(Text(lua, 1))), 0;
    std::map<std::string, fs::path> files;
    for (lua_pushnil(lua); lua_next(lua, 1); lua_pop(lua, 1)) {
      // Text would turn a number key into a string in place, which confuses lua_next, so the type
      // is checked before the key is read.
      if (lua_type(lua, -2) != LUA_TSTRING) throw std::runtime_error("files are published by name");
      files.emplace(Text(lua, -2), Text(lua, -1));
    }
    return store.Publish(files, std::string(Text(lua, 2))), 0;
  }
  /// Withdraw()
  static int Withdraw(lua_State* lua) { return Around(lua).store.Withdraw(), 0; }
  /// Break(file, "refuse", "stall", "cut" or "corrupt"); without a fault it is whole again
  static int Break(lua_State* lua) {
    static constexpr const char* faults[] = {"none", "refuse", "stall", "cut", "corrupt", nullptr};
    // The cast takes the name's place in the list, "none" being 0 and "stall" 2, so the list must
    // keep the order of Store::Fault.
    const auto fault = static_cast<Store::Fault>(luaL_checkoption(lua, 2, "none", faults));
    return Around(lua).store.Break(std::string(Text(lua, 1)), fault), 0;
  }

  // Scripts reach a function only by its row here, under the name in the row: WriteValue is
  // host.Written. The row of nulls ends the list.
  static void Open(lua_State* lua) {
    using Engine::Guarded;
    static constexpr luaL_Reg functions[] = {{"Now", Guarded<Now>},
                                             {"HoldTime", Guarded<HoldTime>},
                                             {"MoveTime", Guarded<MoveTime>},
                                             {"Log", Guarded<Log>},
                                             {"Warn", Guarded<Warn>},
                                             {"HashPassword", Guarded<HashPassword>},
                                             {"MatchesPassword", Guarded<MatchesPassword>},
                                             {"HasField", Guarded<HasField>},
                                             {"IsReceived", Guarded<IsReceived>},
                                             {"Send", Guarded<Send>},
                                             {"Close", Guarded<Close>},
                                             {"GameData", Guarded<GameData>},
                                             {"PlayerFiles", Guarded<PlayerFiles>},
                                             {"ReadPlayerFile", Guarded<ReadPlayerFile>},
                                             {"WritePlayerFile", Guarded<WritePlayerFile>},
                                             {"NotePlayerFile", Guarded<NotePlayerFile>},
                                             {"RemovePlayerFile", Guarded<RemovePlayerFile>},
                                             {"Written", Guarded<WriteValue>},
                                             {"DownloadAddress", Guarded<DownloadAddress>},
                                             {"Publish", Guarded<Publish>},
                                             {"Withdraw", Guarded<Withdraw>},
                                             {"Break", Guarded<Break>},
                                             {nullptr, nullptr}};
    luaL_newlib(lua, functions);
    // Copied once, while the scripts aren't loaded yet; a later change in the surroundings
    // wouldn't show in host.recording.
    lua_pushboolean(lua, Around(lua).recording);
    lua_setfield(lua, -2, "recording");
    lua_setglobal(lua, "host");
  }
};

// The pointer to this object must be in the extra space before HostFunctions::Open, which already
// uses it. As the state keeps that pointer, the object must stay where it is as long as scripts
// run.
Rules::Rules(const Surroundings& surroundings, const std::vector<fs::path>& folders)
    : around(surroundings), lua(luaL_newstate(), &lua_close) {
  *static_cast<Rules**>(lua_getextraspace(lua.get())) = this;
  luaL_openlibs(lua.get());
  // With false the module becomes no global; scripts get it through require. The call leaves a
  // copy on the stack, which the next line pops.
  luaL_requiref(lua.get(), "rapidjson", Engine::OpenRapidJson, false);
  lua_pop(lua.get(), 1);
  HostFunctions::Open(lua.get());
  // Folders run in the order given, so scripts in a later one can use or replace what earlier ones
  // defined. The first script that fails ends the construction with an exception.
  for (const fs::path& folder : folders) {
    for (const fs::path& script : ScriptsOf(folder)) Run(script);
  }
}

void Rules::Run(const fs::path& script) {
  // The "@" tells Lua that the name is a file's, so errors and traces show the folder and the
  // script, such as "folder/file.lua:12".
  const std::string name = "@" + (script.parent_path().filename() / script.filename()).string();
  const std::string text = Engine::Files::Read(script).value_or("");
  lua_pushcfunction(lua.get(), Traceback);
  // "t" admits source text only, no precompiled chunks. At the call the stack holds the handler
  // and then the chunk, hence -2 for the handler. A script that doesn't compile never runs, so its
  // error comes without a trace.
  if (luaL_loadbufferx(lua.get(), text.data(), text.size(), name.c_str(), "t") != LUA_OK ||
      lua_pcall(lua.get(), 0, 0, -2) != LUA_OK) {
    throw std::runtime_error(luaL_tolstring(lua.get(), -1, nullptr));
  }
  lua_settop(lua.get(), 0);
}

// First half of a call into the scripts: puts the handler below the function. The caller then
// pushes the arguments in order and ends with Call, giving their count.
void Rules::Prepare(const char* function) {
  lua_pushcfunction(lua.get(), Traceback);
  lua_getglobal(lua.get(), function);
}

bool Rules::Call(int arguments, int results) {
  // The handler lies below the function and its arguments. For Received they fill places 1 to 5,
  // and 5 - 3 - 1 = 1 finds it.
  const int traceback = lua_gettop(lua.get()) - arguments - 1;
  if (lua_pcall(lua.get(), arguments, results, traceback) == LUA_OK) {
    // Taking the handler out from below leaves just the results on the stack.
    lua_remove(lua.get(), traceback);
    return true;
  }
  Engine::Log::Error(luaL_tolstring(lua.get(), -1, nullptr));
  // Drops the handler, the error and its text, so the stack is as it was before Prepare. A global
  // that no script defines ends here too, since calling nil is an error.
  lua_settop(lua.get(), traceback - 1);
  return false;
}

void Rules::Opened(int link, const std::string& address) {
  Prepare("Opened");
  lua_pushinteger(lua.get(), link);
  Push(lua.get(), address);
  Call(2);
}

void Rules::Received(int link, const Messages::Type& type, std::string_view body) {
  Prepare("Received");
  lua_pushinteger(lua.get(), link);
  Push(lua.get(), type.name());
  // On success the table is on top as the third argument. On failure nothing was added, and the
  // handler, the function and two arguments still wait, which the settop below clears away.
  if (around.messages.Read(lua.get(), type, body)) {
    Call(3);
    return;
  }
  Engine::Log::Warning(fmt::format("link {}: {} bytes that are no {}", link, body.size(), type.name()));
  lua_settop(lua.get(), 0);
}

void Rules::Closed(int link) {
  Prepare("Closed");
  lua_pushinteger(lua.get(), link);
  Call(1);
}

// Call's answer isn't looked at: a failure is in the log by then, and the next call starts with a
// clean stack.
void Rules::Keep() {
  Prepare("Keep");
  Call(0);
}

std::string Rules::Command(std::string_view json) {
  Prepare("Command");
  Push(lua.get(), json);
  // The caller gets JSON even when the script fails; the error itself goes only to the log.
  if (!Call(1, 1)) return R"({"error":"see the server's log"})";
  // Copied before the pop, after which Lua may free the text.
  const std::string answer(Text(lua.get(), -1));
  lua_pop(lua.get(), 1);
  return answer;
}

}  // namespace Server
