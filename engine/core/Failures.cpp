/*
 * Thins out repeated error messages: each failure is counted by its place and the first line of
 * its reason, and logged when the count is a power of ten.
 */
#include "engine/core/Failures.hpp"

#include <map>
#include <mutex>
#include <string>

#include "engine/core/Log.hpp"

namespace Engine {
namespace {

/// How often it has failed in this way, as far as is remembered.
int Count(const std::string& failure) {
  static std::mutex mutex;
  static std::map<std::string, int> known;
  const std::lock_guard lock(mutex);
  // Bounds the memory; failures known before then count from 1 again.
  if (known.size() > 1000) known.clear();
  return ++known[failure];
}

// The number must not be 0, which would never leave the loop; Count gives 1 at first.
bool IsPowerOfTen(int number) {
  while (number % 10 == 0) number /= 10;
  return number == 1;
}

}  // namespace

void LogFailure(std::string_view where, std::string_view why) {
  const std::string failure = std::string(where) + ": ";
  const int times = Count(failure + std::string(why.substr(0, why.find('\n'))));
  if (!IsPowerOfTen(times)) return;
  Log::Error(failure + (times > 1 ? "(" + std::to_string(times) + " times) " : "") + std::string(why));
}

}  // namespace Engine
