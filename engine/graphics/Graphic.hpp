#pragma once
#include "engine/core/Geometry.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

class Painter;

/// Something drawn in the interface, within its node's rectangle. Later siblings and children lie on top.
class Graphic : public Component {
 public:
  Color color;
  /// A touch on it stops here, even where it is transparent.
  bool catchesTouches = true;

  /// Called once a frame while shown; emits vertices in world coordinates.
  virtual void Draw(Painter& painter) = 0;
};

}  // namespace Engine
