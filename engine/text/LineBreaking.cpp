#include "engine/text/LineBreaking.hpp"

#include <string_view>

namespace Engine {
namespace {

constexpr std::u32string_view notAtStart =
    U"，。、；：！？）》」』】〕〉”’…—·～％‰℃．"
    U",.;:!?)]}%ー々";
constexpr std::u32string_view notAtEnd = U"（《「『【〔〈“‘([{￥¥$＄#";

bool Has(std::u32string_view marks, char32_t c) { return marks.find(c) != marks.npos; }

/// Characters that stand each for themselves, so that a line may end beside them.
bool StandsAlone(char32_t c) {
  return (c >= 0x2E80 && c <= 0xA4CF) || (c >= 0xAC00 && c <= 0xD7AF) || (c >= 0xF900 && c <= 0xFAFF) ||
         (c >= 0xFF00 && c <= 0xFFEF) || (c >= 0x1F000 && c <= 0x3FFFF) || c == 0xFFFC || c == 0x2026 ||
         c == 0x2014;
}

}  // namespace

bool CanBreakBetween(char32_t before, char32_t after) {
  if (IsSpace(after) || after == '\n') return false;  // spaces stay with the line that they end
  if (IsSpace(before)) return true;
  if (Has(notAtStart, after) || Has(notAtEnd, before)) return false;
  if (before == '-') return after > '9';  // but not within "-5" or "3-4"
  return StandsAlone(before) || StandsAlone(after);
}

}  // namespace Engine
