/*
 * Sends each log entry to the chosen sink, or to standard error when there is none.
 */
#include "engine/core/Log.hpp"

#include <atomic>
#include <cstdio>

namespace Engine::Log {
namespace {
std::atomic<Sink> chosen = nullptr;
}

void SetSink(Sink sink) { chosen = sink; }

void Write(Level level, std::string_view text) {
  // Loaded once, so a change on another thread can't make it null between test and call.
  if (Sink sink = chosen) return sink(level, text);
  static constexpr const char* marks[] = {"info", "warning", "error"};
  std::fprintf(stderr, "%s: %.*s\n", marks[static_cast<int>(level)], static_cast<int>(text.size()),
               text.data());
}

}  // namespace Engine::Log
