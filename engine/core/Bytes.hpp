#pragma once
#include <cstdint>
#include <string_view>
#include <vector>

namespace Engine {

/// Bytes as they come from files and from the net.
using Bytes = std::vector<std::uint8_t>;

inline std::string_view AsText(const Bytes& bytes) {
  return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}
inline Bytes AsBytes(std::string_view text) { return {text.begin(), text.end()}; }

}  // namespace Engine
