#pragma once
#include <atomic>
#include <chrono>

namespace Server {

/// The server's clock, in Unix seconds: the machine's own, moved, or held at what a test says. For any
/// thread.
class Time {
 public:
  double Now() const {
    const double seconds = held;
    return seconds > 0 ? seconds : Machine() + moved;
  }
  void Hold(double seconds) { held = seconds; }
  void Move(double seconds) {
    if (held > 0) {
      held = held + seconds;
    } else {
      moved = moved + seconds;
    }
  }

 private:
  static double Machine() {
    return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
  }

  std::atomic<double> held = 0;
  std::atomic<double> moved = 0;
};

}  // namespace Server
