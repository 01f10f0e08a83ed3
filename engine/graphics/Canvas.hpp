#pragma once
#include <vector>

#include "engine/graphics/Visual.hpp"

namespace Engine {

class Camera;

/// Root of an interface: draws the nodes below it in tree order, in canvas units. An outermost canvas sets
/// its node's scale, and, if it has a camera, also its size: that of the Screen.
class Canvas final : public Visual {
 public:
  Canvas() : Visual(Role::Canvas) {}

  /// The camera that shows this canvas, in front of all sprites. Without one, the canvas is sorted among the
  /// sprites of the world. Inner canvases need none.
  Ref<Camera> camera;
  /// Its order among the canvases of its camera, or among the sprites of the world.
  int sortingOrder = 0;
  /// Makes an inner canvas sort by its own sortingOrder, unaffected by the masks and clips around it.
  bool sorts = false;

  /// The nearest canvas above this one.
  Ref<Canvas> Outer() const;
  /// The camera of the outermost canvas; null in the world.
  Camera* ShownBy() const;
  /// The active canvases of the current scene that are sorted on their own.
  static std::vector<Canvas*> All();
  /// Gives those that cameras show the Screen's size, when it has changed.
  static void FollowScreen();

 protected:
  void Wake() override;
  void Shown() override;
  void Hidden() override;

 private:
  void TakeScreenSize();
  /// Whether it is sorted on its own, not drawn by a canvas or figure above.
  bool HasOwnPlace() const;
};

}  // namespace Engine
