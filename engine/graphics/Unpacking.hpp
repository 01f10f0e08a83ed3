#pragma once
#include <future>

namespace Engine {

/// When packed pictures get their pixels: ahead, beside the frames; or `deferred` until they are drawn, for a
/// game at which nobody looks. Set it before the first one is loaded.
struct Unpacking {
  static inline std::launch when = std::launch::async;
};

}  // namespace Engine
