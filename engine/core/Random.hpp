#pragma once
#include <cstdint>
#include <random>

namespace Engine {

/// Random numbers. Each generator starts with a seed of its own, unless a test gives it one.
class Random {
 public:
  Random() : source(std::random_device()()) {}
  explicit Random(std::uint32_t seed) : source(seed) {}

  /// From 0 to below `end`.
  std::int32_t Next(std::int32_t end) { return Next(0, end); }
  /// From `begin` to below `end`. An empty range gives `begin`, without a draw.
  std::int32_t Next(std::int32_t begin, std::int32_t end) {
    if (end <= begin + std::int64_t{1}) return begin;
    return std::uniform_int_distribution<std::int32_t>(begin, end - 1)(source);
  }

 private:
  std::mt19937 source;
};

}  // namespace Engine
