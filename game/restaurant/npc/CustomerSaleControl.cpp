/*
 * Steers a customer of a self-selling table through three states: walking there, standing at it
 * and leaving. Each setter prepares the path before it sets the state, and the states keep
 * dialogueContent up to date for ShowDialogue to say.
 */
#include "game/restaurant/npc/CustomerSaleControl.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/npc/CustomerSaleStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::CustomerSaleData* CustomerSaleControl::data() const {
  HOTFIX_RETURN(Model::CustomerSaleData*, this);
  return Model::RecordAs<Model::CustomerSaleData>(dataBase.get());
}

void CustomerSaleControl::Init(std::shared_ptr<Model::AIDataBase> _data,
                               std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  // The tag tells these customers apart from other nodes that have a collider.
  GetNode().tag = Global::SysDefine::TAG_CUSTOMER_SALE;
  GetNode().Add<Engine::BoxCollider>();
}

void CustomerSaleControl::SetMoveState(const std::string& mapPos) {
  HOTFIX(this, mapPos);
  WalkTo({ConvertMapNode(mapPos)});
  stateHandle->SetNextState(std::make_shared<CustomerSaleMove>(*this));
}

void CustomerSaleControl::SetIdleState() {
  HOTFIX(this);
  // Clears what is left of the route, since this state stands still.
  ResetPath();
  stateHandle->SetNextState(std::make_shared<CustomerSaleIdle>(*this));
}

void CustomerSaleControl::SetLeaveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
  WalkTo(ConvertMapNode(mapPosList));
  stateHandle->SetNextState(std::make_shared<CustomerSaleLeave>(*this));
}

void CustomerSaleControl::ShowDialogue() {
  HOTFIX(this);
  // Names the base class because this method hides the overload that takes a text.
  AIController::ShowDialogue(data()->dialogueContent);
}

}  // namespace Control
