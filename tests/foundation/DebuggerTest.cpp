/*
 * Catches log lines in a string shared by the file, to check how values become text and when the
 * log is silent. Both tests put in a sink of their own and take it out at the end, since the log
 * is shared too.
 */
#include <gtest/gtest.h>

#include "engine/core/Log.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/network/Net_Define.hpp"

namespace Global {
namespace {

std::string lines;

/// What the five levels and forms of a line come to.
std::string Written() {
  // Cleared first, so that each call returns its own lines alone.
  lines.clear();
  Debugger::Log("a");
  Debugger::LogFormat("{0}", {"b"});
  Debugger::LogWarning("c");
  // The places are filled by index, so this gives "ed".
  Debugger::LogWarningFormat("{1}{0}", {"d", "e"});
  Debugger::LogError("f");
  return lines;
}

TEST(Debugger, WritesAnyValue) {
  Engine::Log::SetSink([](Engine::Log::Level, std::string_view line) { lines += std::string(line) + " "; });
  lines.clear();
  Engine::Lua lua;
  lua.Run("for _, value in ipairs {'a', 1, 2.5, true, {3, 4}} do native.Global.Debugger.Log(value) end");
  lua.Run(
      "native.Global.Debugger.LogError(nil) "
      "native.Global.Debugger.LogWarning(native.Model.AdventureLevel())");
  // Tables and model objects are written as JSON, and nil as null.
  EXPECT_EQ(lines, "a 1 2.5 true [3,4] null {\"chapterID\":0,\"chapterProgress\":0} ");
  Engine::Log::SetSink(nullptr);
}

TEST(Debugger, IsSilentUnlessTheBuildIsForDevelopers) {
  using Network::Net_Define;
  // The environment is static, so the old one is put back for later tests.
  const auto before = Net_Define::netEnv;
  Engine::Log::SetSink([](Engine::Log::Level level, std::string_view line) {
    lines += std::to_string(static_cast<int>(level)) + std::string(line) + " ";
  });
  Net_Define::netEnv = nullptr;
  EXPECT_EQ(Written(), "0a 0b 1c 1ed 2f ") << "the resource isn't read yet";
  Net_Define::netEnv = std::make_shared<Model::NetEnv>();
  // A fresh environment has isDebug off, which silences even errors; having none at all lets every
  // level through.
  EXPECT_EQ(Written(), "");
  Net_Define::netEnv->isDebug = true;
  EXPECT_EQ(Written(), "0a 0b 1c 1ed 2f ");
  Net_Define::netEnv = before;
  Engine::Log::SetSink(nullptr);
}

}  // namespace
}  // namespace Global
