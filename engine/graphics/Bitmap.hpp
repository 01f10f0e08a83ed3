#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

namespace Engine {

/// Pixels in memory: red, green, blue and alpha, one byte each, the top row first.
/// Colours are premultiplied by alpha, as everywhere in the engine, so that edges blend without fringes.
class Bitmap {
 public:
  Bitmap() = default;
  Bitmap(int w, int h)
      : width(w), height(h), pixels(static_cast<std::size_t>(w) * static_cast<std::size_t>(h) * 4) {}

  int width = 0, height = 0;
  std::vector<std::uint8_t> pixels;

  std::array<int, 4> At(int x, int y) const;
  void FlipVertically();

  std::string ToPng() const;
  /// Throws when the file can't be written.
  void Save(const std::string& path) const;
};

}  // namespace Engine
