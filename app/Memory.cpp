#include "app/Memory.hpp"

#include <cstdlib>
#include <cstring>
#include <malloc.h>

#include "engine/core/Workers.hpp"

void ReserveMemory() {
#ifdef __GLIBC__
  mallopt(M_MMAP_THRESHOLD, 32 << 20);  // what is freed serves again
  mallopt(M_TRIM_THRESHOLD, 256 << 20);
  for (int i = 0; i < 3; ++i) {
    constexpr std::size_t size = 30 << 20;
    void* lot = std::malloc(size);
    Engine::Workers::Do([lot] {
      auto* bytes = static_cast<volatile char*>(lot);
      for (std::size_t at = 0; lot && at < size; at += 4096) bytes[at] = 0;
      std::free(lot);
    });
  }
#endif
}
