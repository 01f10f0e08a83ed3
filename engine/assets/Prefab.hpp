#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/assets/PrefabFormat.hpp"
#include "engine/core/Asset.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

/// A template for a tree of nodes with their components.
class Prefab final : public Asset {
 public:
  /// Throws std::runtime_error when the content is damaged.
  explicit Prefab(std::string_view content);
  ~Prefab() override;

  /// Creates the nodes, with "(Clone)" added to the prefab's name. They wake inside this call.
  /// Assets in other bundles are looked up when the first copy is created, or by Prepare.
  Node& Instantiate(Node* parent = nullptr);
  /// For what is shown soon: its pictures are unpacked meanwhile.
  void Prepare();

 private:
  class Model;
  PrefabFormat::Tree tree;
  std::vector<std::vector<Model>> models;  // of each node's components; none before the first copy
};

}  // namespace Engine
