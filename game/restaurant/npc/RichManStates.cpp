/*
 * Runs a rich man's visit: he walks in, strolls while he can be tapped, and walks out. The walking
 * states call Move each tick and report the end of the path with a message. No state here picks
 * its successor. Patrol and idle raise canAttacked and the hand guide on entry, and lower both on
 * exit.
 */
#include "game/restaurant/npc/RichManStates.hpp"

#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/RichManData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

RichManEntry::RichManEntry(RichManController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void RichManEntry::EnterState() { HOTFIX(this); }

void RichManEntry::ExitState() { HOTFIX(this); }

void RichManEntry::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void RichManEntry::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_RICHMAN_ENTRY);
}

RichManPatrol::RichManPatrol(RichManController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void RichManPatrol::EnterState() {
  HOTFIX(this);
  subject->data()->canAttacked = true;
  subject->ShowHandGuide(true);
  subject->message->On(AI_Define::MSG_RICHMAN_BE_ATTACKED, {this, &RichManPatrol::OnMsgBeAttacked});
}

void RichManPatrol::ExitState() {
  HOTFIX(this);
  subject->data()->canAttacked = false;
  subject->ShowHandGuide(false);
  // Must name the same object and method as On did, or the handler would outlast the patrol.
  subject->message->Off(AI_Define::MSG_RICHMAN_BE_ATTACKED, {this, &RichManPatrol::OnMsgBeAttacked});
}

void RichManPatrol::UpdateState(float dt) {
  HOTFIX(this, dt);
  // Comes before the wait, so that a man kept standing by taps still leaves when his time is over.
  if (subject->data()->npc->IsOver()) return Emit(AI_Define::MSG_RICHMAN_LEAVE);
  if (waitTime <= 0) return Move(dt);
  waitTime -= dt;
}

void RichManPatrol::OnMsgBeAttacked(const Engine::Any& richMan) {
  HOTFIX(this, richMan);
  // The message carries the man who was tapped; a tap on another one must not stop this one.
  if (richMan.As<Engine::Ref<RichManController>>() != subject) return;
  subject->PlayAnim(subject->GetIdleAnim(subject->data()->direction));
  // The table has hundredths: 150 makes him stand for 1.5 seconds. A further tap starts the wait
  // afresh and adds nothing to what was left.
  waitTime = static_cast<float>(subject->data()->npc->staticData->value.at(2)) / 100;
}

void RichManPatrol::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_RICHMAN_PATROL);
}

RichManIdle::RichManIdle(RichManController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void RichManIdle::EnterState() {
  HOTFIX(this);
  subject->data()->canAttacked = true;
  // No tap handler is needed as in patrol, since there is no walk to interrupt.
  subject->ShowHandGuide(true);
}

void RichManIdle::ExitState() {
  HOTFIX(this);
  subject->data()->canAttacked = false;
  subject->ShowHandGuide(false);
}

void RichManIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (subject->data()->npc->IsOver()) Emit(AI_Define::MSG_RICHMAN_LEAVE);
}

RichManLeave::RichManLeave(RichManController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void RichManLeave::EnterState() {
  HOTFIX(this);
  const auto& lines = subject->data()->npc->staticData->dialogue;
  // A row without dialogue lets him go in silence.
  if (!lines.empty()) subject->ShowDialogue(lines[0]);
}

void RichManLeave::ExitState() { HOTFIX(this); }

void RichManLeave::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void RichManLeave::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_RICHMAN_LEAVE);
}

}  // namespace Control
