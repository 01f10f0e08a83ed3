/*
 * Builds the rich man's record from an identity; the other fields keep their header defaults.
 */
#include "game/restaurant/npc/RichManData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

RichManData::RichManData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
