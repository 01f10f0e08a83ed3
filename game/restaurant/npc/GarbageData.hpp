#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct NPCData;

/// A heap of garbage.
class GarbageData : public AIDataBase {
 public:
  explicit GarbageData(std::int32_t _identity);

  std::shared_ptr<NPCData> npc;
  bool canClear = false;
};

}  // namespace Model
