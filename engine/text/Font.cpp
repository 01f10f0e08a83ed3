/*
 * Opens a typeface from bytes in memory with FreeType and finds the glyph and advance of a
 * character. Find answers from its cache, and otherwise Lookup asks the face and then the
 * fallbacks, each with its own fallbacks. All faces share one library, and a mutex lets them open
 * and close one at a time.
 */
#include "engine/text/Font.hpp"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_TRUETYPE_TABLES_H

#include <atomic>
#include <mutex>
#include <stdexcept>

#include "engine/text/FreeType.hpp"

namespace Engine {
namespace {
std::mutex opening;  // faces may be opened and closed on several threads, but not at once
std::atomic<int> count = 0;
}  // namespace

FT_Library FreeType() {
  // Made once, even when several threads come first; a failed start throws and is tried again at
  // the next call.
  static const FT_Library library = [] {
    FT_Library made = nullptr;
    if (FT_Init_FreeType(&made)) throw std::runtime_error("no font library");
    return made;
  }();
  return library;
}

Font::Font(std::string file, int index) : bytes(std::move(file)), number(++count), missing{this, 0, 1} {
  std::lock_guard hold(opening);
  if (FT_New_Memory_Face(FreeType(), reinterpret_cast<const FT_Byte*>(bytes.data()),
                         static_cast<FT_Long>(bytes.size()), index, &face))
    throw std::runtime_error("not a font");
  // A constructor that throws runs no destructor, so the face must be closed here.
  if (!FT_IS_SCALABLE(face) || face->units_per_EM == 0) {
    FT_Done_Face(face);
    throw std::runtime_error("a font that can't be scaled");
  }
  // The design's own box, which fits Han characters closely; the other measures leave room for rare marks.
  auto unit = static_cast<float>(face->units_per_EM);
  auto* table = static_cast<TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
  bool boxed = table && table->sTypoAscender > 0;
  ascent = static_cast<float>(boxed ? table->sTypoAscender : face->ascender) / unit;
  // Depths below the base line are negative in the font, hence the minus: -120 of 1000 units gives
  // 0.12.
  descent = static_cast<float>(-(boxed ? table->sTypoDescender : face->descender)) / unit;
}

Font::~Font() {
  std::lock_guard hold(opening);
  FT_Done_Face(face);
}

bool Font::Lookup(char32_t character, Letter& letter) const {
  // Glyph 0 means that the face lacks the character.
  letter.glyph = FT_Get_Char_Index(face, character);
  if (letter.glyph) {
    FT_Fixed advance = 0;
    FT_Get_Advance(face, letter.glyph, FT_LOAD_NO_SCALE, &advance);
    letter.font = this;
    letter.advance = static_cast<float>(advance) / static_cast<float>(face->units_per_EM);
    return true;
  }
  for (auto& other : fallbacks)
    if (other->Lookup(character, letter)) return true;
  return false;
}

const Font::Letter& Font::Find(char32_t character) const {
  auto found = known.find(character);
  if (found != known.end()) return found->second;
  Letter letter;
  if (!Lookup(character, letter)) return missing;  // a fallback that has it may come later
  // Elements of an unordered_map stay in place when it grows, so references handed out earlier
  // remain good.
  return known.emplace(character, letter).first->second;
}

}  // namespace Engine
