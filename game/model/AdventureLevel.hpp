#pragma once
#include <cstdint>

namespace Model {

/// How far the player has come in the adventure.
struct AdventureLevel {
  std::int32_t chapterID = 0;
  std::int32_t chapterProgress = 0;  // 100: the chapter is cleared
};

}  // namespace Model
