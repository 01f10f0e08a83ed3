#pragma once
#include <string>
#include <vector>

namespace Global {

/// Finds blocked words in what players type, and checks what names may be made of.
class ReplaceDirtyWords {
 public:
  /// The text with "***" in place of each blocked word.
  static std::string WordsFilter(const std::string& text);
  static bool HasBlockWords(const std::string& text);
  /// Whether there is white space or punctuation in it.
  static bool CheckSpecialSymbols(const std::string& text);
  static bool CheckOnlyEnNum(const std::string& text);

  static std::vector<std::string> GetBlockWords();
  /// The words as patterns: a few other characters may stand between the letters of a word.
  static std::vector<std::string> GetPattern(const std::vector<std::string>& words);
};

}  // namespace Global
