#include "game/restaurant/sim/StateHandle.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

void StateHandle::SetNextState(const std::shared_ptr<IState>& nextState) {
  HOTFIX(this, nextState);
  if (const auto left = state) left->ExitState();
  if (!nextState) return;
  state = nextState;
  nextState->EnterState();
}

void StateHandle::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (const auto current = state) current->UpdateState(dt);  // it may be replaced meanwhile
}

}  // namespace Control
