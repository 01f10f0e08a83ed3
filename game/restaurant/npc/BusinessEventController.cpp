#include "game/restaurant/npc/BusinessEventController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/npc/BusinessEventData.hpp"
#include "game/restaurant/npc/BusinessEventStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

Model::BusinessEventData* BusinessEventController::data() const {
  HOTFIX_RETURN(Model::BusinessEventData*, this);
  return Model::RecordAs<Model::BusinessEventData>(dataBase.get());
}

void BusinessEventController::Init(std::shared_ptr<Model::AIDataBase> _data,
                                   std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_BUSINESS_EVENT;
  GetNode().Add<Engine::BoxCollider>().area.height *= 1.5f;  // its bubble, too
}

void BusinessEventController::SetMoveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
  WalkTo(ConvertMapNode(mapPosList));
  stateHandle->SetNextState(std::make_shared<BusinessEventMove>(*this));
}

void BusinessEventController::SetIdleState(Model::AIDirection direction) {
  HOTFIX(this, direction);
  ResetPath();
  dataBase->direction = direction;
  stateHandle->SetNextState(std::make_shared<BusinessEventIdle>(*this));
}

void BusinessEventController::SetIdleState() {
  HOTFIX(this);
  SetIdleState(dataBase->direction);
}

void BusinessEventController::ShowEventIcon(bool isShow) {
  HOTFIX(this, isShow);
  if (!eventIcon && isShow) eventIcon = NpcStatus::CreateIcon(GetNode(), 75, "AI_business_event");
  if (eventIcon) eventIcon->GetNode().SetActive(isShow);
}

bool BusinessEventController::CheckIdle() const {
  HOTFIX_RETURN(bool, this);
  return data()->isIdle;
}

void BusinessEventController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
  if (eventIcon) eventIcon->GetNode().Destroy();
}

}  // namespace Control
