#pragma once
#include <cstdint>

namespace Global {

/// The kinds of sound. Each has a source and a mute switch of its own.
enum class PlayMusicType : std::int32_t { BgMusic, SoundEffect, AmbientSound };

}  // namespace Global
