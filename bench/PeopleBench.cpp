/*
 * Measures frames of a crowd of animated people, with everybody in the picture or strewn over a
 * larger place. The constructor loads the people from the game's bundles and places them; each
 * measured frame then moves them, steps the scene and draws it. Only the processor time of the
 * calling thread counts, from before the movement until the drawing has been handed to the
 * painter.
 */
#include <benchmark/benchmark.h>
#include <ctime>
#include <random>

#include "engine/animation/Animator.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/platform/Window.hpp"

#include "game/foundation/AssetBundleMgr.hpp"

#include "tests/fixtures/LoadedGame.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"

namespace {

using namespace Engine;

/// People who walk over a place as wide as `reach` pictures, each to and fro.
class Crowd {
 public:
  // The fixed seed puts everybody in the same places on each run. A reach of 2 spreads them from
  // -10.8 to 10.8 across and from -19.2 to 16 upwards.
  Crowd(std::int64_t count, float reach) {
    Node::Create("Camera").Add<Camera>();
    std::mt19937 random(7);
    std::uniform_real_distribution<float> across(-5.4f * reach, 5.4f * reach), up(-9.6f * reach, 8 * reach);
    for (std::int64_t i = 0; i < count; ++i) {
      // There are 25 figures to choose from, taken in turn: person 24 is customer25, and person 25
      // is customer1 again.
      auto person = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
          "prefabs/q_roleani.ab", "customer" + std::to_string(i % 25 + 1), false, nullptr);
      person->SetWorldPosition({across(random), up(random), 0});
      walkers.push_back({*person, static_cast<int>(i % 4)});
    }
  }

  void Step() {
    for (auto& walker : walkers) {
      // Everybody turns round on the first step and then after each 120. Taking the way from 3
      // swaps 0 with 3 and 1 with 2, which reverses both directions: way 0 goes right and up, way
      // 3 left and down. So people stay near their starting places however long the benchmark
      // runs.
      if (frame % 120 == 0) {
        walker.way = 3 - walker.way;
        walker.node->Get<Animator>()->SetTrigger(triggers[walker.way]);
      }
      const float right = walker.way % 2 == 0 ? 1.0f : -1.0f, upwards = walker.way < 2 ? 0.5f : -0.5f;
      walker.node->SetLocalPosition(walker.node->LocalPosition() +
                                    Vec3{right, upwards, 0} * (1.8f * Clock::step));
    }
    ++frame;
    game.scene.Step();
  }

  /// What the game's thread does for a frame before the graphics driver gets it, whatever else runs on the
  /// machine.
  void Measure(benchmark::State& state) {
    for (auto _ : state) {
      painter.Refresh();
      painter.Begin(window.View());
      const double start = ThreadSeconds();
      Step();
      SceneDrawing::Run(game.scene, painter);
      state.SetIterationTime(ThreadSeconds() - start);
      painter.End();
      window.Read();  // a driver without a screen draws on beside us
    }
    state.counters["draws"] = painter.Count().draws;
    // Four vertices are counted as one part, so 4000 vertices make 1000 parts.
    state.counters["parts"] = painter.Count().vertices / 4;
  }

 private:
  static double ThreadSeconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
  }
  // Indexed by `way`, so the order must match the directions worked out in `Step`.
  static constexpr const char* triggers[] = {"tri_run_1", "tri_run_4", "tri_run_2", "tri_run_3"};
  struct Walker {
    Ref<Node> node;
    int way;
  };
  // Set during static initialization, before a window is made. The 0 keeps a driver that the
  // environment already names.
  inline static const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;
  Window window{"bench", 270, 480};
  Painter painter;
  // Must stand before `game`, which takes its path and is destroyed before the folder.
  TemporaryFolder data;
  Tests::LoadedGame game{PACKAGE, data.path};
  std::vector<Walker> walkers;
  int frame = 0;
};

void PeopleInThePicture(benchmark::State& state) { Crowd(state.range(0), 0.9f).Measure(state); }
BENCHMARK(PeopleInThePicture)->Arg(160)->Arg(1000)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// As on a map of which a quarter shows.
void PeopleOnTheMap(benchmark::State& state) { Crowd(state.range(0), 2).Measure(state); }
BENCHMARK(PeopleOnTheMap)->Arg(160)->Arg(1000)->UseManualTime()->Unit(benchmark::kMicrosecond);

}  // namespace
