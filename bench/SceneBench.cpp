/*
 * Measures the scene's basic work: creating, finding, hiding and destroying nodes, with and
 * without routines and listeners on them. The first two benchmarks use a list of rows, the others
 * a crowd of followers under one parent. The crowd comes in two sizes, 1000 and 8000, so that a
 * cost which grows faster than the number of nodes shows.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Delegate.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;

constexpr int count = 10'000;

/// A list of rows with five parts each.
Node& Build(Scene& scene) {
  // 2000 rows of one node and four parts make the 10,000 that are counted; the list itself comes
  // on top.
  Node& list = Node::Create("list", &scene.Root());
  for (int row = 0; row < count / 5; ++row) {
    Node& node = Node::Create("row" + std::to_string(row), &list);
    for (const char* part : {"icon", "name", "count", "button"}) Node::Create(part, &node);
  }
  return list;
}

void CreateAndDestroyNodes(benchmark::State& state) {
  Scene scene;
  for (auto _ : state) {
    Build(scene).Destroy();
    scene.Step();
  }
  state.SetItemsProcessed(state.iterations() * count);
}
BENCHMARK(CreateAndDestroyNodes)->Unit(benchmark::kMillisecond);

/// Each row by its name, and a part of it.
void FindNodes(benchmark::State& state) {
  Scene scene;
  Node& list = Build(scene);
  int found = 0;
  for (auto _ : state)
    for (int row = 0; row < count / 5; row += 20)
      found += list.Find("row" + std::to_string(row))->Find("button") ? 1 : 0;
  benchmark::DoNotOptimize(found);
  // Every twentieth of 2000 rows is looked up, which makes 100 items a round; finding a row and
  // then its button counts as one.
  state.SetItemsProcessed(state.iterations() * count / 100);
}
BENCHMARK(FindNodes)->Unit(benchmark::kMicrosecond);

// Eight times as many things should cost eight times as much, not sixty-four times.

/// Something that follows somebody, and hears when it is called.
class Follower : public Component {
 public:
  // Stays null for a follower that never listens, and `Destroyed` then has nothing to remove.
  Event<>* calls = nullptr;
  void Call() {}
  void Hear(Event<>& event) {
    calls = &event;
    event.Add({this, &Follower::Call});
  }

 protected:
  // Runs again when a hidden follower reappears, so `HideAndShow` also pays for starting the
  // routines.
  void Shown() override { StartRoutine(Follow()); }
  void Destroyed() override {
    if (calls) calls->Remove({this, &Follower::Call});
  }

 private:
  // Static, so the endless routine holds no pointer to its follower.
  static Routine Follow() {
    while (true) co_await EndOfFrame();
  }
};

struct Crowd {
  Scene scene;
  Event<> calls;
  Node& parent = Node::Create("crowd", &scene.Root());
  explicit Crowd(benchmark::State& state, bool hears) {
    for (int i = 0; i < state.range(0); ++i) {
      auto& follower = Node::Create("follower", &parent).Add<Follower>();
      if (hears) follower.Hear(calls);
    }
    // Lets the new followers go through one frame before the measured part begins.
    scene.Step();
  }
};

void HideAndShow(benchmark::State& state) {
  Crowd crowd(state, false);
  for (auto _ : state) {
    crowd.parent.SetActive(false);
    crowd.parent.SetActive(true);
    crowd.scene.Step();
  }
}
BENCHMARK(HideAndShow)->Arg(1000)->Arg(8000)->Unit(benchmark::kMillisecond);

void DestroyOneAfterTheOther(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    auto crowd = std::make_unique<Crowd>(state, false);
    // The loop ends only because `Destroy` lowers the parent's child count at once. It takes the
    // first child each time, so the cost of removal at the front shows.
    state.ResumeTiming();
    while (crowd->parent.ChildCount() > 0) crowd->parent.Child(0).Destroy();
    crowd->scene.Step();
    state.PauseTiming();
    crowd.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(DestroyOneAfterTheOther)->Arg(1000)->Arg(8000)->Unit(benchmark::kMillisecond);

void ListenersThatEnd(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    auto crowd = std::make_unique<Crowd>(state, true);
    state.ResumeTiming();
    // The listeners go while `calls` still exists. In a `Crowd` the event is destroyed before the
    // scene, so followers that listen must not be left until then.
    crowd->parent.Destroy();
    crowd->scene.Step();
    state.PauseTiming();
    crowd.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(ListenersThatEnd)->Arg(1000)->Arg(8000)->Unit(benchmark::kMillisecond);

}  // namespace
