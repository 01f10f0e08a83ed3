#pragma once
#include "game/model/IdMap.hpp"
#include "game/restaurant/sim/AIDataBase.hpp"

namespace Global {
struct Order;
}

namespace Model {

struct ICard;

/// A waiter.
class WaiterData : public AIDataBase {
 public:
  explicit WaiterData(std::int32_t _identity);

  AIDirection idleDir{};
  std::shared_ptr<ICard> card;
  IdMap<std::int32_t> attributtion;      // 3: more tips, per mille
  std::shared_ptr<Global::Order> order;  // the one being served
};

}  // namespace Model
