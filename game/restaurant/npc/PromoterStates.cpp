#include "game/restaurant/npc/PromoterStates.hpp"

#include <algorithm>

#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

using Global::SysDefine;

PromoterIdle::PromoterIdle(PromoterController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void PromoterIdle::EnterState() {
  HOTFIX(this);
  const auto& data = *subject->data();
  subject->PlayAnim(subject->GetIdleAnim(data.idleDir));
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  timer = static_cast<float>(data.card->interval);
  promoterTimer = GetNextPromoterTime();
  content = PromoterController::GetStandbyLine(*data.card, 3);
}

void PromoterIdle::ExitState() { HOTFIX(this); }

void PromoterIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  const auto& data = *subject->data();
  subject->TickTalk(timer, dt, *data.card, content);
  promoterTimer -= dt;
  if (promoterTimer <= 0) {
    promoterTimer = GetNextPromoterTime();
    if (!SysDefine::dicShops.at(data.shopId)->isFever)
      subject->message->Emit(AI_Define::MSG_GENERATE_CONSUME_CUSTOMER);
  }
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(data.idleDir));
}

float PromoterIdle::GetNextPromoterTime() const {
  HOTFIX_RETURN(float, this);
  const auto* sooner = subject->data()->attributtion.Find(1);
  const float part = 1 + static_cast<float>(sooner ? *sooner : 0) / -1000;
  return std::max(1.0f, part * static_cast<float>(SysDefine::promoterTime->value.at(0)));
}

}  // namespace Control
