#include "game/restaurant/npc/CashierStates.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/MessageCenter.hpp"

namespace Control {

using Global::SysDefine;
using UIFW::MessageCenter;

CashierIdle::CashierIdle(CashierController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void CashierIdle::EnterState() {
  HOTFIX(this);
  const auto& data = *subject->data();
  subject->PlayAnim(subject->GetIdleAnim(data.idleDir));
  content = CashierController::GetStandbyLine(*data.card, 0);
  blinkTimer = static_cast<float>(subject->GetBlinkTime());
  timer = static_cast<float>(data.card->interval);
  UpdateOfflineRevenue();
  MessageCenter::AddMsgListener(SysDefine::MSG_UPDATE_OFFLINE_REVENUE,
                                {this, &CashierIdle::UpdateOfflineRevenue});
}

void CashierIdle::ExitState() {
  HOTFIX(this);
  MessageCenter::RemoveMsgListener(SysDefine::MSG_UPDATE_OFFLINE_REVENUE,
                                   {this, &CashierIdle::UpdateOfflineRevenue});
}

void CashierIdle::UpdateState(float dt) {
  HOTFIX(this, dt);
  const auto& data = *subject->data();
  if (!subject->IsShowingRevenue()) subject->TickTalk(timer, dt, *data.card, content);
  subject->TickBlink(blinkTimer, dt, subject->GetBlinkAnim(data.idleDir));
}

void CashierIdle::UpdateOfflineRevenue() {
  HOTFIX(this);
  const auto& player = Model::PlayerKernalData::GetInstance();
  const bool canCollect = !SysDefine::dicShops.at(subject->data()->shopId)->isFever &&
                          player.OfflineReward.offlineTime >= SysDefine::offlineMinTime->value.at(0) &&
                          SysDefine::offlineFunc && player.Level >= SysDefine::offlineFunc->lvl_limit;
  if (canCollect)
    subject->ShowRevenueDialgue(player.OfflineReward.revenue);
  else
    subject->HideRevenueDialgue();
}

}  // namespace Control
