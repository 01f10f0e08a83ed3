#include "game/restaurant/npc/GarbageStates.hpp"

#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/GarbageData.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"

namespace Control {

GarbageIdle::GarbageIdle(GarbageController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void GarbageIdle::EnterState() {
  HOTFIX(this);
  subject->data()->canClear = true;
  subject->PlayAnim(Model::AnimState::IdleDown);
}

void GarbageIdle::ExitState() {
  HOTFIX(this);
  subject->data()->canClear = false;
}

void GarbageIdle::UpdateState(float dt) { HOTFIX(this, dt); }

GarbageClear::GarbageClear(GarbageController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void GarbageClear::EnterState() {
  HOTFIX(this);
  timer = static_cast<float>(subject->data()->npc->staticData->value.at(0)) / 100;
  subject->PlayAnim(Model::AnimState::Death);
}

void GarbageClear::ExitState() { HOTFIX(this); }

void GarbageClear::UpdateState(float dt) {
  HOTFIX(this, dt);
  timer -= dt;
  if (timer <= 0) Emit(AI_Define::MSG_FINSIH_CLEAR_GARBAGE);
}

}  // namespace Control
