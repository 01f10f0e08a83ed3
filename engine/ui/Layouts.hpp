#pragma once
#include <optional>
#include <vector>

#include "engine/ui/Layout.hpp"

namespace Engine {

/// Updates the layouts of a scene at the end of each frame.
class Layouts {
 public:
  explicit Layouts(Scene& scene);

  /// Updates the layout of a node and all nodes below it now, active or not.
  static void Rebuild(Node& node);

  // For layouts.
  using Axis = Layout::Axis;
  /// The preferred size of a node's layout group or text.
  static std::optional<float> Preferred(const Node& node, Axis axis);
  /// The size that a node will get, `controlled` by its parent's group or not.
  static float Wanted(const Node& node, Axis axis, bool controlled);
  /// Sets a node's size, unless `sized`, and arranges the children of its group.
  static void Arrange(Node& node, Axis axis, bool sized);

 private:
  friend class Layout;
  void Run();
  static bool IsTop(const Node& node);
  static void Arrange(Node& top);

  std::vector<Layout*> shown;
};

}  // namespace Engine
