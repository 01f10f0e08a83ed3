#include "game/restaurant/sim/AIManager.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

void AIManager::Init(std::int32_t shop) {
  HOTFIX(this, shop);
  shopId = shop;
}

}  // namespace Control
