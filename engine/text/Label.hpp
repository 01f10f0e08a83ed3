#pragma once
#include <memory>
#include <string>
#include <tuple>
#include <vector>

#include "engine/graphics/Graphic.hpp"
#include "engine/text/GlyphAtlas.hpp"
#include "engine/text/TextLayout.hpp"

namespace Engine {

/// A text in the interface. Its fields may be set at any time; the layout follows.
/// Positions are in the node's own coordinates; characters are counted without tags.
class Label : public Graphic {
 public:
  enum class Align { Left, Center, Right };
  enum class VerticalAlign { Top, Middle, Bottom };
  enum class Overflow {
    Show,      // beyond the rectangle
    Cut,       // at its edges
    Shrink,    // smaller letters, down to half their size, then dots
    Ellipsis,  // dots in place of what doesn't fit
  };

  std::string text;
  std::shared_ptr<Font> font;  // none: Font::standard
  std::shared_ptr<PictureSet> pictures;
  float fontSize = 36;
  float lineSpacing = 1;
  bool bold = false;
  bool rich = true;  // whether tags count; see RichText
  bool wrap = true;
  Align align = Align::Left;
  VerticalAlign verticalAlign = VerticalAlign::Middle;
  Overflow overflow = Overflow::Show;
  Color outlineColor{1, 1, 1, 1};
  float outlineWidth = 0;
  Color shadowColor{0, 0, 0, 0};
  Vec2 shadowOffset{0, -3};
  float shadowBlur = 4;
  /// How many characters are shown; below 0: all.
  int visibleCharacters = -1;

  void Draw(Painter& painter) override;
  /// Without wrapping: only line breaks of the text itself count.
  float PreferredWidth() override;
  float PreferredHeight() override;
  float PreferredHeight(float width);

  int CharacterCount();
  int LineCount();
  /// Where the caret before a character is drawn: a vertical line, without width.
  Box Caret(int character);
  /// The character whose caret position is nearest.
  int CharacterAt(Vec2 place);
  /// The ids of all links, in their order.
  std::vector<std::string> Links();
  /// The id of the link there, or "".
  std::string LinkAt(Vec2 place);

 private:
  using Inputs = std::tuple<std::string, std::shared_ptr<Font>, std::shared_ptr<PictureSet>, float, float,
                            bool, bool, float, Vec2, Overflow>;
  struct Laid {
    Inputs inputs;
    RichText text;
    TextLayout layout;
    int version = 0;  // 0: never laid out
  };
  enum class Layer { Shadow, Outline, Letter };
  struct Piece {
    Layer layer;
    std::size_t symbol;
    GlyphAtlas::Glyph glyph;  // in pixels around the node's origin
  };
  using Look = std::tuple<int, Box, Align, VerticalAlign, float, float, Vec2>;

  const Laid& Lay(Laid& laid, float wrapWidth, Vec2 room, Overflow how);
  const Laid& Current();
  Box Area() const;
  /// The upper left corner of a line.
  Vec2 LineStart(const TextLayout& layout, const TextLayout::Line& line) const;
  std::size_t VisibleSymbols(const Laid& laid) const;
  void PreparePieces(const Laid& laid, float scale);
  void AddPieces(const Laid& laid, Layer layer);
  void DrawPieces(Painter& painter, const Laid& laid, bool onPixels) const;
  void DrawPictures(Painter& painter, const Laid& laid) const;
  Color ColorOf(const Laid& laid, const Piece& piece) const;

  Laid natural, wrapped, shown;
  std::vector<Piece> pieces;
  Look look;                             // of the pieces
  float piecesScale = 0, lastScale = 0;  // pixels to a canvas unit
};

}  // namespace Engine
