#include "game/restaurant/npc/BusinessStates.hpp"

#include <algorithm>

#include "engine/core/Clock.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Global::SysDefine;
using Model::PlayerKernalData;
using UIFW::MessageCenter;

BusinessPatrol::BusinessPatrol(BusinessController& _subject) : AIState(_subject) { HOTFIX(this, _subject); }

void BusinessPatrol::EnterState() {
  HOTFIX(this);
  MessageCenter::AddMsgListener(SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH,
                                {this, &BusinessPatrol::OnMsgRefreshRandomShopFinish});
  ResetTimer();
  UpdateRefreshTime();
}

void BusinessPatrol::ExitState() {
  HOTFIX(this);
  MessageCenter::RemoveMsgListener(SysDefine::MSG_REFRESH_RANDOM_SHOP_FINISH,
                                   {this, &BusinessPatrol::OnMsgRefreshRandomShopFinish});
}

void BusinessPatrol::UpdateState(float dt) {
  HOTFIX(this, dt);
  Move(dt);
  TickRefreshTime(dt);
}

void BusinessPatrol::OnArriveEnd() {
  HOTFIX(this);
  subject->SetPathReverse();
}

void BusinessPatrol::ResetTimer() {
  HOTFIX(this);
  timer = static_cast<float>(Engine::Clock::Shared().UntilNextSecond());
  isSending = false;
}

std::int32_t BusinessPatrol::NextRefresh() const {
  HOTFIX_RETURN(std::int32_t, this);
  return PlayerKernalData::GetInstance().LastRefreshRandomShopTime +
         SysDefine::randomShopRefresh->value.at(0);
}

void BusinessPatrol::UpdateRefreshTime() {
  HOTFIX(this);
  if (!subject->refreshLabel) return;
  const auto left = std::max(0, NextRefresh() - PlayerKernalData::GetInstance().Timestamp());
  subject->refreshLabel->text = UIFW::UIHelps::TimeFormatConvert(left, "{0:D2}:{1:D2}:{2:D2}");
}

bool BusinessPatrol::CheckRefreshTime() const {
  HOTFIX_RETURN(bool, this);
  return PlayerKernalData::GetInstance().Timestamp() >= NextRefresh();
}

void BusinessPatrol::TickRefreshTime(float dt) {
  HOTFIX(this, dt);
  if (isSending) return;
  timer -= dt;
  if (timer > 0) return;
  UpdateRefreshTime();
  if (CheckRefreshTime()) {
    isSending = true;
    MessageCenter::SendMessage(SysDefine::MSG_REFRESH_RANDOM_SHOP);
  } else {
    timer = static_cast<float>(Engine::Clock::Shared().UntilNextSecond());
  }
}

void BusinessPatrol::OnMsgRefreshRandomShopFinish() {
  HOTFIX(this);
  ResetTimer();
  UpdateRefreshTime();
}

}  // namespace Control
