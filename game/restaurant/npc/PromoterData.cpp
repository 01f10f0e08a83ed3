#include "game/restaurant/npc/PromoterData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

PromoterData::PromoterData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
