#pragma once
#include <string_view>

#include "engine/scene/Node.hpp"

namespace UIFW {

/// Helpers for all forms. Each group has a source file of its own.
class UIHelps {
 public:
  // Nodes below a parent, by name.

  /// None when there is none. The parent itself never counts.
  static Engine::Ref<Engine::Node> FindTheChildNode(const Engine::Node& parent, std::string_view childName);
  template <class T>
  static Engine::Ref<T> GetTheChildNodeComponentScripts(const Engine::Node& parent,
                                                        std::string_view childName) {
    const auto child = FindTheChildNode(parent, childName);
    return child ? child->template Get<T>() : nullptr;
  }
  /// A new component in place of those of its class that the node has.
  template <class T>
  static Engine::Ref<T> AddChildNodeComponent(const Engine::Node& parent, std::string_view childName) {
    const auto child = FindTheChildNode(parent, childName);
    if (!child) return nullptr;
    for (auto& old : child->template GetAll<T>()) Engine::Node::Destroy(*old);
    return child->template Add<T>();
  }
  /// Moves a node to its new parent's origin, neither turned nor scaled.
  static void AddChildNodeToParentNode(Engine::Node& parent, Engine::Node& child);
};

}  // namespace UIFW
