/*
 * Decodes UTF-8 strictly, one character at a time. Clean builds on Next and gives text that PCRE2
 * may read unchecked.
 */
#include "engine/core/Utf8.hpp"

namespace Engine::Utf8 {

char32_t Next(std::string_view text, std::size_t& at) {
  const auto lead = static_cast<unsigned char>(text[at++]);
  if (lead < 0x80) return lead;
  const int more = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : 1;
  // `at` is already past the lead byte, so each failure skips just that one.
  if (lead < 0xC2 || lead > 0xF4 || at + static_cast<std::size_t>(more) > text.size()) return broken;
  char32_t c = lead & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    const auto next = static_cast<unsigned char>(text[at + static_cast<std::size_t>(i)]);
    if ((next & 0xC0) != 0x80) return broken;
    c = c << 6 | (next & 0x3F);
  }
  // Rejects characters written longer than needed, such as C0 80 or E0 80 80 for zero, and
  // surrogates.
  const char32_t least = more == 3 ? 0x10000 : more == 2 ? 0x800 : 0x80;
  if (c < least || c > 0x10FFFF || (c >= 0xD800 && c < 0xE000)) return broken;
  at += static_cast<std::size_t>(more);
  return c;
}

std::string Clean(std::string_view text) {
  std::string clean;
  clean.reserve(text.size());
  for (std::size_t at = 0; at < text.size();) {
    const std::size_t start = at;
    // A genuine U+FFFD also reads as `broken`, but moves `at` by three bytes and is copied as it
    // is.
    if (Next(text, at) == broken && at == start + 1) {
      clean += "\uFFFD";
    } else {
      clean += text.substr(start, at - start);
    }
  }
  return clean;
}

}  // namespace Engine::Utf8
