/*
 * Writes out the methods of the spare people and of their states from the lists in the header.
 * Past the hotfix hook the controllers just pass Init and Destroyed on to AIController, so they
 * add no behaviour of their own.
 */
#include "game/restaurant/npc/SpareNPCs.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/sim/MapNode.hpp"

// The name is pasted into others: NPC01 gives NPC01Data and NPC01Controller. The cast in data()
// yields null for a record of another type. In Init the hook must come before the moves, which
// leave both pointers empty.
#define DEFINE_SPARE_NPC(name)                                                                        \
  name##Data::name##Data(std::int32_t _identity) : AIDataBase(_identity) { HOTFIX(this, _identity); } \
  name##Data* name##Controller::data() const {                                                        \
    HOTFIX_RETURN(name##Data*, this);                                                                 \
    return dynamic_cast<name##Data*>(dataBase.get());                                                 \
  }                                                                                                   \
  void name##Controller::Init(std::shared_ptr<AIDataBase> _data,                                      \
                              std::shared_ptr<Control::AIMessage> _message) {                         \
    HOTFIX(this, _data, _message);                                                                    \
    AIController::Init(std::move(_data), std::move(_message));                                        \
  }                                                                                                   \
  void name##Controller::Destroyed() {                                                                \
    HOTFIX(this);                                                                                     \
    AIController::Destroyed();                                                                        \
  }

namespace Model {

SPARE_NPCS(DEFINE_SPARE_NPC);

}  // namespace Model

namespace Control {

// Expanded in Control, while the controllers were defined in Model above.
SPARE_STATES_OF_NPCS(DEFINE_SPARE_STATE);

}  // namespace Control
