#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Asset.hpp"

struct FT_FaceRec_;

namespace Engine {

/// A typeface, with fallbacks for characters that it lacks. Its measures are fractions of the font size.
class Font final : public Asset {
 public:
  /// From the bytes of a font file; `face` chooses one of several in it. Throws std::runtime_error when it
  /// isn't one.
  explicit Font(std::string bytes, int face = 0);
  ~Font() override;

  /// Searched in this order for missing characters.
  std::vector<std::shared_ptr<Font>> fallbacks;
  /// The bold face; without one, letters are thickened.
  std::shared_ptr<Font> bold;
  /// For texts that name no font.
  inline static std::shared_ptr<Font> standard;

  struct Letter {
    const Font* font = nullptr;
    unsigned glyph = 0;
    float advance = 0;
  };
  /// The glyph of a character; an empty box when no font has it.
  const Letter& Find(char32_t character) const;
  /// How far usual letters reach above and below the base line.
  float Ascent() const { return ascent; }
  float Descent() const { return descent; }

  FT_FaceRec_* Face() const { return face; }
  /// Unique for the whole run of the program.
  int Number() const { return number; }

 private:
  bool Lookup(char32_t character, Letter& letter) const;

  std::string bytes;  // the face reads from them
  FT_FaceRec_* face = nullptr;
  int number = 0;
  float ascent = 0, descent = 0;
  const Letter missing;
  mutable std::unordered_map<char32_t, Letter> known;
};

}  // namespace Engine
