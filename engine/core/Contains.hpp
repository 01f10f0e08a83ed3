#pragma once

#include <algorithm>
#include <iterator>

namespace Engine {

/// Whether a list has an item that equals this one.
bool Contains(const auto& list, const auto& item) {
  return std::ranges::find(list, item) != std::ranges::end(list);
}

}  // namespace Engine
