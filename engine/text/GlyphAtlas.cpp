/*
 * Draws glyphs into shared texture pages and remembers where each one lies, by font number, glyph
 * index and look. Get returns a known entry, or lets Render make the pixels, Reserve find room on
 * a shelf of a page, and writes them there. Rendering uses up a time budget that BeginFrame sets;
 * once it is spent, unknown glyphs come back empty and isLate is set. When no page has room and
 * their number is at its limit, the page used longest ago goes, along with its entries.
 */
#include "engine/text/GlyphAtlas.hpp"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <algorithm>

#include "engine/core/ProcessorTime.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/text/Font.hpp"
#include "engine/text/FreeType.hpp"

namespace Engine {
namespace {

constexpr int pageSide = 1024;
constexpr std::size_t mostPages = 16;
constexpr int border = 1;  // empty pixels around a letter, for it is also drawn between pixels

/// Three passes of an even blur come close to the bell curve; this is how far each one reaches.
int BlurReach(int blur) { return blur > 0 ? std::max(1, (blur + 64) / 128) : 0; }

/// The stroker of all outlines; it lives as long as the font library.
FT_Stroker Stroker(int reach) {
  static const FT_Stroker stroker = [] {
    FT_Stroker made = nullptr;
    FT_Stroker_New(FreeType(), &made);
    return made;
  }();
  // One stroker serves all looks, so its reach is set anew for each use; 64 units are one pixel.
  FT_Stroker_Set(stroker, reach, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
  return stroker;
}

}  // namespace

GlyphAtlas& GlyphAtlas::Shared() {
  static GlyphAtlas atlas;
  return atlas;
}

// Sizes in the look are in 64ths of a pixel, as 72 dots per inch make a point one pixel. A glyph
// that fails to load or has no pixels gives a width of 0.
GlyphAtlas::Coverage GlyphAtlas::Render(const Font& font, unsigned index, const Look& look) {
  Coverage result;
  FT_Face face = font.Face();
  FT_Glyph glyph = nullptr;
  // Light hinting moves only heights to the pixels; widths stay as the layout measured them.
  if (FT_Set_Char_Size(face, 0, look.size, 72, 72) ||
      FT_Load_Glyph(face, index, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) ||
      FT_Get_Glyph(face->glyph, &glyph))
    return result;
  // Thickening comes before the outline, so that the stroke runs around the thickened shape.
  if (glyph->format == FT_GLYPH_FORMAT_OUTLINE && look.thicker > 0)
    FT_Outline_EmboldenXY(&reinterpret_cast<FT_OutlineGlyph>(glyph)->outline, look.thicker, look.thicker / 2);
  if (look.outline > 0) FT_Glyph_StrokeBorder(&glyph, Stroker(look.outline), false, true);
  FT_Vector origin{look.shift, 0};
  // The shift places the letter between whole pixels. On success the bitmap replaces the outline
  // glyph, which is freed; on failure the old one stays. Either way one glyph is left to free
  // below.
  if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, &origin, true)) {
    auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph);
    int w = static_cast<int>(drawn->bitmap.width), h = static_cast<int>(drawn->bitmap.rows);
    // Each of the three blur passes spreads by one reach. A blur of 128 has reach 1, so the margin
    // is 1 + 3 = 4 and a letter of 10 by 12 pixels takes 18 by 20.
    int around = border + 3 * BlurReach(look.blur);
    if (w > 0 && h > 0) {
      result = {drawn->left - around, drawn->top + around, w + 2 * around, h + 2 * around, {}};
      result.pixels.resize(static_cast<std::size_t>(result.width) * static_cast<std::size_t>(result.height));
      // Rows are copied one by one, since the bitmap's pitch may be larger than its width.
      for (int y = 0; y < h; ++y)
        std::copy_n(drawn->bitmap.buffer + y * drawn->bitmap.pitch, w,
                    result.pixels.begin() + (y + around) * result.width + around);
    }
  }
  FT_Done_Glyph(glyph);
  if (look.blur > 0 && result.width > 0) Blur(result, BlurReach(look.blur));
  return result;
}

// Each pass averages along the rows, then along the columns. `line` keeps the old pixels, so that
// results written in place don't feed into their neighbours.
void GlyphAtlas::Blur(Coverage& c, int reach) {
  std::vector<std::uint8_t> line;
  auto smooth = [&](std::size_t from, std::size_t step, int count) {
    line.resize(static_cast<std::size_t>(count));
    for (int i = 0; i < count; ++i)
      line[static_cast<std::size_t>(i)] = c.pixels[from + step * static_cast<std::size_t>(i)];
    auto at = [&](int i) {
      return i < 0 || i >= count ? 0 : static_cast<int>(line[static_cast<std::size_t>(i)]);
    };
    int sum = 0;
    for (int i = 0; i < reach; ++i) sum += at(i);
    for (int i = 0; i < count; ++i) {
      sum += at(i + reach) - at(i - reach - 1);
      c.pixels[from + step * static_cast<std::size_t>(i)] = static_cast<std::uint8_t>(sum / (2 * reach + 1));
    }
  };
  auto w = static_cast<std::size_t>(c.width), h = static_cast<std::size_t>(c.height);
  for (int pass = 0; pass < 3; ++pass) {
    for (std::size_t y = 0; y < h; ++y) smooth(y * w, 1, c.width);
    for (std::size_t x = 0; x < w; ++x) smooth(x, w, c.height);
  }
}

// Neither side may exceed pageSide, or even a new page would have no room and the call at the end
// would repeat without end.
GlyphAtlas::Page& GlyphAtlas::Reserve(int width, int height, int& left, int& top) {
  for (auto& page : pages) {
    // The lowest shelf that is high enough, unless much of it would stay empty.
    Shelf* best = nullptr;
    for (auto& shelf : page->shelves) {
      // For a height of 20, shelves from 20 to 20 + 5 + 4 = 29 high will do.
      bool fits =
          shelf.height >= height && shelf.height <= height + height / 4 + 4 && shelf.used + width <= pageSide;
      if (fits && (!best || shelf.height < best->height)) best = &shelf;
    }
    // A new shelf starts where the last one ends and is exactly as high as this letter.
    if (!best && page->filled + height <= pageSide) {
      page->shelves.push_back({page->filled, height, 0});
      page->filled += height;
      best = &page->shelves.back();
    }
    if (!best) continue;
    left = best->used;
    top = best->top;
    best->used += width;
    return *page;
  }
  if (pages.size() >= mostPages) {
    // Labels that still show its letters keep the texture themselves.
    auto oldest = std::min_element(pages.begin(), pages.end(),
                                   [](auto& a, auto& b) { return a->lastUse < b->lastUse; });
    // Entries point at their page, so they must go before it does.
    for (auto& key : (*oldest)->glyphs) entries.erase(key);
    pages.erase(oldest);
  }
  pages.push_back(std::make_unique<Page>());
  pages.back()->texture = std::make_shared<Texture>(pageSide, pageSide);
  // The new page is empty, so this second search finds room there at the latest.
  return Reserve(width, height, left, top);
}

void GlyphAtlas::BeginFrame(double seconds) {
  left = seconds;
  isLate = false;
}

const GlyphAtlas::Glyph& GlyphAtlas::Get(const Font& font, unsigned index, const Look& look) {
  Key key{font.Number(), index, look};
  auto found = entries.find(key);
  if (found != entries.end()) {
    // Glyphs without pixels have no page to mark as used.
    if (found->second.page) found->second.page->lastUse = ++uses;
    return found->second.glyph;
  }
  // Checked before drawing, so a glyph begun within the budget is finished even if it overruns.
  if (left <= 0) {
    // Nothing is stored for this glyph, so a later call tries it again.
    static const Glyph none;
    isLate = true;
    return none;
  }
  const double begun = ProcessorTime::OfThread();
  Coverage drawn = Render(font, index, look);
  left -= ProcessorTime::OfThread() - begun;
  Entry entry;
  // An empty or oversized glyph gets no page, but its entry is still stored, which saves rendering
  // it again.
  if (drawn.width > 0 && drawn.width <= pageSide && drawn.height <= pageSide) {
    // These hide the member `left`, which is the time budget.
    int left = 0, top = 0;
    Page& page = Reserve(drawn.width, drawn.height, left, top);
    page.texture->Write(left, top, drawn.width, drawn.height, drawn.pixels);
    page.lastUse = ++uses;
    page.glyphs.push_back(key);
    constexpr float side = pageSide;
    // Pages are held by unique_ptr, so this address stays good while the list of pages grows.
    entry.page = &page;
    entry.glyph.page = page.texture;
    // Fractions of the page: a left edge at pixel 256 gives 0.25.
    entry.glyph.textureArea = {static_cast<float>(left) / side, static_cast<float>(top) / side,
                               static_cast<float>(drawn.width) / side,
                               static_cast<float>(drawn.height) / side};
    // Heights count upwards from the base line, so a top of 15 and a height of 20 put the lower
    // edge at -5.
    entry.glyph.area = {static_cast<float>(drawn.left), static_cast<float>(drawn.top - drawn.height),
                        static_cast<float>(drawn.width), static_cast<float>(drawn.height)};
  }
  return entries.emplace(key, std::move(entry)).first->second.glyph;
}

}  // namespace Engine
