#pragma once
#include <cstdint>

namespace Engine {

/// Random numbers. Each generator starts with a seed of its own, unless a test gives it one.
class Random {
 public:
  Random();
  explicit Random(std::uint32_t seed) : state(seed) {}

  /// From 0 to below `end`.
  std::int32_t Next(std::int32_t end) { return Next(0, end); }
  /// From `begin` to below `end`. An empty range gives `begin`, without a draw.
  std::int32_t Next(std::int32_t begin, std::int32_t end);

 private:
  std::uint64_t state;
};

}  // namespace Engine
