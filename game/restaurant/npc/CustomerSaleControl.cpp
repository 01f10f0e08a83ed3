// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/CustomerSaleControl.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/CustomerSaleData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::CustomerSaleData* CustomerSaleControl::data() const {
  HOTFIX_RETURN(Model::CustomerSaleData*, this);
  return dynamic_cast<Model::CustomerSaleData*>(dataBase.get());
}

void CustomerSaleControl::Init(std::shared_ptr<Model::AIDataBase> _data,
                               std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void CustomerSaleControl::SetMoveState(const std::string& mapPos) { HOTFIX(this, mapPos); }

void CustomerSaleControl::SetIdleState() { HOTFIX(this); }

void CustomerSaleControl::SetLeaveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
}

void CustomerSaleControl::ShowDialogue() { HOTFIX(this); }

}  // namespace Control
