#pragma once
#include <compare>
#include <cstdint>
#include <limits>
#include <map>
#include <memory>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine {

class Font;
class Texture;

/// Texture pages to which letters are rendered on demand, each in the exact pixel size at which it is shown.
class GlyphAtlas {
 public:
  /// The one that all labels use.
  static GlyphAtlas& Shared();

  struct Look {
    int size = 0;     // in 64ths of a pixel, as everything here
    int shift = 0;    // to the right, less than a pixel
    int thicker = 0;  // for fonts without a bold face
    int outline = 0;  // how far it reaches beyond the letter
    int blur = 0;
    auto operator<=>(const Look&) const = default;
  };
  struct Glyph {
    std::shared_ptr<Texture> page;  // none: nothing to see
    Box textureArea;                // of the page, from 0 to 1, its first row at 0
    Box area;                       // around the letter's origin, in pixels, y upwards
  };
  const Glyph& Get(const Font& font, unsigned glyph, const Look& look);

  /// Begins a frame whose new letters may take so many seconds of this thread's time. Those beyond are
  /// missing in it.
  void BeginFrame(double seconds);
  bool IsLate() const { return isLate; }

 private:
  struct Key {
    int font;
    unsigned glyph;
    Look look;
    auto operator<=>(const Key&) const = default;
  };
  struct Shelf {
    int top, height, used;
  };
  struct Page {
    std::shared_ptr<Texture> texture;
    std::vector<Shelf> shelves;
    int filled = 0;
    std::uint64_t lastUse = 0;
    std::vector<Key> glyphs;
  };
  struct Entry {
    Glyph glyph;
    Page* page = nullptr;
  };
  struct Coverage {
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<std::uint8_t> pixels;
  };
  static Coverage Render(const Font& font, unsigned glyph, const Look& look);
  static void Blur(Coverage& coverage, int reach);
  /// Finds room for a glyph; if there is none, replaces the least recently used page.
  Page& Reserve(int width, int height, int& left, int& top);

  std::map<Key, Entry> entries;
  std::vector<std::unique_ptr<Page>> pages;
  std::uint64_t uses = 0;
  double left = std::numeric_limits<double>::infinity();  // of the present frame's seconds
  bool isLate = false;                                    // in the present frame letters are missing
};

}  // namespace Engine
