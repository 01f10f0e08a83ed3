#pragma once
#include <limits>
#include <memory>
#include <vector>

#include "engine/text/Font.hpp"
#include "engine/text/RichText.hpp"

namespace Engine {

class PictureSet;

/// The position of each character of a text, in canvas units, to the right and down from the upper left
/// corner. It doesn't depend on the pixels of the screen.
class TextLayout {
 public:
  static constexpr float pictureHeight = 1.15f;  // of the type size

  struct Format {
    std::shared_ptr<Font> font;
    float size = 36;
    bool bold = false;
    float lineSpacing = 1;
    float width = std::numeric_limits<float>::infinity();  // lines are wrapped there
    std::shared_ptr<PictureSet> pictures;
  };
  struct Place {
    Font::Letter letter;  // without a font: a space, or a picture
    float x = 0, advance = 0, size = 0;
  };
  struct Line {
    std::size_t from = 0, to = 0;  // symbols
    float width = 0;               // without the spaces at its end
    float top = 0, height = 0, base = 0;
  };

  TextLayout() = default;
  TextLayout(const RichText& text, const Format& format);

  const std::vector<Place>& Places() const { return places; }
  const std::vector<Line>& Lines() const { return lines; }
  float Width() const { return width; }
  float Height() const { return height; }
  /// Shortens the text until it fits the area, with "…" at its end.
  void Shorten(RichText& text, const Format& format, float width, float height);

 private:
  static Place Measure(const RichText& text, std::size_t symbol, const Format& format);
  void AddLine(const RichText& text, const Format& format, std::size_t from, std::size_t to);

  std::vector<Place> places;
  std::vector<Line> lines;
  float width = 0, height = 0;
};

}  // namespace Engine
