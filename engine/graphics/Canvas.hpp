#pragma once
#include <vector>

#include "engine/graphics/Visual.hpp"

namespace Engine {

class Camera;

/// The interface below its node: drawn in tree order, in canvas units. The outermost one brings its scale,
/// and, when it has a camera, the Screen's size.
class Canvas final : public Visual {
 public:
  Canvas() : Visual(Role::Canvas) {}

  /// Shows this canvas over all sprites that it sees. Without one, a canvas stands in the world like a
  /// sprite. Canvases within canvases need none.
  Ref<Camera> camera;
  /// Among the canvases of a camera, and in the world among the sprites.
  int sortingOrder = 0;
  /// Within another canvas: takes its own place by sortingOrder, free of the masks and clips around it.
  bool sorts = false;

  /// The nearest canvas above, itself left out.
  Ref<Canvas> Outer() const;
  /// The camera that shows it, also when it is an inner one; none in the world.
  Camera* ShownBy() const;
  /// Those that are shown and have an order of their own, in the current scene.
  static std::vector<Canvas*> All();

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;

 private:
  /// Otherwise the canvas or figure above draws it.
  bool HasOwnPlace() const;
};

}  // namespace Engine
