#pragma once
#include <memory>
#include <string>
#include <string_view>

struct pcre2_real_code_8;

namespace Engine {

/// A regular expression over UTF-8 text: \w, \d and \s match characters of all scripts, \u4e00 that with this
/// code. Texts must be clean (Utf8::Clean). It never gives an empty match.
class Pattern {
 public:
  enum class Case { Matters, Ignored };

  /// A broken pattern throws std::invalid_argument.
  explicit Pattern(std::string_view pattern, Case letters = Case::Matters);

  bool IsIn(std::string_view text) const;
  /// The length of the match that begins exactly there; 0 when none does.
  std::size_t MatchAt(std::string_view text, std::size_t at) const;

 private:
  std::size_t Match(std::string_view text, std::size_t at, unsigned options) const;

  struct Free {
    void operator()(pcre2_real_code_8* code) const;
  };
  std::unique_ptr<pcre2_real_code_8, Free> code;
};

}  // namespace Engine
