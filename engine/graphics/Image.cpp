/*
 * Draws a picture, or a plain colour where there is none, into the rectangle of its node. Area
 * settles the box first, shrunk to the picture's proportions if asked, and Draw then hands it to
 * the way of drawing that the mode names. Partial pictures are made in two ways: a bar by
 * narrowing the painter's limit for a moment, a sector by building quads around the middle.
 */
#include "engine/graphics/Image.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "engine/graphics/Painter.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {

void Image::TakePictureSize() {
  if (picture && GetNode().GetRect()) GetNode().GetRect()->SetSize(picture->size);
}

Box Image::Area() const {
  const Rect* rect = GetNode().GetRect();
  if (!rect) return {};
  Box area = rect->Bounds();
  if (!keepsShape || !picture || picture->size.x <= 0 || picture->size.y <= 0) return area;
  // The smaller ratio makes both sides fit. A picture of 200 by 100 in an area of 100 by 100 gets
  // 0.5, so it is drawn as 100 by 50.
  float scale = std::min(area.width / picture->size.x, area.height / picture->size.y);
  Vec2 size = picture->size * scale, middle = area.Center();
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

void Image::Draw(Painter& painter) {
  Box area = Area();
  if (area.width <= 0 || area.height <= 0 || !painter.Sees(area)) return;
  if (mode == Mode::Bar) return DrawBar(painter, area);
  if (mode == Mode::Radial) return DrawSector(painter, area);
  if (!picture) return painter.Fill(area, color);
  if (mode == Mode::Tile) return picture->Tile(painter, area, color);
  picture->Stretch(painter, area, color);
}

void Image::DrawBar(Painter& painter, const Box& area) const {
  float shownShare = std::clamp(fill, 0.0f, 1.0f);
  Box shown = area;
  if (fillFrom == Side::Left || fillFrom == Side::Right) shown.width *= shownShare;
  if (fillFrom == Side::Top || fillFrom == Side::Bottom) shown.height *= shownShare;
  if (fillFrom == Side::Right) shown.left = area.Right() - shown.width;
  if (fillFrom == Side::Top) shown.bottom = area.Top() - shown.height;
  // The picture is laid out over the whole area and only cut, so it does not get squeezed as the
  // fill changes. The old limit must come back, or later shapes would be cut as well.
  Box before = painter.Limit(shown);
  if (picture)
    picture->Stretch(painter, area, color);
  else
    painter.Fill(area, color);
  painter.RestoreLimit(before);
}

void Image::DrawSector(Painter& painter, const Box& area) const {
  float sweep =
      std::clamp(fill, 0.0f, 1.0f) * 8;  // in eighths of a turn, each of which ends at a corner or a side
  if (sweep <= 0) return;
  constexpr float eighth = std::numbers::pi_v<float> / 4;
  float start = fillFrom == Side::Right  ? 0.0f
                : fillFrom == Side::Top  ? 2.0f
                : fillFrom == Side::Left ? 4.0f
                                         : 6.0f;
  Box textureArea = picture ? picture->textureArea : Box{};
  auto corner = [&](float along) {
    float angle = (clockwise ? start - along : start + along) * eighth;
    Vec2 way{std::cos(angle), std::sin(angle)};
    // Dividing by the longer part pushes the point from the circle out to the edge of a square. At
    // 45 degrees both parts are about 0.707, which gives 0.5 each, so the corner at 1, 1 after the
    // shift.
    Vec2 onSquare = way * (0.5f / std::max(std::abs(way.x), std::abs(way.y)));
    return onSquare + Vec2{0.5f, 0.5f};
  };
  auto place = [&](Vec2 at) {
    return Painter::Corner{
        {area.left + at.x * area.width, area.bottom + at.y * area.height},
        {textureArea.left + at.x * textureArea.width, 1 - textureArea.bottom - at.y * textureArea.height}};
  };
  // One quad spans up to a quarter turn. It starts at the middle of a side, so its third point
  // falls on a corner of the rectangle. A fill of 0.3 sweeps 2.4: the first quad ends at 2, and
  // the second has both its last points at 2.4, so one of its triangles is empty.
  for (float from = 0; from < sweep; from += 2) {
    float middle = std::min(from + 1, sweep), to = std::min(from + 2, sweep);
    painter.Draw(picture ? picture->page : nullptr,
                 {place({0.5f, 0.5f}), place(corner(from)), place(corner(middle)), place(corner(to))}, color);
  }
}

}  // namespace Engine
