#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Multiplies the opacity of everything below its node, and can make it ignore touches. Groups nest.
class FadeGroup final : public Visual {
 public:
  FadeGroup() : Visual(Role::Fade) {}
  float alpha = 1;
  bool catchesTouches = true;

  bool LetsTouch(Vec3) const override { return catchesTouches; }
  /// The product of the alphas of all groups above a node.
  static float Above(const Node& node);
};

}  // namespace Engine
