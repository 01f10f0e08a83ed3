#pragma once
#include <cstdint>

#include "engine/core/OrderedMap.hpp"

namespace Model {

/// What belongs to the ids of the server and of the tables, in the order in which it came.
template <class T>
using IdMap = Engine::OrderedMap<std::int32_t, T>;

/// How many there are of an id; 0 of one that isn't there.
template <class T>
T CountOf(const IdMap<T>& counts, std::int32_t id) {
  const auto* count = counts.Find(id);
  return count ? *count : 0;
}

}  // namespace Model
