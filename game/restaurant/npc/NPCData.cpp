#include "game/restaurant/npc/NPCData.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/INPC.hpp"

namespace Model {

NPCData::NPCData(std::shared_ptr<INPC> _data) : staticData(std::move(_data)) { HOTFIX(this, staticData); }

bool NPCData::IsOver() const {
  HOTFIX_RETURN(bool, this);
  return PlayerKernalData::GetInstance().Timestamp() >= spawnTime + staticData->time;
}

}  // namespace Model
