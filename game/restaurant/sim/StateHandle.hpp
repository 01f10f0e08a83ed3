#pragma once
#include <memory>

#include "engine/reflect/OrNone.hpp"

#include "game/restaurant/sim/IState.hpp"

namespace Control {

/// Holds the state of one person.
class StateHandle {
 public:
  std::shared_ptr<IState> state;

  /// Without a next state the current one is left, and stays.
  void SetNextState(const Engine::OrNone<std::shared_ptr<IState>>& nextState);
  void UpdateState(float dt);
};

}  // namespace Control
