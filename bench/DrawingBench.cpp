#include <benchmark/benchmark.h>
#include <chrono>
#include <cstdlib>
#include <random>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Mask.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/platform/Window.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/scene/Scene.hpp"

namespace Engine {
namespace {

/// A scene and where it is drawn; the pictures lie on three pages, as of three bundles.
class Stage {
 public:
  Stage() {
    for (auto& picture : pictures) {
      Bitmap bitmap(64, 64);
      bitmap.pixels.assign(bitmap.pixels.size(), 200);
      picture = std::make_shared<Picture>();
      picture->page = std::make_shared<Texture>(std::move(bitmap));
      picture->size = {60, 60};
    }
  }

  /// Times what the processor does before the graphics driver gets the frame.
  void Measure(benchmark::State& state) {
    for (auto _ : state) {
      painter.Refresh();
      painter.Begin(window.View());
      auto start = std::chrono::steady_clock::now();
      SceneDrawing::Run(scene, painter);
      state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
      painter.End();
      window.Read();  // a driver without a screen keeps every frame that nobody has looked at
    }
    state.counters["draws"] = painter.Count().draws;
    state.counters["vertices"] = painter.Count().vertices;
  }

  inline static const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;
  Window window{"bench", 270, 480};
  Painter painter;
  Scene scene;
  Ref<Camera> camera = Node::Create("Camera").Add<Camera>();
  std::array<std::shared_ptr<Picture>, 3> pictures;
};

/// 2,000 sprites strewn over the screen, each over its neighbours.
void WorldOf2000Sprites(benchmark::State& state) {
  Stage stage;
  std::mt19937 random(7);
  std::uniform_real_distribution<float> across(-5.4f, 5.4f), up(-9.6f, 9.6f);
  for (std::size_t i = 0; i < 2000; ++i) {
    Node& node = Node::Create("Sprite");
    node.SetLocalPosition({across(random), up(random), 0});
    node.Add<SpriteRenderer>().picture = stage.pictures[i % 3];
  }
  stage.Measure(state);
}
BENCHMARK(WorldOf2000Sprites)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// A stage for an interface.
struct Interface : Stage {
  Node& root = Node::Create("Canvas");
  Interface() {
    root.SetActive(false);
    root.Add<Canvas>().camera = camera;
    root.SetActive(true);
  }
  Node& Add(Node& parent, Vec2 place, float size, std::size_t page) {
    Node& node = Node::Create("Image", &parent);
    Rect& rect = node.Add<Rect>();
    rect.SetSize({size, size});
    rect.SetAnchoredPosition(place);
    node.Add<Image>().picture = pictures[page];
    return node;
  }
};

/// 500 cells of a list, each a frame with three pictures on it.
void InterfaceOf2000Images(benchmark::State& state) {
  Interface stage;
  for (int i = 0; i < 500; ++i) {
    Node& cell = stage.Add(
        stage.root, {-513.0f + 54 * static_cast<float>(i % 20), -900.0f + 72 * static_cast<float>(i / 20)},
        50, 0);
    stage.Add(cell, {0, 0}, 40, 1);
    stage.Add(cell, {-12, -12}, 16, 2);
    stage.Add(cell, {12, -12}, 16, 1);
  }
  stage.Measure(state);
}
BENCHMARK(InterfaceOf2000Images)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// Portraits, each cut out by a shape of its own. Eight times as many should cost eight times as much.
void MaskedCells(benchmark::State& state) {
  Interface stage;
  for (int i = 0; i < state.range(0); ++i) {
    Node& cell = stage.Add(
        stage.root, {-530.0f + 18 * static_cast<float>(i % 60), -940.0f + 27 * static_cast<float>(i / 60)},
        16, 0);
    cell.Add<Mask>();
    stage.Add(cell, {0, 0}, 14, 1);
    stage.Add(cell, {0, 0}, 12, 2);
  }
  stage.Measure(state);
}
BENCHMARK(MaskedCells)->Arg(500)->Arg(4000)->UseManualTime()->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Engine
