#include "game/restaurant/npc/BusinessData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

BusinessData::BusinessData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
