#include "engine/core/Random.hpp"

#include <random>

namespace Engine {

Random::Random() : Random(std::random_device()()) {}

std::int32_t Random::Next(std::int32_t begin, std::int32_t end) {
  const std::int64_t count = std::int64_t{end} - begin;
  if (count <= 1) return begin;
  // A step of the golden ratio, mixed until each bit depends on all (splitmix64).
  std::uint64_t mixed = state += 0x9e3779b97f4a7c15;
  mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
  mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
  mixed ^= mixed >> 31;
  return static_cast<std::int32_t>(begin + static_cast<std::int64_t>((mixed >> 32) * count >> 32));
}

}  // namespace Engine
