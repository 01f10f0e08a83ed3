// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/RichManController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/RichManData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::RichManData* RichManController::data() const {
  HOTFIX_RETURN(Model::RichManData*, this);
  return dynamic_cast<Model::RichManData*>(dataBase.get());
}

void RichManController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void RichManController::SetEntryState() { HOTFIX(this); }

void RichManController::SetPatrolState() { HOTFIX(this); }

void RichManController::SetLeaveState() { HOTFIX(this); }

void RichManController::ShowHandGuide(bool isShow) { HOTFIX(this, isShow); }

bool RichManController::CheckCanAttacked() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

void RichManController::BeAttacked() { HOTFIX(this); }

void RichManController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
}

}  // namespace Control
