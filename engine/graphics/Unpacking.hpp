#pragma once

namespace Engine {

/// Whether packed pictures get their pixels ahead, beside the frames, or only once they are drawn, for a game
/// at which nobody looks. Set it before the first one is loaded.
struct Unpacking {
  static inline bool ahead = true;
};

}  // namespace Engine
