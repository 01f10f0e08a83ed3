#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/Asset.hpp"

struct FT_FaceRec_;

namespace Engine {

/// A typeface, with others that step in for characters that it lacks. Measures are fractions of the type
/// size.
class Font final : public Asset {
 public:
  /// From the bytes of a font file, of which some hold several faces. Throws std::runtime_error when it is
  /// none.
  explicit Font(std::string bytes, int face = 0);
  ~Font() override;

  /// Asked in turn for missing characters.
  std::vector<std::shared_ptr<Font>> fallbacks;
  /// Its bold face; without one the letters are thickened.
  std::shared_ptr<Font> bold;
  /// For texts that name no font.
  inline static std::shared_ptr<Font> standard;

  struct Letter {
    const Font* font = nullptr;
    unsigned glyph = 0;
    float advance = 0;
  };
  /// How a character is drawn. One that no font has is an empty box.
  const Letter& Find(char32_t character) const;
  /// How far letters of the usual height reach over and under the base line.
  float Ascent() const { return ascent; }
  float Descent() const { return descent; }

  FT_FaceRec_* Face() const { return face; }
  /// No other font of the process ever has the same.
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
