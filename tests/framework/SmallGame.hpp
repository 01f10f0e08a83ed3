#pragma once
#include <gtest/gtest.h>
#include <memory>

#include "engine/input/Input.hpp"
#include "engine/scene/Scene.hpp"

#include "tests/TemporaryFolder.hpp"

namespace Tests {

/// The game with a content of a few lines, loaded as at its start: the real root layout, a few forms written
/// in Lua, a few rows. One for all tests of a suite; each test finds no form open.
class SmallGame : public testing::Test {
 public:
  static void SetUpTestSuite();
  static void TearDownTestSuite();

 protected:
  void TearDown() override;
  static Engine::Scene& Scene() { return *scene; }
  static void Tap(Engine::Vec2 onScreen);
  static void Steps(int count);

  /// What the game logged since it was last asked.
  static std::string Logged();

 private:
  static std::unique_ptr<Engine::Scene> scene;
  static std::unique_ptr<Engine::Input> input;
  static std::unique_ptr<TemporaryFolder> files;
};

}  // namespace Tests
