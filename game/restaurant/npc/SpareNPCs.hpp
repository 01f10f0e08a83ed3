/*
 * Declares ten records with their controllers, and fifteen states for each controller, by running
 * lists of names through macros that write classes. The source file runs the same lists through
 * macros that write the bodies, so a name added to a list gets both. Records and controllers must
 * be declared before the states, because each state derives from AIState of its controller.
 */
#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/npc/SpareState.hpp"
#include "game/restaurant/sim/AIController.hpp"

// Ten more kinds of people than the game has. Only downloaded scripts make them, and give them all that they
// do.

#define DECLARE_SPARE_NPC(name)                                                                          \
  class name##Data : public AIDataBase {                                                                 \
   public:                                                                                               \
    explicit name##Data(std::int32_t _identity);                                                         \
  };                                                                                                     \
  class name##Controller : public Control::AIController {                                                \
   public:                                                                                               \
    /** None when its record is another's. */                                                            \
    Engine::Property<name##Data*> data() const;                                                          \
    void Init(std::shared_ptr<AIDataBase> _data, std::shared_ptr<Control::AIMessage> _message) override; \
                                                                                                         \
   protected:                                                                                            \
    void Destroyed() override;                                                                           \
  }

// WRITE is itself a macro, applied to each name in turn. The last entry has no semicolon because
// the place of use supplies it; a name added at the end needs one put after NPC10.
#define SPARE_NPCS(WRITE) \
  WRITE(NPC01);           \
  WRITE(NPC02);           \
  WRITE(NPC03);           \
  WRITE(NPC04);           \
  WRITE(NPC05);           \
  WRITE(NPC06);           \
  WRITE(NPC07);           \
  WRITE(NPC08);           \
  WRITE(NPC09);           \
  WRITE(NPC10)

// Each line grows to fifteen classes, 150 in all. The controllers carry their namespace because
// the list is expanded inside Control. A kind added to SPARE_NPCS has no states until it gets a
// line here as well.
#define SPARE_STATES_OF_NPCS(WRITE)                                 \
  SPARE_STATES(WRITE, NPC01, Model::NPC01Controller, NPC01State10); \
  SPARE_STATES(WRITE, NPC02, Model::NPC02Controller, NPC02State10); \
  SPARE_STATES(WRITE, NPC03, Model::NPC03Controller, NPC03State10); \
  SPARE_STATES(WRITE, NPC04, Model::NPC04Controller, NPC04State10); \
  SPARE_STATES(WRITE, NPC05, Model::NPC05Controller, NPC05State10); \
  SPARE_STATES(WRITE, NPC06, Model::NPC06Controller, NPC06State10); \
  SPARE_STATES(WRITE, NPC07, Model::NPC07Controller, NPC07State10); \
  SPARE_STATES(WRITE, NPC08, Model::NPC08Controller, NPC08State10); \
  SPARE_STATES(WRITE, NPC09, Model::NPC09Controller, NPC09State10); \
  SPARE_STATES(WRITE, NPC10, Model::NPC10Controller, NPC10State10)

namespace Model {

// Puts the controllers into Model along with their records, unlike the thief's or the waiter's,
// which are in Control.
SPARE_NPCS(DECLARE_SPARE_NPC);

}  // namespace Model

namespace Control {

SPARE_STATES_OF_NPCS(DECLARE_SPARE_STATE);

}  // namespace Control
