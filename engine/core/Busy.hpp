#pragma once
#include <atomic>

namespace Engine {

/// Held while something outside the frame is under way that the game waits for: a download, a file being
/// read. Scripted play lets the clock stand still meanwhile.
class Busy {
 public:
  Busy() { ++count; }
  Busy(const Busy&) : Busy() {}
  Busy& operator=(const Busy&) = default;
  ~Busy() { --count; }
  static bool Any() { return count > 0; }

 private:
  inline static std::atomic<int> count = 0;
};

}  // namespace Engine
