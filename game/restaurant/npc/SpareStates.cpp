/*
 * Defines the methods of the spare states that its header declares.
 */
#include "game/restaurant/npc/SpareStates.hpp"

namespace Control {

SPARE_STATES_OF_ROLES(DEFINE_SPARE_STATE);

}  // namespace Control
