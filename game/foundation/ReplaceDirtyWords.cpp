/*
 * Checks player texts against a list of blocked words and against simple character rules. The word
 * list comes from a Lua table, goes through GetPattern and ends up in one PatternList that
 * WordsFilter and HasBlockWords share. That happens on the first call of either, so the script
 * environment must be up by then, and later changes to the table have no effect.
 */
#include "game/foundation/ReplaceDirtyWords.hpp"

#include <algorithm>

#include "engine/core/PatternList.hpp"
#include "engine/core/Utf8.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"

namespace Global {
namespace {

bool IsLatin(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }

/// Lets up to three characters of other kinds stand between those of a word, wherever no word begins or ends.
std::string Spread(const std::string& word) {
  static const Engine::Pattern letter("\\w");
  // One Latin letter is enough to choose the Latin filler, even in a mixed word.
  const bool latin = std::any_of(word.begin(), word.end(), IsLatin);
  // with case these sets take far longer to compile, and mean the same
  const char* filler = latin ? "(?-i:[^a-zA-Z]{0,3})" : "(?-i:[^\\u4e00-\\u9fa5]{0,3})";
  std::string spread;
  bool inWord = false;
  for (std::size_t at = 0; at < word.size();) {
    const std::size_t start = at;
    const bool isLetter = letter.MatchAt(word, at) > 0;
    Engine::Utf8::Next(word, at);
    // Equal kinds mean that no word begins or ends here: "ab" gets a filler between its letters,
    // "a-b" gets none. Since inWord starts as false, a leading non-letter gets one in front.
    if (isLetter == inWord) spread += filler;
    spread.append(word, start, at - start);
    inWord = isLetter;
  }
  return inWord ? spread : spread + filler;
}

/// Built on first use and kept for the whole process.
Engine::PatternList& GetRegex() {
  static Engine::PatternList blocked(ReplaceDirtyWords::GetPattern(ReplaceDirtyWords::GetBlockWords()));
  return blocked;
}

}  // namespace

std::string ReplaceDirtyWords::WordsFilter(const std::string& text) {
  HOTFIX_RETURN(std::string, text);
  return GetRegex().Replace(text, "***");
}

bool ReplaceDirtyWords::HasBlockWords(const std::string& text) {
  HOTFIX_RETURN(bool, text);
  return GetRegex().IsIn(text);
}

bool ReplaceDirtyWords::CheckSpecialSymbols(const std::string& text) {
  HOTFIX_RETURN(bool, text);
  static const Engine::Pattern special(R"([\s"\-\[\]~`!@#$%^&*()_+=|}{:;'/?<>,.\\])");
  return special.IsIn(Engine::Utf8::Clean(text));
}

bool ReplaceDirtyWords::CheckOnlyEnNum(const std::string& text) {
  HOTFIX_RETURN(bool, text);
  // An empty text passes. Characters beyond ASCII fail, as their UTF-8 bytes lie outside these
  // ranges.
  return std::all_of(text.begin(), text.end(), [](char c) { return IsLatin(c) || (c >= '0' && c <= '9'); });
}

std::vector<std::string> ReplaceDirtyWords::GetBlockWords() {
  HOTFIX_RETURN(std::vector<std::string>);
  return LuaFW::LuaHelper::GetInstance().GetLuaEnv()->Names(std::string(SysDefine::TAB_SHIELD) +
                                                            SysDefine::TAB_ID);
}

std::vector<std::string> ReplaceDirtyWords::GetPattern(const std::vector<std::string>& words) {
  HOTFIX_RETURN(std::vector<std::string>, words);
  static const Engine::Pattern number("^[\\-\\.\\s\\d]+$");
  std::vector<std::string> patterns;
  patterns.reserve(words.size());
  for (const auto& word : words) {
    // An empty pattern would match in any text.
    if (word.empty()) continue;
    const std::string clean = Engine::Utf8::Clean(word);
    std::size_t second = 0;
    Engine::Utf8::Next(clean, second);
    // A single character has no gap to fill, and numbers must match exactly: spread out, "12"
    // would also be found in "1992".
    patterns.push_back(second == clean.size() || number.IsIn(clean) ? clean : Spread(clean));
  }
  return patterns;
}

}  // namespace Global
