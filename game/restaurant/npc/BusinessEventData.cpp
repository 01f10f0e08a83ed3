#include "game/restaurant/npc/BusinessEventData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

BusinessEventData::BusinessEventData(std::int32_t _identity) : AIDataBase(_identity) {
  HOTFIX(this, _identity);
}

}  // namespace Model
