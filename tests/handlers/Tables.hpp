#pragma once
#include <gtest/gtest.h>

#include "engine/script/Lua.hpp"

#include "game/model/PlayerKernalData.hpp"

namespace Tests {

/// A player without a game around, and config tables of a few rows, which each suite's first lines give.
class Tables : public testing::Test {
 protected:
  Tables();
  ~Tables() override;

  /// Config rows as the game's scripts have them: `item7 = { id = 7 }`. The lists that the game keeps of them
  /// are taken over as at its start.
  void Define(const std::string& rows);

  Engine::Lua& lua;
  Model::PlayerKernalData& player;
};

}  // namespace Tests
