#pragma once
#include <ctime>

namespace Engine {

/// What a thread, or the whole program, has used so far, in seconds. Unlike the clock it stands still while
/// others run.
struct ProcessorTime {
  static double OfProgram() { return Read(CLOCK_PROCESS_CPUTIME_ID); }
  static double OfThread() { return Read(CLOCK_THREAD_CPUTIME_ID); }

 private:
  static double Read(clockid_t whose) {
    timespec used;
    clock_gettime(whose, &used);
    return static_cast<double>(used.tv_sec) + static_cast<double>(used.tv_nsec) * 1e-9;
  }
};

}  // namespace Engine
