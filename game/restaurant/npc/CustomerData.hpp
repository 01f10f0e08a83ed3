#pragma once
#include "engine/core/Ref.hpp"

#include "game/restaurant/sim/AIDataBase.hpp"

namespace Control {
class CustomerController;
}
namespace Global {
struct Order;
}

namespace Model {

struct FurnitureData;
struct ICustomer;

/// A customer.
class CustomerData : public AIDataBase {
 public:
  explicit CustomerData(std::int32_t _identity);

  std::int32_t groupId = 0;
  std::shared_ptr<ICustomer> customer;
  std::int32_t normalSpeed = 0;
  std::int32_t consumeSpeed = 0;                    // while coming in, queueing and going to the table
  std::string FailContent;                          // the answer to a tap on a group that comes already
  Engine::Ref<Control::CustomerController> leader;  // its own for the leader
  bool isConsume = false;                           // the group comes in; only the leader's counts
  double queuedSince = 0;                           // game time
  std::shared_ptr<FurnitureData> furniture;         // the table
  std::int32_t sitIndex = 0;
  std::shared_ptr<Global::Order> order;  // the leader's
  std::int32_t mealTime = 0;
  std::int32_t orderTime = 0;
};

}  // namespace Model
