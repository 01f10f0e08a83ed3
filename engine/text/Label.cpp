/*
 * Lays out a label's text, turns it into textured quads and answers questions about carets, links
 * and sizes. Layouts come from Lay, which compares its inputs with those of the last time and
 * raises a version when it lays out anew. Draw takes the shown layout, has PreparePieces collect
 * glyphs for the present scale, then paints pieces and pictures. The pieces are kept from frame to
 * frame until the version, the placing or the resting scale changes. Drawing and hit testing both
 * start from LineStart, so they agree.
 */
#include "engine/text/Label.hpp"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/graphics/Painter.hpp"
#include "engine/graphics/PictureSet.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {
namespace {

constexpr float endless = std::numeric_limits<float>::infinity();
constexpr float largestLetter = 250;  // in pixels; greater ones are stretched

bool Near(float a, float b) { return std::abs(a - b) < 0.002f * b; }
int Fine(float pixels) { return static_cast<int>(std::lround(pixels * 64)); }

}  // namespace

Box Label::Area() const {
  const Rect* rect = GetNode().GetRect();
  return rect ? rect->Bounds() : Box{};
}

// Fills one of the caches natural, wrapped and shown, unless it was last laid out with equal
// inputs. They are separate so that asking for a preferred size doesn't throw away the layout on
// the screen. Without a font the text and layout are left empty, so callers must cope with a
// layout that has no lines.
const Label::Laid& Label::Lay(Laid& laid, float wrapWidth, Vec2 room, Overflow how) {
  const auto& used = font ? font : Font::standard;
  auto inputs = std::tie(text, used, pictures, fontSize, lineSpacing, bold, rich, wrapWidth, room, how);
  if (laid.version && laid.inputs == inputs) return laid;
  laid.inputs = inputs;
  ++laid.version;
  laid.text = used ? RichText(text, rich) : RichText();
  laid.layout = {};
  if (!used) return laid;
  TextLayout::Format format{used, fontSize, bold, lineSpacing, wrapWidth, pictures};
  laid.layout = TextLayout(laid.text, format);
  auto fits = [&] { return laid.layout.Height() <= room.y && laid.layout.Width() <= room.x; };
  // Tries 95%, 90% and so on of the type size down to about half, laying out from scratch each
  // time. Sizes that tags set in units stay as they are, since only the format's size changes.
  for (float part = 0.95f; how == Overflow::Shrink && part >= 0.5f && !fits(); part -= 0.05f) {
    format.size = fontSize * part;
    laid.layout = TextLayout(laid.text, format);
  }
  // Cuts laid.text along with the layout, which is why counts and links of the whole text are
  // taken from natural.
  if (how == Overflow::Shrink || how == Overflow::Ellipsis)
    laid.layout.Shorten(laid.text, format, room.x, room.y);
  return laid;
}

const Label::Laid& Label::Current() {
  Box area = Area();
  bool fitted = overflow == Overflow::Shrink || overflow == Overflow::Ellipsis;
  return Lay(shown, wrap ? area.width : endless, fitted ? Vec2{area.width, area.height} : Vec2{},
             fitted ? overflow : Overflow::Show);
}

float Label::PreferredWidth() { return std::ceil(Lay(natural, endless, {}, Overflow::Show).layout.Width()); }
float Label::PreferredHeight() { return PreferredHeight(Area().width); }
float Label::PreferredHeight(float width) {
  return std::ceil(Lay(wrapped, wrap ? width : endless, {}, Overflow::Show).layout.Height());
}

int Label::CharacterCount() {
  return static_cast<int>(Lay(natural, endless, {}, Overflow::Show).text.symbols.size());
}
int Label::LineCount() { return static_cast<int>(Current().layout.Lines().size()); }

// Works with y upwards, while line.top counts downwards from the layout's top. A text taller than
// its area gives a negative difference and, set in the middle, sticks out on both sides: 140 in
// 100 starts 20 above the area.
Vec2 Label::LineStart(const TextLayout& layout, const TextLayout::Line& line) const {
  Box area = Area();
  float x = area.left, top = area.Top();
  if (align == Align::Center) x += (area.width - line.width) / 2;
  if (align == Align::Right) x += area.width - line.width;
  if (verticalAlign == VerticalAlign::Middle) top -= (area.height - layout.Height()) / 2;
  if (verticalAlign == VerticalAlign::Bottom) top -= area.height - layout.Height();
  return {x, top - line.top};
}

Box Label::Caret(int character) {
  const TextLayout& layout = Current().layout;
  auto at = static_cast<std::size_t>(std::max(character, 0));
  for (auto& line : layout.Lines()) {
    bool last = &line == &layout.Lines().back();
    // A character at a wrap belongs to the start of the next line; only the last line also takes
    // the place after its end, to which greater numbers are clamped.
    if (at >= line.to && !last) continue;
    Vec2 start = LineStart(layout, line);
    at = std::min(at, line.to);
    float x = 0;
    if (at < line.to) {
      x = layout.Places()[at].x;
    } else if (at > line.from) {
      x = layout.Places()[at - 1].x + layout.Places()[at - 1].advance;
    }
    return {start.x + x, start.y - line.height, 0, line.height};
  }
  return {};
}

int Label::CharacterAt(Vec2 place) {
  const Laid& laid = Current();
  auto& lines = laid.layout.Lines();
  if (lines.empty()) return 0;
  // Takes the first line whose lower edge isn't above the place, so higher places count to the
  // first line and lower ones to the last.
  auto line = std::find_if(lines.begin(), lines.end() - 1,
                           [&](auto& l) { return place.y >= LineStart(laid.layout, l).y - l.height; });
  float x = place.x - LineStart(laid.layout, *line).x;
  std::size_t at = line->from, end = line->to;
  // The caret at a line's end stands before what ended it.
  if (line + 1 != lines.end() && end > at) --end;
  while (at < end && x > laid.layout.Places()[at].x + laid.layout.Places()[at].advance / 2) ++at;
  return static_cast<int>(at);
}

std::vector<std::string> Label::Links() { return Lay(natural, endless, {}, Overflow::Show).text.links; }

std::string Label::LinkAt(Vec2 place) {
  const Laid& laid = Current();
  for (auto& line : laid.layout.Lines()) {
    Vec2 start = LineStart(laid.layout, line);
    if (place.y > start.y || place.y < start.y - line.height) continue;
    for (std::size_t i = line.from; i < line.to; ++i) {
      auto& letter = laid.layout.Places()[i];
      int link = laid.text.styles[laid.text.symbols[i].style].link;
      if (link >= 0 && place.x >= start.x + letter.x && place.x < start.x + letter.x + letter.advance)
        return laid.text.links[static_cast<std::size_t>(link)];
    }
  }
  return "";
}

std::size_t Label::VisibleSymbols(const Laid& laid) const {
  std::size_t all = laid.text.symbols.size();
  return visibleCharacters < 0 ? all : std::min(all, static_cast<std::size_t>(visibleCharacters));
}

void Label::Draw(Painter& painter) {
  if (text.empty()) return;
  const Laid& laid = Current();
  const TextLayout& layout = laid.layout;
  if (layout.Lines().empty()) return;
  Vec2 start = LineStart(layout, layout.Lines().front());
  Box area = Area();
  float around = fontSize / 2 + outlineWidth + shadowBlur;
  float width = std::max(area.width, layout.Width());
  if (!painter.Sees({std::min(area.left, start.x) - around, start.y - layout.Height() - around,
                     width + 2 * around, layout.Height() + 2 * around}))
    return;

  Affine place = painter.Placed();
  float scale = std::hypot(place.x.x, place.x.y) * painter.PixelsPerUnit();
  if (scale <= 0) return;
  PreparePieces(laid, scale);
  // Zero after PreparePieces means that letters may be late; the label then draws nothing this
  // time and rebuilds its pieces at the next.
  if (piecesScale <= 0) return;
  bool onPixels =
      place.x.y == 0 && place.y.x == 0 && place.x.x > 0 && place.y.y > 0 && Near(scale, piecesScale);
  Box limit = overflow == Overflow::Cut ? painter.Limit(area) : painter.CurrentLimit();
  DrawPieces(painter, laid, onPixels);
  DrawPictures(painter, laid);
  painter.RestoreLimit(limit);
}

// Decides whether the pieces at hand still serve. If the scale goes from 1 to 1.1, they are
// stretched in that frame; if it is 1.1 again in the next, they are rebuilt. Growth to more than
// double doesn't wait. Of the colours only the presence of a shadow is compared, as ColorOf
// applies them while drawing.
void Label::PreparePieces(const Laid& laid, float scale) {
  Look now{laid.version, Area(), align, verticalAlign, outlineWidth, shadowColor.a > 0 ? shadowBlur : -1,
           shadowOffset};
  // With a font size of 100 this allows at most 2.5 pixels to a unit.
  scale = std::min(scale, largestLetter / fontSize);
  // While the size is on the move, the letters at hand are stretched; when it rests, they are drawn anew.
  bool resting = Near(scale, lastScale) || scale > 2 * piecesScale;
  lastScale = scale;
  if (look == now && (Near(scale, piecesScale) || !resting)) return;
  look = now;
  piecesScale = scale;
  pieces.clear();
  // Pieces are drawn in this order, so no shadow or outline covers a neighbouring letter.
  if (shadowColor.a > 0) AddPieces(laid, Layer::Shadow);
  if (outlineWidth > 0) AddPieces(laid, Layer::Outline);
  AddPieces(laid, Layer::Letter);
  if (GlyphAtlas::Shared().IsLate()) piecesScale = 0;  // perhaps some are missing
}

void Label::AddPieces(const Laid& laid, Layer layer) {
  constexpr int quarter = 16;
  Vec2 moved = layer == Layer::Shadow ? shadowOffset : Vec2{};
  for (auto& line : laid.layout.Lines()) {
    Vec2 start = LineStart(laid.layout, line) + moved;
    // The start is already at the line's top, so adding line.top brings back the layout's top,
    // from which line.base counts. The baseline then goes to a whole pixel.
    float base = std::round((start.y + line.top - line.base) * piecesScale);
    for (std::size_t i = line.from; i < line.to; ++i) {
      auto& place = laid.layout.Places()[i];
      if (!place.letter.font) continue;
      // Letters stand at quarters of a pixel, so that words keep their rhythm in small sizes too.
      int x = (Fine((start.x + place.x) * piecesScale) + quarter / 2) / quarter * quarter;
      // At 10.3 pixels x is 656 sixty-fourths: 10 whole pixels, added to the area below, and a
      // shift of 16, rendered into the glyph. Having just four possible shifts limits the number
      // of atlas entries.
      GlyphAtlas::Look letter;
      letter.size = Fine(place.size * piecesScale);
      letter.shift = x & 63;
      bool wantsBold = bold || laid.text.styles[laid.text.symbols[i].style].bold;
      // A 36-pixel letter is thickened by 96 sixty-fourths, which is 1.5 pixels.
      if (wantsBold && !std::get<1>(laid.inputs)->bold) letter.thicker = letter.size / 24;
      if (layer != Layer::Letter) letter.outline = Fine(outlineWidth * piecesScale);
      if (layer == Layer::Shadow) letter.blur = Fine(shadowBlur * piecesScale);
      GlyphAtlas::Glyph glyph = GlyphAtlas::Shared().Get(*place.letter.font, place.letter.glyph, letter);
      if (!glyph.page) continue;
      glyph.area.left += static_cast<float>(x >> 6);
      glyph.area.bottom += base;
      pieces.push_back({layer, i, std::move(glyph)});
    }
  }
}

// The label's alpha fades each layer. A colour tag replaces the label's colour but not its alpha:
// 0.8 in the tag and 0.5 in the label give 0.4.
Color Label::ColorOf(const Laid& laid, const Piece& piece) const {
  if (piece.layer == Layer::Shadow) return shadowColor.WithAlpha(shadowColor.a * color.a);
  if (piece.layer == Layer::Outline) return outlineColor.WithAlpha(outlineColor.a * color.a);
  auto& own = laid.text.styles[laid.text.symbols[piece.symbol].style].color;
  return own ? own->WithAlpha(own->a * color.a) : color;
}

void Label::DrawPieces(Painter& painter, const Laid& laid, bool onPixels) const {
  std::size_t visible = VisibleSymbols(laid);
  float sharpness = painter.PixelsPerUnit();
  Vec2 origin = painter.ToScreen({0, 0});
  // The pieces were rendered for a pixel grid, with baselines on whole pixels and letters at
  // quarters; a rounded origin keeps them on that grid.
  origin = {std::round(origin.x * sharpness), std::round(origin.y * sharpness)};
  for (const Piece& piece : pieces) {
    // The loop can't stop here, because the symbols start over with each layer. Revealing a text
    // bit by bit thus needs no new pieces.
    if (piece.symbol >= visible) continue;
    Box area = piece.glyph.area;
    if (onPixels) {
      area.left += origin.x;
      area.bottom += origin.y;
    }
    float scale = 1 / (onPixels ? sharpness : piecesScale);
    area = {area.left * scale, area.bottom * scale, area.width * scale, area.height * scale};
    Painter::Quad quad = Painter::QuadOf(area, piece.glyph.textureArea);
    if (onPixels)
      painter.DrawOnScreen(piece.glyph.page, quad, ColorOf(laid, piece));
    else
      painter.Draw(piece.glyph.page, quad, ColorOf(laid, piece));
  }
}

void Label::DrawPictures(Painter& painter, const Laid& laid) const {
  if (laid.text.pictures.empty()) return;
  // There is a font here, since Lay leaves the text's pictures empty without one.
  const Font& used = *std::get<1>(laid.inputs);
  for (auto& line : laid.layout.Lines()) {
    Vec2 start = LineStart(laid.layout, line);
    for (std::size_t i = line.from; i < std::min(line.to, VisibleSymbols(laid)); ++i) {
      int index = laid.text.symbols[i].picture;
      if (index < 0) continue;
      auto& name = laid.text.pictures[static_cast<std::size_t>(index)];
      bool known = pictures && pictures->pictures.contains(name);
      auto picture = known ? pictures->pictures.at(name) : Picture::Missing(name);
      auto& place = laid.layout.Places()[i];
      // Centred on the letters' height.
      float middle = start.y + line.top - line.base + (used.Ascent() - used.Descent()) / 2 * place.size;
      float height = place.size * TextLayout::pictureHeight;
      picture->DrawPiece(painter, {start.x + place.x, middle - height / 2, place.advance, height},
                         {0, 0, 1, 1}, Color{}.WithAlpha(color.a));
    }
  }
}

}  // namespace Engine
