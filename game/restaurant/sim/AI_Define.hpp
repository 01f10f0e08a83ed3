/*
 * Holds the strings that name events on the bus, and the small shifts that set a person onto a
 * seat. A sender passes one of the strings to AIMessage::Emit, and a listener registers under the
 * same string with On. AIMessage looks the name up by its exact text, so both sides should take it
 * from here rather than write it out. Two events with equal text would share their handlers.
 */
#pragma once

namespace Control {

/// The events of a restaurant's bus, and how people sit. Each event brings the controller of who tells it,
/// unless something else is said.
struct AI_Define {
  static constexpr const char* MSG_FINISH_PATROL = "FinishPatrol";
  static constexpr const char* MSG_ARRIVE_ENTRANCE = "ArriveEntrance";
  static constexpr const char* MSG_FINISH_LINE_UP = "FinishLineUp";
  static constexpr const char* MSG_FINISH_DEQUEUE = "FinishDequeue";
  static constexpr const char* MSG_TO_CONSUME = "ToConsume";
  static constexpr const char* MSG_ARRIVE_FURNITURE = "ArriveFurniture";
  static constexpr const char* MSG_ARRIVE_SEAT = "ArriveSeat";
  static constexpr const char* MSG_GENERATE_ORDER = "GenerateOrder";
  static constexpr const char* MSG_MAKE_FOOD_COMPLETED = "MakeFoodCompleted";
  // The text has a capital T in WorkTop, and the lookup minds case: code that writes ArriveWorktop
  // reaches another entry.
  static constexpr const char* MSG_ARRIVE_WORKTOP = "ArriveWorkTop";
  static constexpr const char* MSG_ARRIVE_FOOD_DELIVERY = "ArriveFoodDelivery";
  static constexpr const char* MSG_ARRIVE_WAITER_IDLE = "ArriveWaiterIdle";
  static constexpr const char* MSG_FINISH_MEAL = "FinishMeal";
  static constexpr const char* MSG_ARRIVE_LEAVE_FURN_POS = "ArriveLeaveFurnPos";
  static constexpr const char* MSG_ARRIVE_CHECKOUT_POINT = "ArriveCheckoutPoint";
  static constexpr const char* MSG_ARRIVE_LEAVE_POINT = "ArriveLeavePoint";
  // Emit fills the values left out with empty ones, so a handler of this event has nothing to
  // unpack.
  static constexpr const char* MSG_GENERATE_CONSUME_CUSTOMER = "GenerateConsumeCustomer";  // brings nothing
  static constexpr const char* MSG_ARRIVE_BUSINESS_EVENT_END_POINT =
      "ArriveBusinessEventEndPoint";                                               // brings nothing
  static constexpr const char* MSG_UPDATE_FURNITURE_DATA = "UpdateFurnitureData";  // brings the FurnitureData
  static constexpr const char* MSG_FINISH_CUSTOMER_SALE = "FinishCustomerSale";
  static constexpr const char* MSG_ARRIVE_SALE_TABLE = "ArriveSaleTable";
  static constexpr const char* MSG_ARRIVE_CUSTOMER_SALE_LEAVE_POINT = "ArriveCustomerSaleLeavePoint";
  static constexpr const char* MSG_FINISH_THIEF_ENTRY = "FinishThiefEntry";
  static constexpr const char* MSG_FINISH_THIEF_PATROL = "FinishThiefPatrol";
  static constexpr const char* MSG_FINISH_THIEF_LEAVE = "FinishThiefLeave";
  static constexpr const char* MSG_THIEF_LEAVE = "ThiefLeave";
  static constexpr const char* MSG_THIEF_MOVE_TO_GOLD = "ThiefMoveToGold";
  static constexpr const char* MSG_THIEF_PICKUP_GOLD = "ThiefPickUpGold";
  // The text puts the words in another order than the constant, so search for both when tracing
  // this event.
  static constexpr const char* MSG_FINISH_THIEF_PICK_GOLD = "ThiefFinishPickUpGold";
  static constexpr const char* MSG_FINISH_RICHMAN_ENTRY = "FinishRichManEntry";
  static constexpr const char* MSG_FINISH_RICHMAN_PATROL = "FinishRichManPatrol";
  static constexpr const char* MSG_FINISH_RICHMAN_LEAVE = "FinishRichManLeave";
  static constexpr const char* MSG_RICHMAN_LEAVE = "RichManLeave";
  static constexpr const char* MSG_RICHMAN_BE_ATTACKED = "RichManBeAttacked";
  static constexpr const char* MSG_FINSIH_CLEAR_GARBAGE = "FinishClearGarbage";

  // How far a seated person is from the seat's place, by the way the seat looks: 1 left, 2 up, 3 right, 4
  // down.
  static constexpr float sit_dir_1_x = 0;
  // A person on a seat at (2, 1) that looks left sits at (2, 1.25).
  static constexpr float sit_dir_1_y = 0.25f;
  // Up and right differ just in the sign of x: from (2, 1) they give (1.95, 1.28) and (2.05,
  // 1.28).
  static constexpr float sit_dir_2_x = -0.05f;
  static constexpr float sit_dir_2_y = 0.28f;
  static constexpr float sit_dir_3_x = 0.05f;
  static constexpr float sit_dir_3_y = 0.28f;
  static constexpr float sit_dir_4_x = 0;
  static constexpr float sit_dir_4_y = 0.25f;
};

}  // namespace Control
