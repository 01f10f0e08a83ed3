#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

/// The visitor of a business event.
class BusinessEventData : public AIDataBase {
 public:
  explicit BusinessEventData(std::int32_t _identity);

  AIDirection idleDir{};  // no one reads it
  bool isIdle = false;    // has arrived: a tap opens the event
};

}  // namespace Model
