// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/GarbageController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/GarbageData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::GarbageData* GarbageController::data() const {
  HOTFIX_RETURN(Model::GarbageData*, this);
  return dynamic_cast<Model::GarbageData*>(dataBase.get());
}

void GarbageController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void GarbageController::SetIdleState() { HOTFIX(this); }

bool GarbageController::CheckCanClear() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

void GarbageController::ClearGarbage() { HOTFIX(this); }

}  // namespace Control
