/*
 * Checks the pattern built from a list of blocked words, by replacing what it finds with stars,
 * and the two tests for characters in names and accounts.
 */
#include <gtest/gtest.h>

#include "engine/core/PatternList.hpp"

#include "game/foundation/ReplaceDirtyWords.hpp"

namespace Global {
namespace {

TEST(BlockedWords, OthersMayStandBetweenTheirLetters) {
  struct Case {
    std::vector<std::string> words;
    std::string text, filtered;
  };
  // Up to three other characters may stand between two letters; with four, as in "a1234bc", the
  // text is left alone. Which ones may do so depends on the word: Chinese characters can split
  // "abc" but not "坏人", and spaces don't split "110".
  const std::vector<Case> cases{
      {{"abc"}, "a-b-c", "***"},        {{"abc"}, "xa12bcx", "x***x"},  {{"abc"}, "A B C", "***"},
      {{"abc"}, "a1234bc", "a1234bc"},  {{"abc"}, "a你b好c", "***"},    {{"x"}, "exit", "e***it"},
      {{"110"}, "1 1 0", "1 1 0"},      {{"110"}, "21103", "2***3"},    {{"坏人"}, "坏--1人", "***"},
      {{"坏人"}, "坏x人们", "***们"},   {{"坏人"}, "坏好人", "坏好人"}, {{"坏人"}, "坏1234人", "坏1234人"},
      {{"ab", "abc"}, "abc", "***c"},                               // the list's order decides
      {{"bcd", "ab"}, "abcd", "***cd"},                             // but the leftmost comes first
      {{"ab"}, "abab", "******"},       {{"", "("}, "(a)", "(a)"},  // a broken word blocks nothing
      {{}, "anything", "anything"},
  };
  // Each match becomes one "***" whatever its length, so "abab" gives two.
  for (const auto& [words, text, filtered] : cases)
    EXPECT_EQ(Engine::PatternList(ReplaceDirtyWords::GetPattern(words)).Replace(text, "***"), filtered)
        << text;
}

TEST(Names, MayHoldNeitherSpaceNorPunctuation) {
  // True means that a symbol was found. The full-width space counts as one, but the full-width "！"
  // below doesn't.
  for (const char* name : {"a b", "a\u3000b", "a-b", "\\", "]", "a\"", "<b>", "^"})
    EXPECT_TRUE(ReplaceDirtyWords::CheckSpecialSymbols(name)) << name;
  for (const char* name : {"", "小明99", "Émile", "好！"})
    EXPECT_FALSE(ReplaceDirtyWords::CheckSpecialSymbols(name)) << name;
  EXPECT_TRUE(ReplaceDirtyWords::CheckOnlyEnNum(""));
  EXPECT_TRUE(ReplaceDirtyWords::CheckOnlyEnNum("aZ09"));
  // The line break matters because "$" in some pattern dialects also matches just before a final
  // one.
  for (const char* account : {"a b", "小明", "a\n", "é"})
    EXPECT_FALSE(ReplaceDirtyWords::CheckOnlyEnNum(account)) << account;
}

}  // namespace
}  // namespace Global
