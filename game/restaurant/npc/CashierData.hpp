#pragma once
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Model {

struct ICard;

/// The cashier.
class CashierData : public AIDataBase {
 public:
  explicit CashierData(std::int32_t _identity);

  AIDirection idleDir{};
  std::shared_ptr<ICard> card;
};

}  // namespace Model
