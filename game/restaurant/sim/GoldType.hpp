#pragma once
#include <cstdint>

namespace Control {

/// What a drop in a restaurant is made of, as the server numbers it.
enum class GoldType : std::int32_t {
  Exp,
  Sale,    // the takings of a sale table
  Normal,  // bills and tips
  BusinessEvent,
  FixValue,  // no comfort or decoration adds to it
};

}  // namespace Control
