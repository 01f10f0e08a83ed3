#pragma once
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Lies there.
class GarbageIdle : public AIState<GarbageController> {
 public:
  explicit GarbageIdle(GarbageController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
};

/// Is swept up.
class GarbageClear : public AIState<GarbageController> {
 public:
  explicit GarbageClear(GarbageController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 private:
  float timer = 0;
};

}  // namespace Control
