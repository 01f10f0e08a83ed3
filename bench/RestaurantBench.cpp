#include <benchmark/benchmark.h>
#include <chrono>
#include <cmath>
#include <ctime>
#include <malloc.h>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/input/Input.hpp"
#include "engine/platform/Window.hpp"

#include "game/restaurant/sim/AIManager.hpp"

#include "tests/fixtures/LoadedGame.hpp"
#include "tests/fixtures/Restaurants.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"

namespace {

using Engine::Input;

/// Two furnished restaurants, one of them on the screen.
class Town {
 public:
  explicit Town(int width = 270) : window("bench", width, width * 16 / 9) {
    // Nobody comes by himself, so that all frames are alike.
    restaurants.Open(0, 2).aiManager->SetEnabled(false);
    restaurants.Open(1, 1, 1).aiManager->SetEnabled(false);
  }

  /// What the processor does for a frame before the graphics driver gets it, in seconds.
  double Frame() {
    painter.Refresh();
    painter.Begin(window.View());
    const auto start = std::chrono::steady_clock::now();
    game.scene.Step();
    Engine::SceneDrawing::Run(game.scene, painter);
    const std::chrono::duration<double> taken = std::chrono::steady_clock::now() - start;
    painter.End();
    window.Read();  // a driver without a screen keeps every frame that nobody has looked at
    return taken.count();
  }
  /// The drawing alone, with all that a driver without a graphics card does on its threads, in seconds.
  /// `whole`: also of what has stayed the same since the last frame, as when the map is dragged.
  double Drawing(bool whole) {
    const auto processorTime = [] {
      timespec now{};
      clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &now);
      return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
    };
    game.scene.Step();
    if (whole) painter.Refresh();
    const double start = processorTime();
    painter.Begin(window.View());
    Engine::SceneDrawing::Run(game.scene, painter);
    painter.End();
    window.Read();
    const double drawn = processorTime();
    window.Read();  // reading alone isn't drawing
    return drawn - start - (processorTime() - drawn);
  }
  /// Guests all over the picture.
  void Invite(int count) {
    const Engine::Vec3 middle = restaurants.camera->GetNode().WorldPosition();
    for (int i = 0; i < count; ++i) {
      auto guest = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
          "prefabs/q_roleani.ab", "customer" + std::to_string(i % 25 + 1), false, nullptr);
      const float across = static_cast<float>(i % 5) - 2, up = static_cast<float>(i / 5) - 3.5f;
      guest->SetWorldPosition({middle.x + across * 2, middle.y + up * 2, 0});
    }
  }
  void Step() { game.scene.Step(); }
  int Draws() const { return painter.Count().draws; }

  /// A finger that goes round and round on the map, once in two seconds.
  void MoveFinger(int frame) {
    const float turn = static_cast<float>(frame % 120) / 120 * 6.2832f;
    Input::Current().Move(0, {540 + 300 * std::cos(turn), 700 + 300 * std::sin(turn)});
  }

 private:
  inline static const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;
  Engine::Window window;
  Engine::Painter painter;
  TemporaryFolder data;
  Tests::LoadedGame game{PACKAGE, data.path};
  Tests::Restaurants restaurants;
};

void StandingRestaurant(benchmark::State& state) {
  Town town;
  for (auto _ : state) state.SetIterationTime(town.Frame());
  state.counters["draws"] = town.Draws();
}
BENCHMARK(StandingRestaurant)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// At full size, as on machines without a graphics card, and in tests; by the number of guests. Whole frames
/// are drawn in turn with the others: on a busy machine the share tells more than milliseconds. Before
/// anything was kept from the last frame, and with finer reduced pictures, each took 77 and 115 ms.
void DrawnBySoftware(benchmark::State& state) {
  Town town(1080);
  town.Invite(static_cast<int>(state.range(0)));
  town.Drawing(true);
  double all = 0, whole = 0;
  for (auto _ : state) {
    const double seconds = town.Drawing(false);
    state.SetIterationTime(seconds);
    all += seconds;
    whole += town.Drawing(true);
  }
  state.counters["whole ms"] = benchmark::Counter(whole * 1000, benchmark::Counter::kAvgIterations);
  state.counters["share"] = all / whole;
}
BENCHMARK(DrawnBySoftware)->Arg(0)->Arg(40)->UseManualTime()->Unit(benchmark::kMillisecond);

void DraggedRestaurant(benchmark::State& state) {
  Town town;
  Input::Current().Press(0, {540, 160});
  int frame = 0;
  for (auto _ : state) {
    town.MoveFinger(frame++);
    state.SetIterationTime(town.Frame());
  }
}
BENCHMARK(DraggedRestaurant)->UseManualTime()->Unit(benchmark::kMicrosecond);

/// Ten minutes in which the map is dragged and zoomed, the hours pass, and furniture is put up anew. What the
/// second five minutes add to the memory in use must be next to nothing.
void TenMinutesOfPlay(benchmark::State& state) {
  Town town;
  const auto minutes = [&](int count) {
    auto& player = Model::PlayerKernalData::GetInstance();
    for (int frame = 0; frame < count * 3600; ++frame) {
      if (frame % 600 == 0) Input::Current().Press(0, {540, 160});
      if (frame % 600 == 300) Input::Current().Release(0);
      if (frame % 600 > 300) Input::Current().Wheel({540, 160}, {0, frame % 100 < 50 ? 0.2f : -0.2f});
      town.MoveFinger(frame);
      frame % 10 == 0 ? void(town.Frame()) : town.Step();
      if (frame % 3600 != 0) continue;
      player.SetTimestamp(frame * 10);
      auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
      for (auto& [id, shop] : Global::SysDefine::dicShops) {
        Global::SysHelper::SwichSceneMapMask(*shop);
        Global::SysHelper::UpdateMapDisplay(lua, *shop, player.dicUserFurniture.at(id), true);
      }
    }
    return mallinfo2().uordblks;
  };
  for (auto _ : state) {
    const auto before = minutes(5);
    state.counters["KiB more"] = (static_cast<double>(minutes(5)) - static_cast<double>(before)) / 1024;
  }
}
BENCHMARK(TenMinutesOfPlay)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
