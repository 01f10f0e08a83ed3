#pragma once
#include "engine/reflect/Property.hpp"

#include "game/restaurant/sim/AIController.hpp"

namespace Global {
struct Order;
}
namespace Model {
class WaiterData;
}

namespace Control {

/// Carries orders from the worktop to the tables.
class WaiterController : public AIController {
 public:
  /// None when its record is another's.
  Engine::Property<Model::WaiterData*> data() const;
  void Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) override;

  void SetIdleState();
  void SetReceiveFood(const std::shared_ptr<Global::Order>& order);
  void SetFoodDelivery(const std::string& furnPos);
  void SetBackState();
};

}  // namespace Control
