#pragma once
#include "engine/graphics/Visual.hpp"

namespace Engine {

/// Shows what hangs below its node only within the shape of the node's own graphic; masks nest.
/// For plain rectangles Clip is quicker.
class Mask : public Visual {
 public:
  Mask() : Visual(Role::Mask) {}
  bool showsGraphic = true;  // whether the shape itself is drawn too
  /// Touches are cut at the node's rectangle, whatever the shape.
  bool LetsTouch(Vec3 place) const override;
};

}  // namespace Engine
