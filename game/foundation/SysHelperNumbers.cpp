/*
 * Holds small number helpers: shortening large amounts for display, choosing the step of a rolling
 * counter, and moving a point along an arc. The arc's sideways motion is linear, while ArcHeight
 * adds the rise.
 */
#include <algorithm>
#include <cmath>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"

namespace Global {
namespace {

// The term t - t * t is 0 at both ends and 0.25 halfway, so the factor 4 makes height the full
// rise above the straight line at t = 0.5.
float ArcHeight(float from, float to, float height, float t) {
  return std::lerp(from, to, std::clamp(t, 0.0f, 1.0f)) + 4 * height * (t - t * t);
}

}  // namespace

// Each unit starts well above its divisor or at it: 99999 stays plain, while 250000 is divided by
// 10000 and shown as 25 with units[0].
std::string SysHelper::NumericalConversion(std::int64_t amount, const std::array<std::string, 3>& units) {
  HOTFIX_RETURN(std::string, amount, units);
  if (amount < 100000) return std::to_string(amount);
  const auto shown = static_cast<float>(amount);
  if (amount < 100000000) return Engine::Format("{0:F}", shown / 10000) + units[0];
  if (amount < 1000000000000) return Engine::Format("{0:F}", shown / 100000000) + units[1];
  return Engine::Format("{0:F}", shown / 1000000000000.0f) + units[2];
}

// The step grows with the size, upper bounds excluded: 99 gives 2, 100 gives 11.
int SysHelper::dataRollSpeed(float size) {
  HOTFIX_RETURN(int, size);
  if (size < 20) return 1;
  if (size < 100) return 2;
  if (size < 1000) return 11;
  if (size < 10000) return 111;
  return size < 100000 ? 1111 : 11111;
}

bool SysHelper::IsOdd(int number) {
  HOTFIX_RETURN(bool, number);
  return number % 2 != 0;
}

bool SysHelper::Divisible(int dividend, int divisor) {
  HOTFIX_RETURN(bool, dividend, divisor);
  return dividend == 0 || divisor == 0 || std::int64_t{dividend} % divisor != 0;
}

Engine::Vec3 SysHelper::Parabola(Engine::Vec3 start, Engine::Vec3 end, float height, float t) {
  HOTFIX_RETURN(Engine::Vec3, start, end, height, t);
  const float way = std::clamp(t, 0.0f, 1.0f);
  return {std::lerp(start.x, end.x, way), ArcHeight(start.y, end.y, height, t),
          std::lerp(start.z, end.z, way)};
}

Engine::Vec2 SysHelper::Parabola(Engine::Vec2 start, Engine::Vec2 end, float height, float t) {
  HOTFIX_RETURN(Engine::Vec2, start, end, height, t);
  // The flat case borrows the spatial one with z at 0 and drops z again.
  return Parabola({start.x, start.y, 0}, {end.x, end.y, 0}, height, t).XY();
}

}  // namespace Global
