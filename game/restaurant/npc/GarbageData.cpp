#include "game/restaurant/npc/GarbageData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

GarbageData::GarbageData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
