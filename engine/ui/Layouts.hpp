#pragma once
#include <optional>
#include <vector>

#include "engine/ui/Layout.hpp"

namespace Engine {

/// Brings the layouts of a scene up to date at the end of each frame.
class Layouts {
 public:
  explicit Layouts(Scene& scene);

  /// Lays out a node and all below it now, shown or not.
  static void Rebuild(Node& node);

  // For layouts.
  using Axis = Layout::Axis;
  /// The size that a node's layout group or text would like.
  static std::optional<float> Preferred(const Node& node, Axis axis);
  /// The size that a node will get, `controlled` by its parent's group or not.
  static float Wanted(const Node& node, Axis axis, bool controlled);
  /// Sizes a node, unless that is done, and places what its group holds.
  static void Arrange(Node& node, Axis axis, bool sized);

 private:
  friend class Layout;
  void Run();
  static bool IsTop(const Node& node);
  static void Arrange(Node& top);

  std::vector<Layout*> shown;
};

}  // namespace Engine
