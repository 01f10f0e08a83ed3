#pragma once
#include <vector>

#include "engine/graphics/Bitmap.hpp"

namespace Pack {

/// Puts many pictures on few pages.
class Atlas {
 public:
  struct Place {
    int page = 0, left = 0, top = 0;
  };
  std::vector<Engine::Bitmap> pages;
  std::vector<Place> places;  // one for each picture, in their order

  explicit Atlas(const std::vector<Engine::Bitmap>& pictures);

 private:
  void Fill(const std::vector<Engine::Bitmap>& pictures, std::vector<std::size_t> left);
  void AddPage(const std::vector<Engine::Bitmap>& pictures, const std::vector<std::size_t>& which);
};

}  // namespace Pack
