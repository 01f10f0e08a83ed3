/*
 * Sends a waiter on his round: from idling to the worktop, on to a table, and back to his bornPos.
 * Each Set method settles the path and then sets the state that goes with it. The order stays in
 * his record from SetReceiveFood to SetBackState, so the delivery between them can read it.
 */
#include "game/restaurant/npc/WaiterController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Order.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IMap.hpp"
#include "game/restaurant/npc/WaiterData.hpp"
#include "game/restaurant/npc/WaiterStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/ShopData.hpp"

namespace Control {

Model::WaiterData* WaiterController::data() const {
  HOTFIX_RETURN(Model::WaiterData*, this);
  return Model::RecordAs<Model::WaiterData>(dataBase.get());
}

void WaiterController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_WAITER;
  GetNode().Add<Engine::BoxCollider>();
}

void WaiterController::SetIdleState() {
  HOTFIX(this);
  // Idling is the one state here that gets no new path, so the old one is reset.
  ResetPath();
  stateHandle->SetNextState(std::make_shared<WaiterIdle>(*this));
}

void WaiterController::SetReceiveFood(const std::shared_ptr<Global::Order>& order) {
  HOTFIX(this, order);
  // Must be in place before the delivery starts, as that state reads the food's icon through it.
  data()->order = order;
  WalkTo({ConvertMapNode(Shop().map->worktop_pos)});
  stateHandle->SetNextState(std::make_shared<WaiterReceiveFood>(*this));
}

void WaiterController::SetFoodDelivery(const std::string& furnPos) {
  HOTFIX(this, furnPos);
  WalkTo({ConvertMapNode(furnPos)});
  stateHandle->SetNextState(std::make_shared<WaiterFoodDelivery>(*this));
}

void WaiterController::SetBackState() {
  HOTFIX(this);
  // Can go before the state changes, because WaiterFoodDelivery reads the order on entry and not
  // on exit.
  data()->order = nullptr;
  WalkTo({ConvertMapNode(data()->bornPos)});
  stateHandle->SetNextState(std::make_shared<WaiterBack>(*this));
}

}  // namespace Control
