#pragma once
#include <cstddef>
#include <string>
#include <string_view>

namespace Engine::Utf8 {

/// Replaces bytes that aren't valid UTF-8.
inline constexpr char32_t broken = 0xFFFD;

/// Reads the character at `at` and moves `at` past it. An invalid byte counts as one character.
char32_t Next(std::string_view text, std::size_t& at);
/// The text with each invalid byte replaced.
std::string Clean(std::string_view text);

}  // namespace Engine::Utf8
