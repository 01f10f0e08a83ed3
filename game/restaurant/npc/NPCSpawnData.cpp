#include "game/restaurant/npc/NPCSpawnData.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/INPCSpawn.hpp"

namespace Model {

NPCSpawnData::NPCSpawnData(std::shared_ptr<INPCSpawn> _data) : staticData(std::move(_data)) {
  HOTFIX(this, staticData);
}

}  // namespace Model
