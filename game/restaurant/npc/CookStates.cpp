#include "game/restaurant/npc/CookStates.hpp"

#include <algorithm>
#include <cmath>

#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/dishes/FoodHelper.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/sim/AIManager.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using UIFW::MessageCenter;

CookIdle::CookIdle(CookController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CookIdle::EnterState() {
  HOTFIX(this);
  const auto& data = *subject->data();
  subject->PlayAnim(subject->GetIdleAnim(data.idleDir));
  content = CookController::GetStandbyLine(*data.card, 1);
  ShowEventIcon(FoodHelper::CheckAnyNotSatisfyOrder());
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  MessageCenter::AddMsgListener(SysDefine::MSG_GENERATE_ORDER, {this, &CookIdle::OnMsgGenerateOrder});
  MessageCenter::AddMsgListener(SysDefine::MSG_CLICK_MAKE_FOOD, {this, &CookIdle::OnMsgClickMakeFood});
  MessageCenter::AddMsgListener(SysDefine::MSG_UPDATE_ORDER, {this, &CookIdle::OnMsgUpdateOrder});
}

void CookIdle::ExitState() {
  HOTFIX(this);
  MessageCenter::RemoveMsgListener(SysDefine::MSG_GENERATE_ORDER, {this, &CookIdle::OnMsgGenerateOrder});
  MessageCenter::RemoveMsgListener(SysDefine::MSG_CLICK_MAKE_FOOD, {this, &CookIdle::OnMsgClickMakeFood});
  MessageCenter::RemoveMsgListener(SysDefine::MSG_UPDATE_ORDER, {this, &CookIdle::OnMsgUpdateOrder});
  subject->ShowEventIcon(false);
}

void CookIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(subject->data()->idleDir));
}

void CookIdle::ShowEventIcon(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn && HasTheWord()) subject->ShowDialogue(content);
  subject->ShowEventIcon(isOn);
}

bool CookIdle::HasTheWord() const {
  HOTFIX_RETURN(bool, this);
  const auto& director = SysDefine::dicShops.at(subject->data()->shopId)->aiManager;
  if (!director) return true;
  return std::ranges::none_of(director->GetAllCookMap(), [this](const auto& entry) {
    const auto& other = entry.second;
    const bool isWaiting = other && other != subject && !other->data()->food;
    return isWaiting && (other->IsSpeaking() || other->lastSpoke < subject->lastSpoke);
  });
}

void CookIdle::OnMsgGenerateOrder() {
  HOTFIX(this);
  ShowEventIcon(FoodHelper::CheckAnyNotSatisfyOrder());
}

void CookIdle::OnMsgClickMakeFood() {
  HOTFIX(this);
  ShowEventIcon(FoodHelper::CheckAnyNotSatisfyOrder());
}

void CookIdle::OnMsgUpdateOrder() {
  HOTFIX(this);
  ShowEventIcon(FoodHelper::CheckAnyNotSatisfyOrder());
}

CookWork::CookWork(CookController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CookWork::EnterState() {
  HOTFIX(this);
  subject->ShowWorkAnim(true);
  makeTime = makeTimeMax = MakingTime();
  lastTime = static_cast<std::int32_t>(makeTime);
  Report();
}

void CookWork::ExitState() {
  HOTFIX(this);
  subject->ShowWorkAnim(false);
}

void CookWork::UpdateState(float dt) {
  HOTFIX(this, dt);
  makeTime -= dt;
  const auto seconds = static_cast<std::int32_t>(std::ceil(makeTime));
  if (seconds != lastTime) {
    lastTime = seconds;
    Report();
  }
  if (makeTime <= 0) Emit(AI_Define::MSG_MAKE_FOOD_COMPLETED);
}

float CookWork::MakingTime() const {
  HOTFIX_RETURN(float, this);
  const auto& data = *subject->data();
  if (data.defaultCookSpeed >= 0) return data.defaultCookSpeed;
  const auto* faster = data.attributtion.Find(2);
  const float part = 1 + static_cast<float>(faster ? *faster : 0) / -1000;
  return std::trunc(part * static_cast<float>(data.food->time));
}

void CookWork::Report() const {
  HOTFIX(this);
  const auto& data = *subject->data();
  if (data.shopId != SysDefine::currShopPid) return;
  SysDefine::actTriHandle(SysDefine::DEL_MAKE_FOOD_TIME_UPDATE, data.food->id,
                          static_cast<std::int32_t>(std::ceil(makeTime)),
                          static_cast<std::int32_t>(std::ceil(makeTimeMax)));
}

}  // namespace Control
