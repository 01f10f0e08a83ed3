#pragma once
#include <memory>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Multiplies the opacity of everything below its node, and can make it ignore touches. Groups nest.
class FadeGroup final : public Visual {
 public:
  FadeGroup() : Visual(Role::Fade) {}
  float alpha = 1;
  bool catchesTouches = true;

  /// What it last looked like, and until when that still shows once its node is hidden.
  struct Glow {
    Painter::Afterglow drawn;
    double end = 0;
    double seconds = 0;  // that the fading takes
  };
  std::unique_ptr<Glow> glow;  // only for those that go softly

  bool LetsTouch(Vec3) const override { return catchesTouches; }
  /// The product of the alphas of all groups above a node.
  static float Above(const Node& node);
};

}  // namespace Engine
