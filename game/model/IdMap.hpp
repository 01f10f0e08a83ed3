#pragma once
#include <cstdint>

#include "engine/core/OrderedMap.hpp"

namespace Model {

/// What belongs to the ids of the server and of the tables, in the order in which it came.
template <class T>
using IdMap = Engine::OrderedMap<std::int32_t, T>;

}  // namespace Model
