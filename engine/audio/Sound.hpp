#pragma once
#include <memory>
#include <string>

#include "engine/core/Asset.hpp"

struct Mix_Chunk;

namespace Engine {

/// A sound or a piece of music: the bytes of an Ogg or WAV file.
class Sound final : public Asset {
 public:
  explicit Sound(std::string file) : bytes(std::move(file)) {}

  /// Known after the first attempt to play it.
  bool IsDamaged() const { return damaged; }

 private:
  friend class Mixer;
  std::string bytes;
  std::shared_ptr<Mix_Chunk> decoded;
  bool damaged = false;
};

}  // namespace Engine
