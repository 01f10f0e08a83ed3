/*
 * Constructs a customer's record by passing the identity to AIDataBase; the other fields keep the
 * defaults given in the class.
 */
#include "game/restaurant/npc/CustomerData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Order.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

CustomerData::CustomerData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
