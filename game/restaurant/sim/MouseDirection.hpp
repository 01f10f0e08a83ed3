#pragma once
#include <cstdint>

namespace Control {

/// The way in which a drag goes on one axis.
enum class MouseDirection : std::int32_t { None, Up, Down, Left, Right };

}  // namespace Control
