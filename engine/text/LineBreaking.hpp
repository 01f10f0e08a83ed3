#pragma once

namespace Engine {

/// Whether a line may end between two neighbouring characters: beside Han characters, after spaces and
/// hyphens; never before closing marks or after opening ones.
bool CanBreakBetween(char32_t before, char32_t after);

inline bool IsSpace(char32_t c) { return c == ' ' || c == '\t' || c == 0x3000; }
/// Takes no room and is never drawn.
inline bool IsInvisible(char32_t c) { return (c >= 0x200B && c <= 0x200F) || c == 0xFE0F || c == 0xFEFF; }

}  // namespace Engine
