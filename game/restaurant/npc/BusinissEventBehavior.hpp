#pragma once
#include <cstdint>

namespace Control {

/// What a BusinessEvent does.
enum class BusinissEventBehavior : std::int32_t { idle, patrol };

}  // namespace Control
