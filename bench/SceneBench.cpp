#include <benchmark/benchmark.h>

#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;

constexpr int count = 10'000;

/// A list of rows with five parts each.
Node& Build(Scene& scene) {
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
  state.SetItemsProcessed(state.iterations() * count / 100);
}
BENCHMARK(FindNodes)->Unit(benchmark::kMicrosecond);

}  // namespace
