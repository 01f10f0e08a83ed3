#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Shows the nodes below its own only within the shape of its node's graphic. Masks nest.
/// For plain rectangles Clip is quicker.
class Mask : public Visual {
 public:
  Mask() : Visual(Role::Mask) {}
  bool showsGraphic = true;  // whether the shape itself is drawn too
  /// For touches, the node's rectangle counts, not the shape.
  bool LetsTouch(Vec3 place) const override;
};

}  // namespace Engine
