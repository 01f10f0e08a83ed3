#pragma once
#include <filesystem>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/platform/Window.hpp"

#include "tests/fixtures/LoadedGame.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"

namespace Pack {

/// Where this folder's tools put up what a package holds, to take a picture of it.
class Stage {
 public:
  explicit Stage(const std::filesystem::path& package)
      : game(std::filesystem::absolute(package), data.path) {}

  void Steps(int count) {
    while (count-- > 0) game.scene.Step();
  }
  void Save(const std::filesystem::path& picture) {
    painter.Begin(window.View());
    Engine::SceneDrawing::Run(game.scene, painter);
    painter.End();
    window.Read().Save(picture);
  }

 private:
  Engine::Window window{"picture", static_cast<int>(Engine::Screen::width),
                        static_cast<int>(Engine::Screen::height)};
  Engine::Painter painter;
  TemporaryFolder data;

 public:
  Tests::LoadedGame game;
};

}  // namespace Pack
