#pragma once
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Walks the way once, and counts down to the next goods.
class BusinessPatrol : public AIState<BusinessController> {
 public:
  explicit BusinessPatrol(BusinessController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

  void ResetTimer();
  void UpdateRefreshTime();
  bool CheckRefreshTime() const;
  void TickRefreshTime(float dt);
  void OnMsgRefreshRandomShopFinish();

 protected:
  void OnArriveEnd() override;

 private:
  std::int32_t NextRefresh() const;
  float timer = 0;         // until the next look at the clock
  bool isSending = false;  // new goods have been asked for
};

}  // namespace Control
