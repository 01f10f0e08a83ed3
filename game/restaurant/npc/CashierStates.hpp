#pragma once
#include <string>

#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Stands at the till, and shows what the restaurant has earned while the player was away.
class CashierIdle : public AIState<CashierController> {
 public:
  explicit CashierIdle(CashierController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
  void UpdateOfflineRevenue();

 private:
  float blinkTimer = 0;
  float timer = 0;  // until the next line
  std::string content;
};

}  // namespace Control
