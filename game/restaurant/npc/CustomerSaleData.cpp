/*
 * Constructs the record of a self-selling table's customer; only the identity is passed on to
 * AIDataBase.
 */
#include "game/restaurant/npc/CustomerSaleData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/ICustomer.hpp"
#include "game/restaurant/sim/FurnitureData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

CustomerSaleData::CustomerSaleData(std::int32_t _identity) : AIDataBase(_identity) {
  HOTFIX(this, _identity);
}

}  // namespace Model
