#include "game/restaurant/sim/AIDataBase.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/MapNode.hpp"

namespace Model {

AIDataBase::AIDataBase(std::int32_t _identity) : identity(_identity) { HOTFIX(this, _identity); }

}  // namespace Model
