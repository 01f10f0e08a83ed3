#pragma once
#include <string_view>

namespace Engine {

/// The engine's console: one line for each entry, the level in front.
namespace Log {
enum class Level { Info, Warning, Error };

void Write(Level level, std::string_view text);
inline void Info(std::string_view text) { Write(Level::Info, text); }
inline void Warning(std::string_view text) { Write(Level::Warning, text); }
inline void Error(std::string_view text) { Write(Level::Error, text); }

/// Where the lines go instead of the standard error stream; null restores it. May be called on any thread.
using Sink = void (*)(Level, std::string_view);
void SetSink(Sink sink);
}  // namespace Log

}  // namespace Engine
