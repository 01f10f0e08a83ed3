#pragma once
#include <cstdint>
#include <string>

#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Waits for a dish to cook, and complains while guests wait for one that nobody has asked for.
class CookIdle : public AIState<CookController> {
 public:
  explicit CookIdle(CookController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

  void ShowEventIcon(bool isOn);
  void OnMsgGenerateOrder();
  void OnMsgClickMakeFood();
  void OnMsgUpdateOrder();

 private:
  /// Cooks complain one at a time, whoever has been silent for longest.
  bool HasTheWord() const;
  std::string content;
  float blinkTimer = 0;
};

/// Cooks one dish.
class CookWork : public AIState<CookController> {
 public:
  explicit CookWork(CookController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;

  float makeTime = 0;  // left
  float makeTimeMax = 0;

 private:
  float MakingTime() const;
  /// Tells the worktop's form how far the dish is.
  void Report() const;
  std::int32_t lastTime = 0;  // reported last, in whole seconds
};

}  // namespace Control
