#include "engine/graphics/Picture.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <set>

#include "engine/core/Log.hpp"
#include "engine/graphics/Painter.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {
namespace {

/// Where the two borders and the edges of one axis lie, in the area and as fractions of the picture.
struct Cuts {
  std::array<float, 4> place;
  std::array<float, 3> begin, end;  // of the parts, in the picture
  Cuts(float from, float length, float low, float high, float whole) {
    float fit =
        std::min(1.0f, length / std::max(low + high, 0.001f));  // borders shrink when there is no room
    place = {from, from + low * fit, from + length - high * fit, from + length};
    begin = {0, low / whole, 1 - high / whole};
    end = {begin[1], begin[2], 1};
    // A middle that has less room than it was drawn for loses its ends: squeezed, its outlines would blur.
    const float surplus = end[1] - begin[1] - (place[2] - place[1]) / whole;
    if (low + high <= 0 || surplus <= 0) return;
    begin[1] += surplus / 2;
    end[1] -= surplus / 2;
  }
};

std::shared_ptr<Texture> MissingPage() {
  constexpr int size = 64;
  Bitmap pixels(size, size);
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      bool edge = std::min({x, y, size - 1 - x, size - 1 - y}) < 3 || std::abs(x - y) < 3 ||
                  std::abs(x + y - size + 1) < 3;
      std::array<std::uint8_t, 4> light{0xf4, 0xe9, 0xd8, 0xff}, dark{0xd6, 0x4b, 0x8a, 0xff};
      std::ranges::copy(edge ? dark : light, pixels.pixels.begin() + (y * size + x) * 4);
    }
  return std::make_shared<Texture>(std::move(pixels));
}

}  // namespace

void Picture::DrawPiece(Painter& painter, const Box& area, const Box& piece, Color color) const {
  if (area.width <= 0 || area.height <= 0) return;
  float top = textureArea.bottom + piece.Top() * textureArea.height;
  Box rows{textureArea.left + piece.left * textureArea.width, 1 - top, piece.width * textureArea.width,
           piece.height * textureArea.height};
  if (!page || page->VisiblePieces().empty() || !painter.IsLarge(area))
    return painter.Draw(page, Painter::QuadOf(area, rows), color);
  // What is empty needn't be drawn. Neighbours share their edges' exact places, so that no gap opens.
  const auto x = [&](float texel) { return area.left + (texel - rows.left) / rows.width * area.width; };
  const auto y = [&](float texel) { return area.Top() - (texel - rows.bottom) / rows.height * area.height; };
  for (auto [left, upper, right, lower] : page->VisiblePieces()) {
    left = std::max(left, rows.left), right = std::min(right, rows.Right());
    upper = std::max(upper, rows.bottom), lower = std::min(lower, rows.Top());
    if (left >= right || upper >= lower) continue;
    painter.Draw(page,
                 {{{{x(left), y(upper)}, {left, upper}},
                   {{x(right), y(upper)}, {right, upper}},
                   {{x(right), y(lower)}, {right, lower}},
                   {{x(left), y(lower)}, {left, lower}}}},
                 color);
  }
}

void Picture::Stretch(Painter& painter, const Box& area, Color color) const {
  if (left + right + top + bottom <= 0) return DrawPiece(painter, area, {0, 0, 1, 1}, color);
  Cuts across(area.left, area.width, left, right, size.x), up(area.bottom, area.height, bottom, top, size.y);
  for (std::size_t y = 0; y < 3; ++y)
    for (std::size_t x = 0; x < 3; ++x)
      DrawPiece(painter,
                {across.place[x], up.place[y], across.place[x + 1] - across.place[x],
                 up.place[y + 1] - up.place[y]},
                {across.begin[x], up.begin[y], across.end[x] - across.begin[x], up.end[y] - up.begin[y]},
                color);
}

void Picture::Tile(Painter& painter, const Box& area, Color color) const {
  constexpr float most = 4096;  // a speck that fills a wall is stretched
  if (size.x <= 0 || size.y <= 0 || area.width / size.x * area.height / size.y > most)
    return DrawPiece(painter, area, {0, 0, 1, 1}, color);
  for (float y = 0; y < area.height; y += size.y)
    for (float x = 0; x < area.width; x += size.x) {
      float w = std::min(size.x, area.width - x), h = std::min(size.y, area.height - y);
      DrawPiece(painter, {area.left + x, area.bottom + y, w, h}, {0, 0, w / size.x, h / size.y}, color);
    }
}

std::shared_ptr<Picture> Picture::Missing(const std::string& name) {
  static std::set<std::string> named;
  static const auto page = MissingPage();
  if (named.insert(name).second) Log::Warning("missing picture: " + name);
  auto picture = std::make_shared<Picture>();
  picture->name = name;
  picture->page = page;
  return picture;
}

}  // namespace Engine
