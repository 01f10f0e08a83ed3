#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/graphics/Visual.hpp"

namespace Engine {

class Painter;

/// Something drawn in the interface, within its node's rectangle. Later siblings and children lie on top.
class Graphic : public Visual {
 public:
  Color color;
  /// A touch on it stops here, even where it is transparent.
  bool catchesTouches = true;
  /// Drawn where the masks above it are not, instead of within them.
  bool outsideMasks = false;

  /// Called once a frame while shown. The painter's coordinates are the node's own: Rect::Bounds is its
  /// rectangle.
  virtual void Draw(Painter& painter) = 0;
  /// The size at which it looks best; layouts ask for it. The height is that for the present width.
  virtual float PreferredWidth() { return 0; }
  virtual float PreferredHeight() { return 0; }

 protected:
  Graphic() : Visual(Role::Graphic) {}
};

}  // namespace Engine
