#pragma once
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>

namespace Engine {

/// A value for a place in a pattern.
class FormatValue {
 public:
  template <std::integral T>
  FormatValue(T n) : kind(Kind::Integer), integer(static_cast<std::int64_t>(n)) {}
  FormatValue(float n) : kind(Kind::Float), real(n) {}
  FormatValue(double n) : kind(Kind::Double), real(n) {}
  FormatValue(const char* s) : text(s) {}
  FormatValue(std::string_view s) : text(s) {}
  FormatValue(const std::string& s) : text(s) {}

  /// `code` is the part after the colon: D2 for at least two digits, F3 for three decimals (F: two).
  void Append(std::string& out, std::string_view code) const;

 private:
  enum class Kind { Text, Integer, Float, Double };
  Kind kind = Kind::Text;
  std::int64_t integer = 0;
  double real = 0;
  std::string_view text;
};

/// Fills numbered places, as in "{0}: {1:D2}". Patterns come from data: a place that is broken or has no
/// value stays as it is written, and nothing throws. "{{" and "}}" are plain braces.
std::string Format(std::string_view pattern, std::span<const FormatValue> values);
template <std::convertible_to<FormatValue>... T>
std::string Format(std::string_view pattern, const T&... values) {
  const std::initializer_list<FormatValue> all{FormatValue(values)...};
  return Format(pattern, std::span(all.begin(), all.size()));
}

}  // namespace Engine
