#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Fades everything below its node, and may take it out of reach of touches. Groups in groups multiply.
class FadeGroup final : public Visual {
 public:
  FadeGroup() : Visual(Role::Fade) {}
  float alpha = 1;
  bool catchesTouches = true;

  bool LetsTouch(Vec3) const override { return catchesTouches; }
  /// What the groups above a node leave of its alpha.
  static float Above(const Node& node);
};

}  // namespace Engine
