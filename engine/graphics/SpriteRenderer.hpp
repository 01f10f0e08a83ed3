#pragma once
#include <memory>
#include <vector>

#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Poses.hpp"
#include "engine/graphics/Visual.hpp"

namespace Engine {

class Painter;

/// A picture in the world. It covers others by a greater sortingOrder, then a smaller z, then a lower y, then
/// a later place in the tree. Below a canvas, and within a figure, only the tree counts.
class SpriteRenderer final : public Visual {
 public:
  SpriteRenderer() : Visual(Role::Sprite) {}

  std::shared_ptr<Picture> picture;
  Color color;
  int sortingOrder = 0;
  /// Makes it a figure: the nodes below are sorted, drawn and faded together with it.
  bool figure = false;
  /// The bounds of a figure around its position, in world units: taps within them hit it, and while they are
  /// out of sight, none of it is drawn.
  Box reach;
  /// The pictures of an animated figure and their arrangement, which an Animator changes.
  std::vector<std::shared_ptr<Picture>> parts;
  std::shared_ptr<const Poses> poses;
  std::size_t moment = 0;
  std::uint64_t hiddenParts = 0;
  /// Added to its position for sorting only: so a figure on a chair is drawn between the chair's seat and its
  /// back.
  Vec3 sortingOffset;
  /// A size other than the picture's, in canvas units: the picture is stretched, or tiled.
  Vec2 size{0, 0};
  bool tiled = false;

  /// The rectangle of the picture or figure in the node's own coordinates; colliders take it over by default.
  Box Bounds() const;
  /// The axis-aligned bounds of the same in the world.
  Box WorldBounds() const;

  /// The painter's coordinates are the node's own.
  void Draw(Painter& painter) const;

 private:
  Box PictureArea() const;
  void DrawParts(Painter& painter) const;
  Vec2 Size() const { return size == Vec2{} && picture ? picture->size : size; }
};

}  // namespace Engine
