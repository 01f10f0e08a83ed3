#pragma once
#include "engine/core/Ref.hpp"

#include "game/restaurant/sim/AIDataBase.hpp"

namespace Control {
class Gold;
}

namespace Model {

struct NPCData;

/// A thief.
class ThiefData : public AIDataBase {
 public:
  explicit ThiefData(std::int32_t _identity);

  std::shared_ptr<NPCData> npc;
  std::int32_t beAttackCount = 0;       // taps left until he runs
  Engine::Ref<Control::Gold> pickGold;  // the drop he is after
  bool canAttacked = false;
  std::int32_t lastPickUpTime = 0;  // server time
};

}  // namespace Model
