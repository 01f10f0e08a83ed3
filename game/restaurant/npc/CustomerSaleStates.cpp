/*
 * Runs the visit to a self-selling table. The walking states move the customer along the path
 * prepared by the controller and emit a message on arrival, while the idle state counts down and
 * then emits its own. None of them picks the next state; that is left to whoever handles the
 * messages. The walking states also lend the record a tap answer and clear it on exit.
 */
#include "game/restaurant/npc/CustomerSaleStates.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

using Global::SysHelper;

CustomerSaleMove::CustomerSaleMove(CustomerSaleControl& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void CustomerSaleMove::EnterState() {
  HOTFIX(this);
  subject->data()->dialogueContent = SysHelper::GetLanguage()->language1917;
}

void CustomerSaleMove::ExitState() {
  HOTFIX(this);
  subject->data()->dialogueContent.clear();
}

void CustomerSaleMove::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerSaleMove::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_SALE_TABLE);
}

CustomerSaleIdle::CustomerSaleIdle(CustomerSaleControl& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void CustomerSaleIdle::EnterState() {
  HOTFIX(this);
  auto& data = *subject->data();
  // idleDir must be set before this state starts; it becomes the facing direction and selects the
  // animation.
  data.direction = data.idleDir;
  subject->PlayAnim(subject->GetIdleAnim(data.idleDir));
  timer = static_cast<float>(Global::SysDefine::saleTableFinishTime->value.at(0));
  // Spoken at once, unlike the walking lines, which wait in dialogueContent for a tap.
  subject->AIController::ShowDialogue(SysHelper::GetLanguage()->language1918);
  data.dialogueContent.clear();
}

void CustomerSaleIdle::ExitState() { HOTFIX(this); }

void CustomerSaleIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  timer -= dt;
  if (timer <= 0) Emit(AI_Define::MSG_FINISH_CUSTOMER_SALE);
}

CustomerSaleLeave::CustomerSaleLeave(CustomerSaleControl& _subject) : AIState(_subject) {
  HOTFIX(this, _subject);
}

void CustomerSaleLeave::EnterState() {
  HOTFIX(this);
  subject->data()->dialogueContent = SysHelper::GetLanguage()->language1919;
}

void CustomerSaleLeave::ExitState() {
  HOTFIX(this);
  subject->data()->dialogueContent.clear();
}

void CustomerSaleLeave::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
}

void CustomerSaleLeave::OnArriveEnd() {
  HOTFIX(this);
  Emit(AI_Define::MSG_ARRIVE_CUSTOMER_SALE_LEAVE_POINT);
}

}  // namespace Control
