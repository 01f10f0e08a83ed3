#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/graphics/Visual.hpp"

namespace Engine {

class Painter;

/// A visible component of the interface, drawn in its node's rectangle. Children and later siblings cover it.
class Graphic : public Visual {
 public:
  Color color;
  /// Whether it receives touches, also where it is transparent.
  bool catchesTouches = true;
  /// Inverts the masks above it: it is drawn only outside of them.
  bool outsideMasks = false;

  /// Called once a frame while shown. The painter's coordinates are the node's own: Rect::Bounds is its
  /// rectangle.
  virtual void Draw(Painter& painter) = 0;
  /// The size that its content needs, for layouts. The height is that for the present width.
  virtual float PreferredWidth() { return 0; }
  virtual float PreferredHeight() { return 0; }

 protected:
  Graphic() : Visual(Role::Graphic) {}
};

}  // namespace Engine
