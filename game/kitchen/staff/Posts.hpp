#pragma once

#include <cstdint>

/// Where somebody works, as the server and the tables number it. 1 is nobody's.
namespace View::Post {

constexpr std::int32_t promoter = 0, cook = 2, waiter = 3, owner = 4, inBuilding = 99;

}  // namespace View::Post
