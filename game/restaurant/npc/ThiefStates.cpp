/*
 * Runs a thief's visit from walking in to walking out, with thefts in between. For a theft he
 * patrols until he is rested and sees a drop, walks to it, stands over it and takes it. Each step
 * ends with a message, and the controller's Set methods start the states. They work on his record,
 * where pickGold is the drop he is after and canAttacked is up during patrol and theft. A player
 * who takes the drop first ends the attempt.
 */
#include "game/restaurant/npc/ThiefStates.hpp"

#include <algorithm>
#include <utility>

#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using UIFW::MessageCenter;

namespace {

std::int32_t Now() { return Model::PlayerKernalData::GetInstance().Timestamp(); }
/// The table has hundredths.
float Seconds(const ThiefController& thief, std::size_t value) {
  // 250 in the table gives 2.5. Entry 1 is how long he stands over a drop, entry 2 how long he
  // rests between thefts.
  return static_cast<float>(thief.data()->npc->staticData->value.at(value)) / 100;
}

}  // namespace

ThiefEntry::ThiefEntry(ThiefController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

// He can't be tapped on the way in: canAttacked starts false and patrol is the first to raise it.
void ThiefEntry::EnterState() { HOTFIX(this); }

void ThiefEntry::ExitState() { HOTFIX(this); }

void ThiefEntry::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void ThiefEntry::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_THIEF_ENTRY);
}

ThiefPatrol::ThiefPatrol(ThiefController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void ThiefPatrol::EnterState() {
  HOTFIX(this);
  subject->data()->canAttacked = true;
  coldTime = Seconds(*subject, 2);
}

void ThiefPatrol::ExitState() {
  HOTFIX(this);
  subject->data()->canAttacked = false;
}

void ThiefPatrol::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (subject->data()->npc->IsOver()) return Emit(AI_Define::MSG_THIEF_LEAVE);
  // Subtracted as integers, because a float can't hold a large timestamp to the second. With a
  // coldTime of 2.5 and a theft at 1000, he is ready at 1003, when 3 seconds have passed.
  const auto rested = static_cast<float>(Now() - subject->data()->lastPickUpTime);
  // The time is tested first, so the drops aren't searched while he rests.
  if (coldTime <= rested && HasPrey()) return Emit(AI_Define::MSG_THIEF_MOVE_TO_GOLD);
  Move(dt);
}

bool ThiefPatrol::HasPrey() const {
  HOTFIX_RETURN(bool, this);
  // The list can have empty slots, so each is tested before its type is read. Exp drops don't
  // tempt him.
  return std::ranges::any_of(SysDefine::dicShops.at(subject->data()->shopId)->lisGolds,
                             [](const auto& drop) { return drop && drop->goldType != GoldType::Exp; });
}

void ThiefPatrol::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_THIEF_PATROL);
}

ThiefAfterGold::ThiefAfterGold(ThiefController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void ThiefAfterGold::EnterState() {
  HOTFIX(this);
  subject->data()->canAttacked = true;
  // The click message tells of other drops and shops too, so the handler has to compare.
  MessageCenter::AddMsgListener(SysDefine::MSG_CLICK_GOLD, {this, &ThiefAfterGold::OnMsgClickGold});
}

void ThiefAfterGold::ExitState() {
  HOTFIX(this);
  subject->data()->canAttacked = false;
  MessageCenter::RemoveMsgListener(SysDefine::MSG_CLICK_GOLD, {this, &ThiefAfterGold::OnMsgClickGold});
}

void ThiefAfterGold::OnMsgClickGold(UIFW::Payload kv) {
  HOTFIX(this, kv);
  const auto& data = *subject->data();
  const auto taken = kv->Values.As<ShopGold>();
  // Shop and drop must both match. An empty pickGold means that he has already taken the drop or
  // let go of it. He reports the end of a patrol, just as if he had walked his round to the end.
  if (data.pickGold && taken.Key == data.shopId && taken.Value == data.pickGold)
    Emit(AI_Define::MSG_FINISH_THIEF_PATROL);
}

// On true the leave message is out already, so callers must do nothing more in that tick.
bool ThiefAfterGold::GivesUp() {
  HOTFIX_RETURN(bool, this);
  if (!subject->data()->npc->IsOver()) return false;
  // Cleared before the message, so that a later click on this drop no longer concerns him.
  subject->data()->pickGold = nullptr;
  Emit(AI_Define::MSG_THIEF_LEAVE);
  return true;
}

ThiefMoveGold::ThiefMoveGold(ThiefController& _subject) : ThiefAfterGold(_subject) { HOTFIX(this, _subject); }

void ThiefMoveGold::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (!GivesUp()) Move(dt);
}

void ThiefMoveGold::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_THIEF_PICKUP_GOLD);
}

ThiefPickUp::ThiefPickUp(ThiefController& _subject) : ThiefAfterGold(_subject) { HOTFIX(this, _subject); }

void ThiefPickUp::EnterState() {
  HOTFIX(this);
  // The base call raises canAttacked and adds the listener; the inherited ExitState undoes both.
  ThiefAfterGold::EnterState();
  subject->PlayAnim(subject->GetIdleAnim(subject->data()->direction));
  timer = Seconds(*subject, 1);
}

void ThiefPickUp::UpdateState(float dt) {
  HOTFIX(this, dt);
  if (GivesUp()) return;
  timer -= dt;
  if (timer > 0) return;
  // He hears himself of the theft, and must not take it for the player's doing.
  if (const auto drop = std::exchange(subject->data()->pickGold, nullptr)) drop->GoldStolen();
  // Sent even when there was no drop to take, or he would stand here on and on.
  Emit(AI_Define::MSG_FINISH_THIEF_PICK_GOLD);
}

ThiefLeave::ThiefLeave(ThiefController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

// Doesn't raise canAttacked, which the earlier states lowered on exit, so CheckCanAttacked refuses
// taps while he runs.
void ThiefLeave::EnterState() {
  HOTFIX(this);
  const auto& lines = subject->data()->npc->staticData->dialogue;
  if (!lines.empty()) subject->ShowDialogue(lines[0]);
}

void ThiefLeave::ExitState() { HOTFIX(this); }

void ThiefLeave::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void ThiefLeave::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_FINISH_THIEF_LEAVE);
}

}  // namespace Control
