/*
 * Keeps the shared clock: game time grows by the scaled fixed step, real time by the seconds
 * given.
 */
#include "engine/core/Clock.hpp"

#include <cmath>
#include <ctime>

namespace Engine {

Clock& Clock::Shared() {
  static Clock clock;
  return clock;
}

std::int64_t Clock::Wall() const {
  // A negative start means that none was set.
  if (wallAtStart < 0) return std::time(nullptr);
  return wallAtStart + static_cast<std::int64_t>(std::floor(real));
}

void Clock::Advance(double seconds) {
  gameStep = step * scale;
  realStep = static_cast<float>(seconds);
  game += gameStep;
  real += seconds;
}

}  // namespace Engine
