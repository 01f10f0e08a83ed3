#pragma once
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/sim/AIState.hpp"
#include "game/ui/KeyValuesUpdate.hpp"

namespace Control {

/// Sneaks in.
class ThiefEntry : public AIState<ThiefController> {
 public:
  explicit ThiefEntry(ThiefController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Looks out for coins.
class ThiefPatrol : public AIState<ThiefController> {
 public:
  explicit ThiefPatrol(ThiefController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;

 private:
  bool HasPrey() const;
  float coldTime = 0;  // between two thefts
};

/// Is after one drop, and lets go of it when the player is quicker.
class ThiefAfterGold : public AIState<ThiefController> {
 public:
  void EnterState() override;
  void ExitState() override;
  void OnMsgClickGold(UIFW::Payload kv);

 protected:
  explicit ThiefAfterGold(ThiefController& _subject);
  /// True when he has run out of time, and leaves the drop.
  bool GivesUp();
};

/// Goes to the drop.
class ThiefMoveGold : public ThiefAfterGold {
 public:
  explicit ThiefMoveGold(ThiefController& _subject);
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

/// Puts it into his sack.
class ThiefPickUp : public ThiefAfterGold {
 public:
  explicit ThiefPickUp(ThiefController& _subject);
  void EnterState() override;
  void UpdateState(float dt) override;

 private:
  float timer = 0;
};

/// Runs.
class ThiefLeave : public AIState<ThiefController> {
 public:
  explicit ThiefLeave(ThiefController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

 protected:
  void OnArriveEnd() override;
};

}  // namespace Control
