#pragma once
#include <string>

#include "engine/scene/Node.hpp"
#include "engine/scene/Routine.hpp"

#include "game/ui/Listeners.hpp"

namespace Control {

/// The bun that the party throws: it arrives, bursts into steam twice, and is gone until the next one.
class AttackEffectHideHandle : public Engine::Component {
 protected:
  void Wake() override;

 private:
  void StartTime(const std::string& key);
  Engine::Routine UnitTimeHide();

  float ani_time = 10;
  float frame_time = 0.07f;  // seconds
  UIFW::Listeners whileAlive;
};

}  // namespace Control
