/*
 * Checks how text is read character by character when its bytes are damaged, and how a list of
 * patterns replaces what it finds.
 */
#include <gtest/gtest.h>

#include "engine/core/PatternList.hpp"
#include "engine/core/Utf8.hpp"

namespace Engine {
namespace {

// Each byte of a character cut short counts by itself, so the last two give two broken ones.
TEST(Utf8, BrokenBytesCountAsCharacters) {
  const std::string text = "a\xE4\xBD\xA0\xFFz\xE4\xBD";
  std::u32string read;
  for (std::size_t at = 0; at < text.size();) read += Utf8::Next(text, at);
  EXPECT_EQ(read, (std::u32string{'a', U'你', Utf8::broken, 'z', Utf8::broken, Utf8::broken}));
  EXPECT_EQ(Utf8::Clean(text), "a你\uFFFDz\uFFFD\uFFFD");
}

// Case is ignored. In zyz the last pattern wins because it matches further left; in abx two match
// at the start and the earlier one, ab+, wins. Broken patterns and empty matches replace nothing.
TEST(PatternList, TheLeftmostMatchAndThenTheFirstPatternWins) {
  PatternList list({"bcd", "b", "ab+", "ABx", "[xy]z", "é+", "(", "?", "q*", "zy"});
  struct Case {
    const char *text, *result;
  };
  for (auto [text, result] : {Case{"abx", "*x"},
                              {"ABBc", "*c"},
                              {"bcd bc", "* *c"},
                              {"xzy", "*y"},
                              {"zyz", "*z"},
                              {"ÉÉ", "*"},
                              {"(?", "(?"},
                              {"你b好", "你*好"},
                              {"aqqa", "a*a"},
                              {"", ""}})
    EXPECT_EQ(list.Replace(text, "*"), result) << text;
  EXPECT_FALSE(PatternList({}).IsIn("anything"));
}

}  // namespace
}  // namespace Engine
