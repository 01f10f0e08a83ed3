#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "engine/graphics/Bitmap.hpp"

namespace Engine {

/// Pixels for the graphics processor. Made and destroyed on any thread; they travel when they are first
/// drawn.
class Texture {
 public:
  /// With `smaller`, reduced copies are made too: for pictures that are shown much smaller than they are.
  explicit Texture(Bitmap bitmap, bool smaller = true);
  /// An empty page of coverage, as of letters, to be filled piece by piece.
  Texture(int width, int height);
  ~Texture();
  Texture(const Texture&) = delete;

  int Width() const { return width; }
  int Height() const { return height; }
  /// Writes into a page of coverage; `top` counts from the page's first row.
  void Write(int left, int top, int w, int h, std::span<const std::uint8_t> coverage);

  /// For the painter: makes it the one drawn with.
  void Use();
  /// For the painter: frees what was destroyed since.
  static void Collect();

 private:
  void Create();
  void SendPieces();

  struct Piece {
    int left, top, width, height;
    std::vector<std::uint8_t> pixels;
  };
  int width, height;
  bool coverage = false, smaller = false;
  std::vector<std::uint8_t> pixels;  // until they have travelled
  std::vector<Piece> pieces;         // written since the last use
  unsigned id = 0;
};

}  // namespace Engine
