/*
 * Plays the four parts of a waiter's round. Three states walk, calling Move each tick and sending
 * a message of their own on arrival, while idle stands, talks and blinks. None of them picks the
 * next state. Delivery is the one with something to undo on exit: the food icon and the carrying
 * animation.
 */
#include "game/restaurant/npc/WaiterStates.hpp"

#include "engine/animation/Animator.hpp"

#include "game/foundation/Order.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

WaiterIdle::WaiterIdle(WaiterController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void WaiterIdle::EnterState() {
  HOTFIX(this);
  const auto& data = *subject->data();
  // Uses idleDir and not direction, so he faces the way his record sets, wherever he last walked.
  // The blink in UpdateState uses it too, to match the pose.
  subject->PlayAnim(subject->GetIdleAnim(data.idleDir));
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  // The card must be in the record before he idles: the talk's timing and line both come from it.
  timer = static_cast<float>(data.card->interval);
  content = WaiterController::GetStandbyLine(*data.card, 2);
}

void WaiterIdle::ExitState() { HOTFIX(this); }

void WaiterIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  const auto& data = *subject->data();
  subject->TickTalk(timer, dt, *data.card, content);
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(data.idleDir));
}

WaiterReceiveFood::WaiterReceiveFood(WaiterController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void WaiterReceiveFood::EnterState() { HOTFIX(this); }

void WaiterReceiveFood::ExitState() { HOTFIX(this); }

void WaiterReceiveFood::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void WaiterReceiveFood::OnArriveEnd() {
  HOTFIX(this);
  // The state doesn't know the table; its position comes with the call to SetFoodDelivery.
  Emit(AI_Define::MSG_ARRIVE_WORKTOP);
}

WaiterFoodDelivery::WaiterFoodDelivery(WaiterController& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void WaiterFoodDelivery::EnterState() {
  HOTFIX(this);
  // Needs the order that SetReceiveFood stored. The icon can come back empty, hence the tests here
  // and on exit.
  foodObj = NpcStatus::CreateIcon(subject->GetNode(), 70, subject->data()->order->food->icon);
  if (foodObj) foodObj->GetNode().SetAsLastSibling();  // seen over the other icons
  if (subject->animator) subject->animator->SetTrigger("tri_carry");
}

void WaiterFoodDelivery::ExitState() {
  HOTFIX(this);
  if (foodObj) foodObj->GetNode().Destroy();
  // Ends the carrying begun by tri_carry on entry, so he walks back with free hands.
  if (subject->animator) subject->animator->SetTrigger("tri_free");
}

void WaiterFoodDelivery::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void WaiterFoodDelivery::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_FOOD_DELIVERY);
}

WaiterBack::WaiterBack(WaiterController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void WaiterBack::EnterState() { HOTFIX(this); }

void WaiterBack::ExitState() { HOTFIX(this); }

void WaiterBack::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void WaiterBack::OnArriveEnd() {
  HOTFIX(this);
  // SetBackState has already cleared the order, so he gets home with nothing left to serve.
  Emit(AI_Define::MSG_ARRIVE_WAITER_IDLE);
}

}  // namespace Control
