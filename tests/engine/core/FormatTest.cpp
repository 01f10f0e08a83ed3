/*
 * Checks Format against a table of patterns, values and expected texts.
 */
#include <gtest/gtest.h>

#include "engine/core/Format.hpp"

namespace Engine {

// A sign doesn't count as a digit, so -2 with D2 gives -02. Places without a value or an end stay
// as written, and unusable format details are ignored.
TEST(Format, FillsPlacesAndSurvivesBrokenPatterns) {
  const struct {
    const char* pattern;
    std::vector<FormatValue> values;
    const char* shown;
  } cases[] = {
      {"{0:D2}:{1:d2}:{2:D2}", {1, -2, 345}, "01:-02:345"},
      {"{1} {0}", {"a", 7LL << 40}, "7696581394432 a"},
      {"{0:F}|{0:f3}|{1:F0}|{1}", {1.5, 0.1f}, "1.50|1.500|0|0.1"},
      {"{0:F}", {3}, "3.00"},
      {"[{0,3}][{0,-3}]", {5}, "[  5][5  ]"},
      {"{{{0}}}", {5}, "{5}"},
      {"{1} {0", {5}, "{1} {0"},
      {"{x} {} {0:Q} {0:D99999999999}}", {5}, "{x} {} 5 5}"},
      {"", {}, ""},
  };
  for (auto& c : cases) EXPECT_EQ(Format(c.pattern, std::span(c.values)), c.shown);
}

}  // namespace Engine
