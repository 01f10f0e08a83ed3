// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/BusinessEventController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/BusinessEventData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::BusinessEventData* BusinessEventController::data() const {
  HOTFIX_RETURN(Model::BusinessEventData*, this);
  return dynamic_cast<Model::BusinessEventData*>(dataBase.get());
}

void BusinessEventController::Init(std::shared_ptr<Model::AIDataBase> _data,
                                   std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void BusinessEventController::SetMoveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
}

void BusinessEventController::SetIdleState(Model::AIDirection direction) { HOTFIX(this, direction); }

void BusinessEventController::SetIdleState() { HOTFIX(this); }

void BusinessEventController::ShowEventIcon(bool isShow) { HOTFIX(this, isShow); }

bool BusinessEventController::CheckIdle() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

void BusinessEventController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
}

}  // namespace Control
