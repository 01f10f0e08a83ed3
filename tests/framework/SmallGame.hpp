#pragma once
#include <gtest/gtest.h>
#include <map>
#include <memory>
#include <string>

#include "engine/input/Input.hpp"

#include "tests/LoadedGame.hpp"
#include "tests/TemporaryFolder.hpp"

namespace Tests {

/// The game with a content of a few lines, loaded as at its start: the real root layout, a few forms written
/// in Lua, a few rows. One for all tests of a suite; each test finds no form open.
class SmallGame : public testing::Test {
 public:
  static void SetUpTestSuite() { Start({}); }
  static void TearDownTestSuite();

 protected:
  /// With further files of content, or others in place of those that it has, by their path.
  static void Start(const std::map<std::string, std::string>& further);
  void TearDown() override;
  static Engine::Scene& Scene() { return game->scene; }
  static void Tap(Engine::Vec2 onScreen);
  static void Steps(int count);

  /// What the game logged since it was last asked.
  static std::string Logged();

 private:
  static std::unique_ptr<LoadedGame> game;
  static std::unique_ptr<TemporaryFolder> files;
};

}  // namespace Tests
