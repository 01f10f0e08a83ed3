#pragma once
#include <cstddef>
#include <string>
#include <string_view>

namespace Engine::Utf8 {

/// Stands for bytes that are no text.
inline constexpr char32_t broken = 0xFFFD;

/// The character at `at`, which then stands behind it. A broken byte counts as one character.
char32_t Next(std::string_view text, std::size_t& at);
/// The text with a mark in place of each broken byte.
std::string Clean(std::string_view text);

}  // namespace Engine::Utf8
