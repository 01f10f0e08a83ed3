#pragma once
#include <array>
#include <rapidjson/document.h>
#include <string>
#include <vector>

#include "engine/graphics/Bitmap.hpp"

namespace Pack {

/// A picture as it is drawn: a complete SVG document, as large as the screen shows it.
struct Drawing {
  std::string name;
  std::string svg;
  float scale = 1;  // pixels for a canvas unit
  std::array<float, 4> border{};
  std::array<float, 2> pivot{0.5f, 0.5f};

  static std::vector<Drawing> List(const rapidjson::Value& fromScript);
  /// Throws when the document is broken or holds nothing.
  Engine::Bitmap Rasterise() const;
};

}  // namespace Pack
