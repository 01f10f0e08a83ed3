#pragma once
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Comes in.
class BusinessEventMove : public AIState<BusinessEventController> {
 public:
  explicit BusinessEventMove(BusinessEventController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Waits for the player's answer.
class BusinessEventIdle : public AIState<BusinessEventController> {
 public:
  explicit BusinessEventIdle(BusinessEventController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;

 private:
  float blinkTimer = 0;
};

}  // namespace Control
