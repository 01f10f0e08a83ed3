#pragma once
#include <memory>
#include <vector>

#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Poses.hpp"
#include "engine/graphics/Visual.hpp"

namespace Engine {

class Painter;

/// A picture in the world. What lies over what: the greater sortingOrder, then the smaller z, then the lower
/// place, then the later one in the tree. Below a canvas, or in a figure, the tree alone decides.
class SpriteRenderer final : public Visual {
 public:
  SpriteRenderer() : Visual(Role::Sprite) {}

  std::shared_ptr<Picture> picture;
  Color color;
  int sortingOrder = 0;
  /// A figure: all that hangs below is drawn with it, at its place among the others, and fades with it.
  bool figure = false;
  /// How far a figure reaches from its place, in world units: there it is tapped, and when all round that is
  /// out of sight, none of it is drawn.
  Box reach;
  /// What a figure is put together from, and how it lies: an Animator moves it.
  std::vector<std::shared_ptr<Picture>> parts;
  std::shared_ptr<const Poses> poses;
  std::size_t moment = 0;
  std::uint64_t hiddenParts = 0;
  /// Where it counts as standing among the others, from its own place: a figure on a chair sits between the
  /// chair's seat and its back.
  Vec3 sortingOffset;
  /// Another size than the picture's own, in canvas units: stretched, or filled with copies.
  Vec2 size{0, 0};
  bool tiled = false;

  /// The rectangle of the picture, or of the figure, in the node's own coordinates, as colliders are fitted
  /// to.
  Box Bounds() const;
  /// The same in the world, upright.
  Box WorldBounds() const;

  /// The painter's coordinates are the node's own.
  void Draw(Painter& painter) const;

 private:
  Box PictureArea() const;
  void DrawParts(Painter& painter) const;
  Vec2 Size() const { return size == Vec2{} && picture ? picture->size : size; }
};

}  // namespace Engine
