#include "app/FilmStrip.hpp"

#include <algorithm>
#include <cstring>
#include <utility>

using Engine::Bitmap;

namespace {

std::uint8_t* PixelAt(Bitmap& picture, int x, int y) {
  return picture.pixels.data() + static_cast<std::size_t>(y * picture.width + x) * 4;
}

/// The mean colour of the pixels that become one.
void Average(const Bitmap& picture, int left, int top, int right, int bottom, std::uint8_t* to) {
  std::array<int, 4> sum{};
  int count = 0;
  for (int y = top; y < bottom; ++y) {
    for (int x = left; x < right; ++x, ++count) {
      const auto color = picture.At(x, y);
      for (std::size_t i = 0; i < 4; ++i) sum[i] += color[i];
    }
  }
  for (std::size_t i = 0; i < 4; ++i) to[i] = static_cast<std::uint8_t>(sum[i] / std::max(count, 1));
}

}  // namespace

void FilmStrip::Add(const Bitmap& picture) {
  Bitmap& frame = frames.emplace_back(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      Average(picture, x * picture.width / width, y * picture.height / height,
              (x + 1) * picture.width / width, (y + 1) * picture.height / height, PixelAt(frame, x, y));
}

void FilmStrip::Add(const Bitmap& picture, int x, int y) {
  const int left = std::clamp(x - width / 2, 0, std::max(0, picture.width - width));
  const int top = std::clamp(y - height / 2, 0, std::max(0, picture.height - height));
  Bitmap& frame = frames.emplace_back(width, height);
  for (int row = 0; row < std::min(height, picture.height); ++row)
    for (int column = 0; column < std::min(width, picture.width); ++column)
      Average(picture, left + column, top + row, left + column + 1, top + row + 1,
              PixelAt(frame, column, row));
}

void FilmStrip::Save(const std::string& file) {
  const int count = static_cast<int>(frames.size());
  constexpr int gap = 6;
  Bitmap strip(std::clamp(count, 1, inRow) * (width + gap) - gap,
               std::max(1, (count + inRow - 1) / inRow) * (height + gap) - gap);
  for (int i = 0; i < count; ++i)
    for (int row = 0; row < height; ++row)
      std::memcpy(PixelAt(strip, i % inRow * (width + gap), i / inRow * (height + gap) + row),
                  PixelAt(frames[static_cast<std::size_t>(i)], 0, row), static_cast<std::size_t>(width) * 4);
  strip.Save(file);
  frames.clear();
}
