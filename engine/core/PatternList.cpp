/*
 * Sorts patterns by the character they begin with, so that a search tries at each place only those
 * that might begin there. The constructor files list indices under byFirst or anywhere. IsIn and
 * Replace clean the text and walk it with MatchAt, which gets its group from GroupOf. A group is
 * compiled when first needed, so searching changes the list, and two threads must not search it at
 * once.
 */
#include "engine/core/PatternList.hpp"

#include <algorithm>
#include <iterator>
#include <optional>
#include <stdexcept>

#include "engine/core/Log.hpp"
#include "engine/core/Utf8.hpp"

namespace Engine {
namespace {

constexpr char32_t none = 0;

bool Has(std::string_view text, char c) { return text.find(c) != text.npos; }

/// One key for all cases of a character. Only for Latin letters, digits and East Asian characters; `none` for
/// the others, which have rules of their own.
char32_t Key(char32_t c) {
  if (c >= 'A' && c <= 'Z') return c + 32;
  if (c < 0x80) return c;
  // Without regard to case, s also matches U+017F and k also matches U+212A, so these must lead to
  // the groups of s and k.
  if (c == 0x17F) return 's';
  if (c == 0x212A) return 'k';
  if (c >= 0xFF21 && c <= 0xFF3A) return c + 32;
  const bool eastAsian = (c >= 0x2E80 && c < 0xA4D0) || (c >= 0xAC00 && c < 0xD800) || c >= 0x20000;
  const bool wide = (c >= 0xF900 && c < 0xFB00) || (c >= 0xFF00 && c < 0xFFF0);
  return eastAsian || wide ? c : none;
}

/// The character with which every match of a pattern begins; `none` where that isn't plain.
char32_t FirstKey(std::string_view pattern) {
  constexpr std::string_view syntax = "\\^$.[|()?*+{";
  // A bar anywhere rules out a key: "ab|cd" can begin with a or c.
  if (pattern.empty() || Has(syntax, pattern[0]) || Has(pattern, '|')) return none;
  std::size_t at = 0;
  const char32_t key = Key(Utf8::Next(pattern, at));
  // "a?b" can also begin with b. A plus is no obstacle, as it demands at least one.
  const bool repeated = at < pattern.size() && Has("?*{", pattern[at]);
  return repeated ? none : key;
}

std::optional<Pattern> TryCompile(const std::string& pattern) {
  try {
    return Pattern(pattern, Pattern::Case::Ignored);
  } catch (const std::invalid_argument&) {
    return std::nullopt;
  }
}

void LeaveOut(const std::string& pattern) { Log::Warning("pattern left out, for it is broken: " + pattern); }

}  // namespace

PatternList::PatternList(std::vector<std::string> list) : patterns(std::move(list)) {
  for (int i = 0; i < static_cast<int>(patterns.size()); ++i) {
    const auto& pattern = patterns[static_cast<std::size_t>(i)];
    const char32_t first = FirstKey(pattern);
    if (first != none) {
      // Not compiled yet: a broken pattern with a key is found only when its group is compiled.
      byFirst[first].members.push_back(i);
    } else if (TryCompile(pattern)) {
      // Tried out here because these join every group, and a broken one would be reported for
      // each.
      anywhere.members.push_back(i);
    } else {
      LeaveOut(pattern);
    }
  }
}

bool PatternList::IsIn(std::string_view text) {
  const std::string clean = Utf8::Clean(text);
  for (std::size_t at = 0; at < clean.size(); Utf8::Next(clean, at))
    if (MatchAt(clean, at) > 0) return true;
  return false;
}

std::string PatternList::Replace(std::string_view text, std::string_view mark) {
  const std::string clean = Utf8::Clean(text);
  std::string result;
  for (std::size_t at = 0; at < clean.size();) {
    if (const std::size_t length = MatchAt(clean, at)) {
      result += mark;
      at += length;
    } else {
      const std::size_t start = at;
      Utf8::Next(clean, at);
      result.append(clean, start, at - start);
    }
  }
  return result;
}

std::size_t PatternList::MatchAt(std::string_view text, std::size_t at) {
  std::size_t next = at;
  for (const auto& pattern : GroupOf(Utf8::Next(text, next)).compiled)
    if (const std::size_t length = pattern.MatchAt(text, at)) return length;
  return 0;
}

PatternList::Group& PatternList::GroupOf(char32_t first) {
  // Key gives `none` for a character like é. The constructor never files anything under that, so
  // the search falls to anywhere.
  const auto found = byFirst.find(Key(first));
  Group& group = found == byFirst.end() ? anywhere : found->second;
  if (!group.ready) Compile(group);
  return group;
}

void PatternList::Compile(Group& group) {
  // Stays set even if no pattern compiles, so broken ones are reported once.
  group.ready = true;
  std::vector<int> members = group.members;
  if (&group != &anywhere) {
    members.clear();
    // Both lists ascend, and the merged one must too, for the earlier pattern to win: {1, 4} and
    // {2} give {1, 2, 4}.
    std::merge(group.members.begin(), group.members.end(), anywhere.members.begin(), anywhere.members.end(),
               std::back_inserter(members));
  }
  constexpr std::size_t together = 64;  // a pattern must not grow without limit
  // 150 members become blocks of 64, 64 and 22, tried in that order.
  for (std::size_t start = 0; start < members.size(); start += together)
    CompileTogether({members.data() + start, std::min(together, members.size() - start)}, group.compiled);
}

void PatternList::CompileTogether(std::span<const int> members, std::vector<Pattern>& compiled) {
  std::string all;
  for (const int i : members)
    all += (all.empty() ? "(?:" : "|(?:") + patterns[static_cast<std::size_t>(i)] + ")";
  if (auto pattern = TryCompile(all)) return compiled.push_back(std::move(*pattern));
  // a broken pattern must not take the others with it
  if (members.size() == 1) return LeaveOut(all);
  // The first half goes first to keep the list order. With one broken pattern among 64, the others
  // can still end up in blocks of 32, 16, 8, 4, 2 and 1.
  CompileTogether(members.first(members.size() / 2), compiled);
  CompileTogether(members.subspan(members.size() / 2), compiled);
}

}  // namespace Engine
