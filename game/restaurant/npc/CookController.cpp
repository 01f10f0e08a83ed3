// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/CookController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/model/rows/IFood.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::CookData* CookController::data() const {
  HOTFIX_RETURN(Model::CookData*, this);
  return dynamic_cast<Model::CookData*>(dataBase.get());
}

void CookController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void CookController::SetIdleState() { HOTFIX(this); }

void CookController::SetWorkState(const std::shared_ptr<Model::IFood>& food) { HOTFIX(this, food); }

void CookController::ShowWorkAnim(bool isShow) { HOTFIX(this, isShow); }

void CookController::ShowEventIcon(bool isShow) { HOTFIX(this, isShow); }

void CookController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
}

}  // namespace Control
