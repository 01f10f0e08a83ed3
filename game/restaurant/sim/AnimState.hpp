#pragma once
#include <cstdint>

namespace Model {

/// The movement that somebody in the restaurant was last asked to show.
enum class AnimState : std::int32_t {
  None,
  IdleUp,
  IdleDown,
  IdleLeft,
  IdleRight,
  MoveUp,
  MoveDown,
  MoveLeft,
  MoveRight,
  SitUp,
  SitDown,
  SitLeft,
  SitRight,
  BlinkUp,
  BlinkDown,
  BlinkLeft,
  BlinkRight,
  SitBlinkUp,
  SitBlinkDown,
  SitBlinkLeft,
  SitBlinkRight,
  Death,
};

}  // namespace Model
