// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/PromoterController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::PromoterData* PromoterController::data() const {
  HOTFIX_RETURN(Model::PromoterData*, this);
  return dynamic_cast<Model::PromoterData*>(dataBase.get());
}

void PromoterController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void PromoterController::SetIdleState() { HOTFIX(this); }

}  // namespace Control
