#pragma once
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Comes in.
class RichManEntry : public AIState<RichManController> {
 public:
  explicit RichManEntry(RichManController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Strolls about. Each tap makes him stop and pay.
class RichManPatrol : public AIState<RichManController> {
 public:
  explicit RichManPatrol(RichManController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
  void OnMsgBeAttacked(const Engine::Any& richMan);

 protected:
  void OnArriveEnd() override;

 private:
  float waitTime = 0;  // until he walks on
};

/// Stands there, and pays. For scripts: the director doesn't use it.
class RichManIdle : public AIState<RichManController> {
 public:
  explicit RichManIdle(RichManController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
};

/// Walks out.
class RichManLeave : public AIState<RichManController> {
 public:
  explicit RichManLeave(RichManController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

}  // namespace Control
