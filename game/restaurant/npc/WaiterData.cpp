/*
 * Builds the waiter's record from an identity; card and order start empty and are filled in later.
 */
#include "game/restaurant/npc/WaiterData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Order.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

WaiterData::WaiterData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
