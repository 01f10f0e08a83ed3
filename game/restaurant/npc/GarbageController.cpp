#include "game/restaurant/npc/GarbageController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/npc/GarbageData.hpp"
#include "game/restaurant/npc/GarbageStates.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::GarbageData* GarbageController::data() const {
  HOTFIX_RETURN(Model::GarbageData*, this);
  return Model::RecordAs<Model::GarbageData>(dataBase.get());
}

void GarbageController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_GARBAGE;
  GetNode().Add<Engine::BoxCollider>();
}

void GarbageController::SetIdleState() {
  HOTFIX(this);
  ResetPath();
  stateHandle->SetNextState(std::make_shared<GarbageIdle>(*this));
}

bool GarbageController::CheckCanClear() const {
  HOTFIX_RETURN(bool, this);
  return data()->canClear;
}

void GarbageController::ClearGarbage() {
  HOTFIX(this);
  stateHandle->SetNextState(std::make_shared<GarbageClear>(*this));
}

}  // namespace Control
