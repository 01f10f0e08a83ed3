#include "game/restaurant/npc/NPCData.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/INPC.hpp"

namespace Model {

NPCData::NPCData(std::shared_ptr<INPC> _data) : staticData(std::move(_data)) { HOTFIX(this, staticData); }

}  // namespace Model
