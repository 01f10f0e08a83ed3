#pragma once
#include <memory>
#include <string>

#include "engine/core/Asset.hpp"
#include "engine/core/Geometry.hpp"

namespace Engine {

class Painter;
class Texture;

/// A region of a texture, which several pictures of a bundle share.
class Picture final : public Asset {
 public:
  std::shared_ptr<Texture> page;
  Box textureArea{0, 0, 1, 1};  // of the texture, from 0 to 1, y upwards
  Vec2 size{100, 100};          // in canvas units, 100 to a world unit
  Vec2 pivot{0.5f, 0.5f};
  /// Borders that keep their size when the picture is stretched, in canvas units.
  float left = 0, right = 0, top = 0, bottom = 0;

  /// Fills the area; the borders keep their size.
  void Stretch(Painter& painter, const Box& area, Color color) const;
  /// Fills the area with copies side by side, from its lower left corner.
  void Tile(Painter& painter, const Box& area, Color color) const;
  /// Draws a part of it, given in fractions of the picture, y upwards.
  void DrawPiece(Painter& painter, const Box& area, const Box& piece, Color color) const;

  /// A placeholder for a missing picture, which is logged once.
  static std::shared_ptr<Picture> Missing(const std::string& name);
};

}  // namespace Engine
