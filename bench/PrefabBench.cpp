/*
 * Measures how fast a prefab is turned into nodes: a tree is built by hand, archived and read back
 * once, then instantiated a hundred times per round. Destroying the rows and the scene's next step
 * are timed as well.
 */
#include <benchmark/benchmark.h>

#include "engine/assets/Archive.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/scene/Scene.hpp"

namespace {

using namespace Engine;

/// Rows of twelve nodes with pictures, texts and buttons, as lists have them.
void RowsOfAList(benchmark::State& state) {
  using PrefabFormat::Field;
  PrefabFormat::Tree tree;
  for (int i = 0; i < 12; ++i) {
    // The index of the parent, with -1 for the root: nodes 1 to 3 hang on 0, nodes 4 to 6 on 3,
    // and so on.
    PrefabFormat::Node node{"Node" + std::to_string(i), "", i ? i - 1 - (i - 1) % 3 : -1, 0, true, true};
    if (i % 3 == 0) node.components.push_back({"Engine.Button", true, {}});
    std::vector<Field> fields{{"color", Field::Kind::Json, R"({"r":0.5,"g":0,"b":0,"a":1})"}};
    if (i % 3 == 1) fields.push_back({"text", Field::Kind::Json, R"("a name of some length")"});
    node.components.push_back({i % 3 == 1 ? "Engine.Label" : "Engine.Image", true, fields});
    tree.nodes.push_back(node);
  }
  ArchiveWriter archive;
  archive(tree);
  Prefab prefab(archive.bytes);
  Scene scene;
  for (auto _ : state) {
    Node& list = Node::Create("List");
    for (int i = 0; i < 100; ++i) prefab.Instantiate(&list);
    list.Destroy();
    scene.Step();
  }
  // One item is a whole row of twelve nodes.
  state.SetItemsProcessed(state.iterations() * 100);
}
BENCHMARK(RowsOfAList)->Unit(benchmark::kMicrosecond);

}  // namespace
