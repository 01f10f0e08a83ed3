#include "engine/graphics/SpriteRenderer.hpp"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/scene/Node.hpp"

namespace Engine {

Box SpriteRenderer::Bounds() const { return reach.width > 0 ? reach : PictureArea(); }

Box SpriteRenderer::PictureArea() const {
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

void SpriteRenderer::DrawParts(Painter& painter) const {
  const std::size_t count = poses->parts.size();
  const Poses::Place* place = poses->places.data() + moment * count;
  constexpr float scale = 1 / Screen::unitsPerWorld;
  for (std::size_t i = 0; i < count; ++i, ++place) {
    const auto& part = poses->parts[i];
    if (hiddenParts >> part.number & 1 || part.picture >= parts.size()) continue;
    const Picture* drawn = parts[part.picture].get();
    if (!drawn || place->alpha <= 0) continue;
    const Vec2 size = drawn->size, low{-drawn->pivot.x * size.x, -drawn->pivot.y * size.y};
    const auto at = [&](float x, float y) { return (place->x * x + place->y * y + place->at) * scale; };
    const Box& area = drawn->textureArea;
    const Box rows{area.left, 1 - area.Top(), area.width, area.height};  // counted from the texture's first
    const float right = low.x + size.x, top = low.y + size.y;
    Color tint = color * part.color;
    tint.a *= place->alpha;
    painter.Draw(drawn->page,
                 {{{at(low.x, top), {rows.left, rows.bottom}},
                   {at(right, top), {rows.Right(), rows.bottom}},
                   {at(right, low.y), {rows.Right(), rows.Top()}},
                   {at(low.x, low.y), {rows.left, rows.Top()}}}},
                 tint);
  }
}

void SpriteRenderer::Draw(Painter& painter) const {
  if (poses) DrawParts(painter);
  if (!picture) return;
  Box area = PictureArea();
  if (!painter.Sees(area)) return;
  if (size == Vec2{}) return picture->DrawPiece(painter, area, {0, 0, 1, 1}, color);
  // Borders and copies are measured in canvas units.
  Affine place = painter.Placed();
  constexpr float scale = 1 / Screen::unitsPerWorld;
  painter.Place(place * Affine::Of({}, {}, {scale, scale, scale}));
  area = {area.left / scale, area.bottom / scale, area.width / scale, area.height / scale};
  if (tiled)
    picture->Tile(painter, area, color);
  else
    picture->Stretch(painter, area, color);
  painter.Place(place);
}

}  // namespace Engine
