#pragma once
#include <cstdint>

namespace Model {

/// What the player must have reached before visitors come, as the table "npc_spawn" numbers it.
enum class NPCSpawnCondition : std::int32_t { FinishGuideGroup = 1, FinishMainTask, Level };

}  // namespace Model
