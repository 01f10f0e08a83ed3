#include "game/restaurant/sim/AI_Helper.hpp"

#include "engine/script/reflect/Hotfix.hpp"

namespace Control {

void AI_Helper::QueueNumberHide(std::int32_t shopId, bool destroy) { HOTFIX(shopId, destroy); }

}  // namespace Control
