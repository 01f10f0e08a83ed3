/*
 * Gives script tests a Lua state with checking functions and collects the engine's log in logged.
 * Run turns a script's error into a test failure, so a false check in Lua counts like one in C++.
 */
#pragma once
#include <gtest/gtest.h>
#include <string>

#include "engine/core/Log.hpp"
#include "engine/script/Lua.hpp"

/// Runs scripts that check themselves: is(got, wanted) and fails(text, function, ...).
class ScriptTest : public testing::Test {
 protected:
  ScriptTest() {
    logged.clear();
    Engine::Log::SetSink(
        [](Engine::Log::Level, std::string_view text) { logged += std::string(text) + "\n"; });
    // Level 2 lays an error at the line that called the check, and find with true takes the text
    // literally, not as a pattern.
    lua.Run(R"(
      function is(got, wanted)
        if got ~= wanted then error("got " .. tostring(got) .. ", wanted " .. tostring(wanted), 2) end
      end
      function fails(text, f, ...)
        local ok, message = pcall(f, ...)
        if ok then error("it should have failed", 2) end
        if not tostring(message):find(text, 1, true) then error("another failure: " .. tostring(message), 2) end
      end
      Sample = native.Sample)");
  }
  ~ScriptTest() override { Engine::Log::SetSink(nullptr); }

  void Run(const std::string& script) {
    try {
      lua.Run(script, "test");
    } catch (const std::exception& e) {
      ADD_FAILURE() << e.what();
    }
  }

  Engine::Lua lua;
  // Static, since the sink's lambda captures nothing.
  static inline std::string logged;
};
