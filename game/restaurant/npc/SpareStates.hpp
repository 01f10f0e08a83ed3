/*
 * Declares 165 spare states, fifteen for each of eleven roles, from one list that the source file
 * uses again for the bodies. The controllers' headers are included because each state is built on
 * AIState of its controller.
 */
#pragma once
#include "game/restaurant/npc/BusinessController.hpp"
#include "game/restaurant/npc/BusinessEventController.hpp"
#include "game/restaurant/npc/CashierController.hpp"
#include "game/restaurant/npc/CookController.hpp"
#include "game/restaurant/npc/CustomerController.hpp"
#include "game/restaurant/npc/CustomerSaleControl.hpp"
#include "game/restaurant/npc/GarbageController.hpp"
#include "game/restaurant/npc/PromoterController.hpp"
#include "game/restaurant/npc/RichManController.hpp"
#include "game/restaurant/npc/SpareState.hpp"
#include "game/restaurant/npc/ThiefController.hpp"
#include "game/restaurant/npc/WaiterController.hpp"

// After WRITE come the start of the class names, the controller and the full name of the tenth
// state. RichMan10 breaks the pattern, so there is no RichManState10 to refer to.
#define SPARE_STATES_OF_ROLES(WRITE)                                                 \
  SPARE_STATES(WRITE, Customer, CustomerController, CustomerState10);                \
  SPARE_STATES(WRITE, CustomerSale, CustomerSaleControl, CustomerSaleState10);       \
  SPARE_STATES(WRITE, Cook, CookController, CookState10);                            \
  SPARE_STATES(WRITE, Waiter, WaiterController, WaiterState10);                      \
  SPARE_STATES(WRITE, Cashier, CashierController, CashierState10);                   \
  SPARE_STATES(WRITE, Promoter, PromoterController, PromoterState10);                \
  SPARE_STATES(WRITE, Business, BusinessController, BusinessState10);                \
  SPARE_STATES(WRITE, BusinessEvent, BusinessEventController, BusinessEventState10); \
  SPARE_STATES(WRITE, Thief, ThiefController, ThiefState10);                         \
  SPARE_STATES(WRITE, RichMan, RichManController, RichMan10);                        \
  SPARE_STATES(WRITE, Garbage, GarbageController, GarbageState10)

namespace Control {

// The list is expanded in the controllers' own namespace, so it can name them without a prefix.
SPARE_STATES_OF_ROLES(DECLARE_SPARE_STATE);

}  // namespace Control
