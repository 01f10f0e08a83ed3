#pragma once
#include <cstdint>

namespace Global {

/// A moment on a clock and a calendar.
struct DateTime {
  std::int32_t year = 1970, month = 1, day = 1;
  std::int32_t hour = 0, minute = 0, second = 0;
  bool operator==(const DateTime&) const = default;
};

}  // namespace Global
