#pragma once
#include <string>

#include "game/restaurant/npc/WaiterController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

class NpcStatus;

/// Waits for an order.
class WaiterIdle : public AIState<WaiterController> {
 public:
  explicit WaiterIdle(WaiterController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 private:
  float timer = 0;  // until the next line
  float blinkTimer = 0;
  std::string content;
};

/// Goes to the worktop.
class WaiterReceiveFood : public AIState<WaiterController> {
 public:
  explicit WaiterReceiveFood(WaiterController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Carries the dishes to the table.
class WaiterFoodDelivery : public AIState<WaiterController> {
 public:
  explicit WaiterFoodDelivery(WaiterController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;

 private:
  Engine::Ref<NpcStatus> foodObj;
};

/// Goes back to the post.
class WaiterBack : public AIState<WaiterController> {
 public:
  explicit WaiterBack(WaiterController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

}  // namespace Control
