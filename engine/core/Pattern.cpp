// Compiles a regular expression with PCRE2 and measures its matches. The constructor compiles
// once. IsIn and MatchAt both go through Match, which returns the length in bytes, or 0 for no
// match.
#define PCRE2_CODE_UNIT_WIDTH 8
#include "engine/core/Pattern.hpp"

#include <pcre2.h>
#include <stdexcept>

namespace Engine {

// The header only forward-declares this type, so the code that includes it needs no pcre2.h.
void Pattern::Free::operator()(pcre2_real_code_8* code) const { pcre2_code_free(code); }

Pattern::Pattern(std::string_view pattern, Case letters) {
  const unsigned options =
      PCRE2_UTF | PCRE2_UCP | PCRE2_ALT_BSUX | (letters == Case::Ignored ? PCRE2_CASELESS : 0u);
  int error = 0;
  PCRE2_SIZE where = 0;
  code.reset(pcre2_compile(reinterpret_cast<PCRE2_SPTR>(pattern.data()), pattern.size(), options, &error,
                           &where, nullptr));
  if (!code) {
    char why[128] = "";
    pcre2_get_error_message(error, reinterpret_cast<PCRE2_UCHAR*>(why), sizeof why);
    throw std::invalid_argument(std::string(pattern) + ": " + why);
  }
}

bool Pattern::IsIn(std::string_view text) const { return Match(text, 0, 0) > 0; }

std::size_t Pattern::MatchAt(std::string_view text, std::size_t at) const {
  return Match(text, at, PCRE2_ANCHORED);
}

std::size_t Pattern::Match(std::string_view text, std::size_t at, unsigned options) const {
  struct FreeResult {
    void operator()(pcre2_match_data* data) const { pcre2_match_data_free(data); }
  };
  // One result per thread serves all Patterns, and the next match overwrites it, so the span must
  // be read at once.
  thread_local const std::unique_ptr<pcre2_match_data, FreeResult> result(
      pcre2_match_data_create(1, nullptr));
  // Without the UTF check, invalid text or an `at` inside a character is undefined behaviour.
  const int found = pcre2_match(code.get(), reinterpret_cast<PCRE2_SPTR>(text.data()), text.size(), at,
                                options | PCRE2_NOTEMPTY | PCRE2_NO_UTF_CHECK, result.get(), nullptr);
  // 0 is a match too: it means that the pattern has more groups than the single pair has room for.
  // Errors such as a reached match limit count as no match.
  if (found < 0) return 0;
  const auto* span = pcre2_get_ovector_pointer(result.get());
  return span[1] - span[0];
}

}  // namespace Engine
