#pragma once
#include <atomic>

namespace Engine {

/// Exists while the game waits for work that runs beside its frames, such as a download or the reading of a
/// file. Scripted play stops the game's clock meanwhile.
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
