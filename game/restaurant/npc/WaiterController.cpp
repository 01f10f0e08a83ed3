// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/WaiterController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Order.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::WaiterData* WaiterController::data() const {
  HOTFIX_RETURN(Model::WaiterData*, this);
  return dynamic_cast<Model::WaiterData*>(dataBase.get());
}

void WaiterController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void WaiterController::SetIdleState() { HOTFIX(this); }

void WaiterController::SetReceiveFood(const std::shared_ptr<Global::Order>& order) { HOTFIX(this, order); }

void WaiterController::SetFoodDelivery(const std::string& furnPos) { HOTFIX(this, furnPos); }

void WaiterController::SetBackState() { HOTFIX(this); }

}  // namespace Control
