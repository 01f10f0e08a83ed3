#include "game/restaurant/npc/CookData.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

CookData::CookData(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
