/*
 * Builds the thief's record from an identity; he starts untappable and with no drop in mind.
 */
#include "game/restaurant/npc/ThiefData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

ThiefData::ThiefData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
