#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

/// A text parsed into characters and their styles, which these tags set:
/// `<color=#RRGGBB>`, `<b>`, `<size=40>` (also `50%`), `<link=id>`, each with its end tag, and
/// `<sprite=name>`. Anything else in angle brackets is plain text.
class RichText {
 public:
  struct Style {
    std::optional<Color> color;
    bool bold = false;
    float size = 0;    // in canvas units; 0: as the text
    float factor = 1;  // of the size
    int link = -1;     // place in `links`
    bool operator==(const Style&) const = default;
  };
  struct Symbol {
    char32_t character = 0;
    std::uint16_t style = 0;
    std::int16_t picture = -1;  // place in `pictures`; then it stands for one character
    std::uint32_t from = 0;     // where it begins in the text, its tags left out
  };

  RichText() = default;
  explicit RichText(std::string_view text, bool tags = true);

  std::vector<Symbol> symbols;
  std::vector<Style> styles = std::vector<Style>(1);  // the first: without tags
  std::vector<std::string> links, pictures;

  /// What is drawn for some of the colours that texts name, "#RRGGBB" as it is written there.
  static std::map<std::string, Color, std::less<>> shades;

  /// How many characters a text shows.
  static int Length(std::string_view text);
  /// Its first `count` characters, or the rest after them, with all tags properly opened and closed.
  static std::string Head(std::string_view text, int count);
  static std::string Tail(std::string_view text, int count);
};

}  // namespace Engine
