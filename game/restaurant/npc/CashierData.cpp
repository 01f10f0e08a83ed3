#include "game/restaurant/npc/CashierData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

CashierData::CashierData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
