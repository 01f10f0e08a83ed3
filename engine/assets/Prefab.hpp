#pragma once
#include <memory>
#include <string_view>
#include <vector>

#include "engine/assets/PrefabFormat.hpp"
#include "engine/core/Asset.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

/// A tree of nodes with their components, to be copied into the scene.
class Prefab final : public Asset {
 public:
  /// Throws std::runtime_error when the content is damaged.
  explicit Prefab(std::string_view content);
  ~Prefab() override;

  /// A copy, named after the prefab with "(Clone)" behind. It wakes as a whole, inside this call.
  /// What it shows from other bundles is looked up when the first copy is made.
  Node& Instantiate(Node* parent = nullptr);

 private:
  class Model;
  void Prepare();
  PrefabFormat::Tree tree;
  std::vector<std::vector<Model>> models;  // of each node's components; none before the first copy
};

}  // namespace Engine
