#pragma once
#include <cstdint>

namespace Model {

/// The kinds of visitors who aren't guests, as the table "npc" numbers them.
enum class NPCType : std::int32_t { Thief = 1, RichMan, Garbage };

}  // namespace Model
