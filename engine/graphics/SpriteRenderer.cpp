#include "engine/graphics/SpriteRenderer.hpp"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

Box SpriteRenderer::Bounds() const {
  if (!picture) return {};
  Vec2 whole = Size() * (1 / Screen::unitsPerWorld);
  return {-picture->pivot.x * whole.x, -picture->pivot.y * whole.y, whole.x, whole.y};
}

Box SpriteRenderer::WorldBounds() const {
  Box own = Bounds();
  const Affine& world = GetNode().World();
  Vec2 middle = world.Point({own.Center().x, own.Center().y, 0}).XY();
  Vec2 half{(std::abs(world.x.x) * own.width + std::abs(world.y.x) * own.height) / 2,
            (std::abs(world.x.y) * own.width + std::abs(world.y.y) * own.height) / 2};
  return {middle.x - half.x, middle.y - half.y, half.x * 2, half.y * 2};
}

void SpriteRenderer::Draw(Painter& painter) const {
  if (!picture) return;
  Box area = Bounds();
  if (!painter.Sees(area)) return;
  if (size == Vec2{}) return picture->DrawPiece(painter, area, {0, 0, 1, 1}, color);
  // Borders and copies are measured in canvas units.
  Affine place = painter.Placed();
  constexpr float scale = 1 / Screen::unitsPerWorld;
  painter.Place(place * Affine::Of({}, {}, {scale, scale, scale}));
  area = {area.left / scale, area.bottom / scale, area.width / scale, area.height / scale};
  tiled ? picture->Tile(painter, area, color) : picture->Stretch(painter, area, color);
  painter.Place(place);
}

}  // namespace Engine
