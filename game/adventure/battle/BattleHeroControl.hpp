#pragma once
#include "engine/scene/Node.hpp"

#include "game/adventure/battle/BattleHeroState.hpp"

namespace Engine {
class Animator;
}

namespace Control {

/// Moves a figure of a duel, and lets its face tell how much it still denies.
class BattleHeroControl : public Engine::Component {
 public:
  void PlayAni(BattleHeroState state);
  /// `left`: what its side has left of its full value.
  void ShowMood(float left);
  void EndMood();

 protected:
  void Wake() override;

 private:
  Engine::Ref<Engine::Animator> _animator;
  const char* mood = "";
};

}  // namespace Control
