// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/BusinessController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/BusinessData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::BusinessData* BusinessController::data() const {
  HOTFIX_RETURN(Model::BusinessData*, this);
  return dynamic_cast<Model::BusinessData*>(dataBase.get());
}

void BusinessController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void BusinessController::SetPatrolState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
}

void BusinessController::SetPathReverse() { HOTFIX(this); }

}  // namespace Control
