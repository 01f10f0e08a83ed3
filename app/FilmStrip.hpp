#pragma once
#include <string>
#include <vector>

#include "engine/graphics/Bitmap.hpp"

/// Several pictures of the game side by side in one, to see how something moves.
class FilmStrip {
 public:
  /// The whole picture, made smaller.
  void Add(const Engine::Bitmap& picture);
  /// The part of the picture round a pixel.
  void Add(const Engine::Bitmap& picture, int x, int y);
  /// In rows of eight. The next strip begins empty.
  void Save(const std::string& file);

 private:
  static constexpr int width = 270, height = 480, inRow = 8;
  std::vector<Engine::Bitmap> frames;
};
