/*
 * Measures symbols, breaks them into lines and cuts off what doesn't fit. The constructor measures
 * all symbols first, then walks over them and hands each finished range to AddLine, which sets the
 * x positions and adds up width and height. Lines must be added from top to bottom, as each starts
 * at the height reached so far. Places and symbols share their indices, so Shorten changes both
 * together when it puts in the dots.
 */
#include "engine/text/TextLayout.hpp"

#include <algorithm>
#include <cmath>

#include "engine/graphics/PictureSet.hpp"
#include "engine/text/LineBreaking.hpp"

namespace Engine {
namespace {

constexpr float lineHeight = 1.25f;  // of the type size
constexpr float tabStop = 2;
constexpr float tolerance = 0.01f;  // a text set to its own preferred width must not wrap

bool IsLatin(char32_t c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

/// Han fonts give the apostrophe the width of a Han character, which tears "don’t" apart.
char32_t AsDrawn(const RichText& text, std::size_t at) {
  char32_t character = text.symbols[at].character;
  return character == U'’' && at > 0 && IsLatin(text.symbols[at - 1].character) ? U'\'' : character;
}

/// Where the next character begins.
float After(const TextLayout::Place& place, char32_t character, float x) {
  if (character != '\t') return x + place.advance;
  float stop = tabStop * place.size;
  // With size 20 a stop is 40 wide: from 45 the next character goes to 80, and from exactly 40
  // also to 80.
  return (std::floor((x + tolerance) / stop) + 1) * stop;
}

}  // namespace

TextLayout::Place TextLayout::Measure(const RichText& text, std::size_t index, const Format& format) {
  auto& symbol = text.symbols[index];
  auto& style = text.styles[symbol.style];
  Place place;
  place.size = (style.size > 0 ? style.size : format.size) * style.factor;
  if (symbol.picture >= 0) {
    float shape = 1;
    auto& name = text.pictures[static_cast<std::size_t>(symbol.picture)];
    if (auto set = format.pictures.get(); set && set->pictures.contains(name)) {
      Vec2 size = set->pictures.at(name)->size;
      if (size.y > 0) shape = size.x / size.y;
    }
    place.advance = place.size * pictureHeight * shape;
    return place;
  }
  // A tab's width depends on where it stands, so it is left to After.
  if (symbol.character == '\n' || symbol.character == '\t' || IsInvisible(symbol.character)) return place;
  const Font& font = (style.bold || format.bold) && format.font->bold ? *format.font->bold : *format.font;
  place.letter = font.Find(AsDrawn(text, index));
  place.advance = place.letter.advance * place.size;
  // A space keeps its advance, but Label makes no piece for a letter without a font.
  if (IsSpace(symbol.character)) place.letter.font = nullptr;
  return place;
}

TextLayout::TextLayout(const RichText& text, const Format& format) {
  std::size_t count = text.symbols.size();
  places.reserve(count);
  for (std::size_t i = 0; i < count; ++i) places.push_back(Measure(text, i, format));

  std::size_t from = 0, lastBreak = 0;
  float x = 0;
  for (std::size_t i = 0; i < count; ++i) {
    char32_t character = text.symbols[i].character;
    if (i > from && CanBreakBetween(text.symbols[i - 1].character, character)) lastBreak = i;
    if (character == '\n') {
      AddLine(text, format, from, i + 1);
      from = lastBreak = i + 1;
      x = 0;
      continue;
    }
    x = After(places[i], character, x);
    // Each line takes at least one character, however narrow the width, or the loop would never
    // move on. Spaces may hang over the edge.
    if (x <= format.width + tolerance || i == from || IsSpace(character)) continue;
    if (lastBreak <= from) lastBreak = i;  // a word longer than a line
    AddLine(text, format, from, lastBreak);
    // Goes back to the break, as the characters after it move to the new line. The first of them
    // is placed here, because the loop's own step passes over it.
    from = i = lastBreak;
    x = After(places[i], text.symbols[i].character, 0);
  }
  AddLine(text, format, from, count);
}

void TextLayout::AddLine(const RichText& text, const Format& format, std::size_t from, std::size_t to) {
  Line line{from, to, 0, height, 0, 0};
  float x = 0, size = from < to ? 0 : format.size;
  for (std::size_t i = from; i < to; ++i) {
    places[i].x = x;
    x = After(places[i], text.symbols[i].character, x);
    size = std::max(size, places[i].size);
    if (!IsSpace(text.symbols[i].character)) line.width = x;
  }
  const Font& font = *format.font;
  line.height = size * lineHeight * format.lineSpacing;
  // Centres the letters in the line: with size 40, spacing 1, ascent 0.8 and descent 0.2, the
  // height is 50 and the baseline 37 below the top.
  line.base = line.top + (line.height + (font.Ascent() - font.Descent()) * size) / 2;
  lines.push_back(line);
  width = std::max(width, line.width);
  height += line.height;
}

void TextLayout::Shorten(RichText& text, const Format& format, float areaWidth, float areaHeight) {
  std::size_t kept = 0;
  while (kept < lines.size() && lines[kept].top + lines[kept].height <= areaHeight + tolerance) {
    if (lines[kept++].width > areaWidth + tolerance) break;
  }
  if (kept == lines.size() && lines.back().width <= areaWidth + tolerance) return;
  // The first line is kept even if it is too tall. This has to be a copy, since lines is resized
  // below.
  Line last = lines[std::max<std::size_t>(kept, 1) - 1];
  std::size_t end = last.to;
  if (end == last.from) return;

  RichText::Symbol dots{U'…', text.symbols[end - 1].style, -1, text.symbols[end - 1].from};
  float room = areaWidth - format.font->Find(U'…').advance * places[end - 1].size;
  auto ends = [&](std::size_t i) { return places[i].x + places[i].advance; };
  // Drops spaces, line breaks and letters until the dots fit: with a room of 80, a letter ending
  // at 84 goes and one ending at 78 stays.
  while (end > last.from && (IsSpace(text.symbols[end - 1].character) ||
                             text.symbols[end - 1].character == '\n' || ends(end - 1) > room + tolerance))
    --end;
  text.symbols.resize(end);
  text.symbols.push_back(dots);
  places.resize(end);
  places.push_back(Measure(text, end, format));
  lines.resize(std::max<std::size_t>(kept, 1) - 1);
  // Takes back the height of this line and those after it, so that AddLine puts the shortened line
  // in its old place.
  height = last.top;
  width = 0;
  for (auto& line : lines) width = std::max(width, line.width);
  AddLine(text, format, last.from, end + 1);
}

}  // namespace Engine
