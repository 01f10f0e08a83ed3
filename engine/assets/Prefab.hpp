#pragma once
#include <string_view>

#include "engine/assets/Asset.hpp"
#include "engine/assets/PrefabFormat.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

/// A tree of nodes with their components, to be copied into the scene.
class Prefab final : public Asset {
 public:
  /// Throws std::runtime_error when the content is damaged.
  explicit Prefab(std::string_view content);

  /// A copy, named after the prefab with "(Clone)" behind. It wakes as a whole, inside this call.
  Node& Instantiate(Node* parent = nullptr) const;

 private:
  PrefabFormat::Tree tree;
};

}  // namespace Engine
