/*
 * Fills numbered places in a pattern with values. Format copies plain text and hands what stands
 * between two braces to Placeholder, which parses it and says whether it is sound. AppendPadded
 * then has the value write itself by its code and fills it up to the width. What can't be parsed,
 * or names a value that isn't there, is copied unchanged.
 */
#include "engine/core/Format.hpp"

#include <algorithm>
#include <charconv>

namespace Engine {
namespace {

template <class... How>
void AppendNumber(std::string& out, How... how) {
  char digits[400];  // the largest double has 309 before its point
  auto end = std::to_chars(digits, digits + sizeof digits, how...).ptr;
  out.append(digits, end);
}

/// One place, "{index[,width][:code]}" without its braces.
struct Placeholder {
  std::size_t index = 0;
  int width = 0;  // negative: filled up on the right
  std::string_view code;
  bool sound = false;

  explicit Placeholder(std::string_view text) {
    const char* end = text.data() + text.size();
    auto [at, error] = std::from_chars(text.data(), end, index);
    // from_chars skips no spaces and takes no sign here, so "{ 0}" and "{-1}" are not sound.
    if (error != std::errc()) return;
    if (at != end && *at == ',') {
      auto [next, wrong] = std::from_chars(at + 1, end, width);
      if (wrong != std::errc()) return;
      at = next;
    }
    if (at != end && *at == ':') {
      code = std::string_view(at + 1, end);
      at = end;
    }
    // Anything left over spoils the place, as the "x" in "{0x}".
    sound = at == end;
  }
};

void AppendPadded(std::string& out, const FormatValue& value, const Placeholder& place) {
  std::string shown;
  value.Append(shown, place.code);
  // A pattern can't ask for more than 100 characters of width: "{0,5000}" fills up to 100.
  const auto width = std::min<std::size_t>(static_cast<std::size_t>(std::abs(place.width)), 100);
  const std::size_t fill = width > shown.size() ? width - shown.size() : 0;
  if (place.width > 0) out.append(fill, ' ');
  out += shown;
  if (place.width < 0) out.append(fill, ' ');
}

}  // namespace

void FormatValue::Append(std::string& out, std::string_view code) const {
  if (kind == Kind::Text) {
    out += text;
    return;
  }
  // Clearing this bit makes a lower-case letter upper-case, so "d2" works like "D2".
  const char letter = code.empty() ? 0 : static_cast<char>(code[0] & ~0x20);
  // Stays -1 when the code has no number, as from_chars leaves it alone on failure.
  int digits = -1;
  if (code.size() > 1) std::from_chars(code.data() + 1, code.data() + code.size(), digits);
  // Keeps the longest number within AppendNumber's buffer: a sign, 309 digits, the point and 50
  // decimals make 361 characters.
  digits = std::min(digits, 50);
  if (letter == 'F') {
    const double number = kind == Kind::Integer ? static_cast<double>(integer) : real;
    return AppendNumber(out, number, std::chars_format::fixed, digits < 0 ? 2 : digits);
  }
  // As a float again, the shortest digits are those of the float: 0.1f gives 0.1, but as a double
  // 0.10000000149011612.
  if (kind == Kind::Float) return AppendNumber(out, static_cast<float>(real));
  if (kind == Kind::Double) return AppendNumber(out, real);
  const std::size_t start = out.size();
  AppendNumber(out, integer);
  if (letter != 'D') return;
  // Zeros go behind the sign: -5 with D3 has one digit, gets two zeros and becomes -005.
  const std::size_t first = start + (integer < 0 ? 1 : 0);
  const auto wanted = static_cast<std::size_t>(std::max(digits, 0));
  if (out.size() - first < wanted) out.insert(first, wanted - (out.size() - first), '0');
}

std::string Format(std::string_view pattern, std::span<const FormatValue> values) {
  std::string out;
  out.reserve(pattern.size() + 16 * values.size());
  for (std::size_t i = 0; i < pattern.size(); ++i) {
    const char c = pattern[i];
    // Pairs are tested before places, so "{{0}}" gives "{0}" and not the value.
    if ((c == '{' || c == '}') && i + 1 < pattern.size() && pattern[i + 1] == c) {
      out += c;
      ++i;
      continue;
    }
    // A brace that opens nothing, or is never closed, is plain text like any other character.
    const std::size_t close = c == '{' ? pattern.find('}', i) : std::string_view::npos;
    if (close == std::string_view::npos) {
      out += c;
      continue;
    }
    const Placeholder place(pattern.substr(i + 1, close - i - 1));
    if (place.sound && place.index < values.size()) {
      AppendPadded(out, values[place.index], place);
    } else {
      out += pattern.substr(i, close - i + 1);
    }
    i = close;
  }
  return out;
}

}  // namespace Engine
