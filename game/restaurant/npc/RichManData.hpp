#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct NPCData;

/// A rich man.
class RichManData : public AIDataBase {
 public:
  explicit RichManData(std::int32_t _identity);

  std::shared_ptr<NPCData> npc;
  std::int32_t dropCount = 0;  // taps left that pay
  bool canAttacked = false;
};

}  // namespace Model
