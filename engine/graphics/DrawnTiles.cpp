/*
 * Turns areas of the Screen into ranges of tiles, in which Mark records steps and Last finds the
 * latest.
 */
#include "engine/graphics/DrawnTiles.hpp"

#include <algorithm>

namespace Engine {

DrawnTiles::Range::Range(const Box& area) {
  auto tile = [](float place, int count) {
    // Clamping keeps the indices inside `steps`; what lies off the Screen counts for the border
    // tiles.
    return static_cast<std::size_t>(std::clamp(place / side, 0.0f, static_cast<float>(count - 1)));
  };
  constexpr float edge = 0.01f;  // neighbours that only touch share no tile
  // If two areas meet at 16, the left one ends in tile 1 (15.99 / 8) and the right one begins in
  // tile 2 (16.01 / 8).
  left = tile(area.left + edge, across);
  right = tile(area.Right() - edge, across);
  from = tile(area.bottom + edge, up);
  to = tile(area.Top() - edge, up);
}

std::uint16_t DrawnTiles::Last(const Box& area) const {
  Range range(area);
  std::uint16_t last = 0;
  for (std::size_t y = range.from; y <= range.to; ++y) {
    const std::uint16_t* row = &steps[y * across];
    for (std::size_t x = range.left; x <= range.right; ++x) last = std::max(last, row[x]);
  }
  return last;
}

void DrawnTiles::Mark(const Box& area, std::uint16_t step) {
  Range range(area);
  for (std::size_t y = range.from; y <= range.to; ++y) {
    std::uint16_t* row = &steps[y * across];
    // An earlier step never replaces a later one.
    for (std::size_t x = range.left; x <= range.right; ++x) row[x] = std::max(row[x], step);
  }
}

}  // namespace Engine
