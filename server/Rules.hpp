#pragma once
#include <filesystem>
#include <lua.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "server/Messages.hpp"

namespace Server {

class Store;
class Time;

/// What the rules may ask of the program that runs them.
class RulesHost {
 public:
  /// Nothing happens when that link is closed.
  virtual void Send(int link, int id, std::string_view body) = 0;
  /// What waits to be sent still goes out.
  virtual void CloseLink(int link) = 0;

 protected:
  ~RulesHost() = default;
};

/// The game's rules: a Lua state that runs every script of its folders, sorted by name, and then hears of
/// links and messages. What the scripts may call stands in Rules.cpp.
class Rules {
 public:
  struct Surroundings {
    RulesHost& host;
    Messages& messages;
    Store& store;
    Time& time;
    std::filesystem::path players;
    /// The game's package, for its tables.
    std::filesystem::path package;
    /// Whether the messages are remembered for the control channel.
    bool recording;
  };

  /// Throws when a script fails.
  Rules(const Surroundings& surroundings, const std::vector<std::filesystem::path>& folders);

  void Opened(int link, const std::string& address);
  void Received(int link, const Messages::Type& type, std::string_view body);
  void Closed(int link);
  /// Writes down what changed since the last time.
  void Keep();
  /// Carries out a command of the control channel: JSON in, JSON out, also when it fails.
  std::string Command(std::string_view json);

 private:
  friend struct HostFunctions;

  void Run(const std::filesystem::path& script);
  /// Puts the scripts' function of that name on the stack, for Call.
  void Prepare(const char* function);
  /// Calls it with the values above it. An error is logged, and leaves nothing on the stack.
  bool Call(int arguments, int results = 0);

  Surroundings around;
  std::unique_ptr<lua_State, decltype(&lua_close)> lua;
};

}  // namespace Server
