#pragma once
#include <algorithm>
#include <string_view>
#include <vector>

#include "engine/script/Json.hpp"

#include "game/foundation/Debugger.hpp"

namespace Network {

/// A list that a message carries as JSON text. An empty text is an empty list, and so is a broken one, which
/// is logged: one bad field must not cost the rest of the message.
template <class T = std::int32_t>
std::vector<T> ReadList(std::string_view text) {
  if (text.empty()) return {};
  try {
    return Engine::FromJson<std::vector<T>>(text);
  } catch (const Engine::JsonError& error) {
    Global::Debugger::LogError(error.what());
    return {};
  }
}

/// The parts of a text with semicolons between them, where several lists travel in one field.
inline std::vector<std::string_view> Parts(std::string_view text) {
  std::vector<std::string_view> parts;
  while (!text.empty()) {
    const auto end = std::min(text.find(';'), text.size());
    parts.push_back(text.substr(0, end));
    text.remove_prefix(std::min(end + 1, text.size()));
  }
  return parts;
}

}  // namespace Network
