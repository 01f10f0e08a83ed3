/*
 * Draws random numbers from one shared generator, _random, for plain ranges, weighted picks and
 * chance checks.
 */
#include <numeric>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysHelper.hpp"

namespace Global {

Engine::Random SysHelper::_random;

int SysHelper::GetRandomNext(int min, int max) {
  HOTFIX_RETURN(int, min, max);
  return _random.Next(min, max);
}

int SysHelper::RandomByWeight(const std::vector<int>& weights) {
  HOTFIX_RETURN(int, weights);
  const int sum = std::accumulate(weights.begin(), weights.end(), 0);
  // An empty list, or weights that add up to zero, gives -1, so callers must check the result
  // before using it as an index.
  if (sum == 0) return -1;
  const int drawn = _random.Next(sum);
  int reached = 0;
  for (std::size_t i = 0; i < weights.size(); ++i) {
    reached += weights[i];
    if (reached >= drawn) return static_cast<int>(i);
  }
  return -1;
}

bool SysHelper::RateCalculation(int rate, int ratio) {
  HOTFIX_RETURN(bool, rate, ratio);
  return rate >= _random.Next(ratio);
}

}  // namespace Global
