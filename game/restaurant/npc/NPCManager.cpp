#include "game/restaurant/npc/NPCManager.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

void NPCManager::InitManager() { HOTFIX(this); }

}  // namespace Control
