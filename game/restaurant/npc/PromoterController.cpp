#include "game/restaurant/npc/PromoterController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/npc/PromoterData.hpp"
#include "game/restaurant/npc/PromoterStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::PromoterData* PromoterController::data() const {
  HOTFIX_RETURN(Model::PromoterData*, this);
  return Model::RecordAs<Model::PromoterData>(dataBase.get());
}

void PromoterController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_PROMOTER;
  GetNode().Add<Engine::BoxCollider>();
}

void PromoterController::SetIdleState() {
  HOTFIX(this);
  stateHandle->SetNextState(std::make_shared<PromoterIdle>(*this));
}

}  // namespace Control
