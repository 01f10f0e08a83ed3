#pragma once
#include <string>

#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/sim/AIState.hpp"

namespace Control {

/// Stands at the door, and brings in a group from time to time.
class PromoterIdle : public AIState<PromoterController> {
 public:
  explicit PromoterIdle(PromoterController& _subject);
  void EnterState() override;
  void ExitState() override;
  void UpdateState(float dt) override;
  /// Seconds until the next group; no less than one, however good the partner is.
  float GetNextPromoterTime() const;

 private:
  float timer = 0;  // until the next line
  float promoterTimer = 0;
  std::string content;
  float blinkTimer = 0;
};

}  // namespace Control
