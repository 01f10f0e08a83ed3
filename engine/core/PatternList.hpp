#pragma once
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/core/Pattern.hpp"

namespace Engine {

/// Searches a text for thousands of patterns at once. The leftmost match wins, and of several at the same
/// place the first pattern of the list. Letter case is ignored.
class PatternList {
 public:
  explicit PatternList(std::vector<std::string> patterns);

  bool IsIn(std::string_view text);
  /// The text with `mark` in place of each match.
  std::string Replace(std::string_view text, std::string_view mark);

 private:
  /// Patterns that can begin at the same character, a few dozen to each.
  struct Group {
    std::vector<int> members;
    std::vector<Pattern> compiled;
    bool ready = false;
  };
  Group& GroupOf(char32_t first);
  void Compile(Group& group);
  void CompileTogether(std::span<const int> members, std::vector<Pattern>& compiled);
  /// The length of the match at that place; 0 when there is none.
  std::size_t MatchAt(std::string_view text, std::size_t at);

  std::vector<std::string> patterns;
  Group anywhere;  // patterns that don't begin with a certain character
  std::unordered_map<char32_t, Group> byFirst;
};

}  // namespace Engine
