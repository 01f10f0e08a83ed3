#include "game/restaurant/npc/BusinessEventStates.hpp"

#include "game/restaurant/npc/BusinessEventData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

BusinessEventMove::BusinessEventMove(BusinessEventController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void BusinessEventMove::EnterState() { HOTFIX(this); }

void BusinessEventMove::ExitState() { HOTFIX(this); }

void BusinessEventMove::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void BusinessEventMove::OnArriveEnd() {
  HOTFIX(this);
  subject->message->Emit(AI_Define::MSG_ARRIVE_BUSINESS_EVENT_END_POINT);
}

BusinessEventIdle::BusinessEventIdle(BusinessEventController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void BusinessEventIdle::EnterState() {
  HOTFIX(this);
  subject->ShowEventIcon(true);
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  subject->PlayAnim(subject->GetIdleAnim(subject->data()->direction));
  subject->data()->isIdle = true;
}

void BusinessEventIdle::ExitState() {
  HOTFIX(this);
  subject->ShowEventIcon(false);
  subject->data()->isIdle = false;
}

void BusinessEventIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(subject->data()->direction));
}

void BusinessEventIdle::OnArriveEnd() { HOTFIX(this); }

}  // namespace Control
