#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/DragZoom.hpp"

// What a finger does to people and furniture.

namespace Control {

/// Nobody answers yet: what each role does comes with it.
void DragZoom::ClickNPC(Engine::Node& npc) { HOTFIX(this, npc); }

/// The furniture's forms come with their feature.
void DragZoom::ClickFurniture(Engine::Node& furniture) { HOTFIX(this, furniture); }

}  // namespace Control
