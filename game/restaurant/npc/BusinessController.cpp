#include "game/restaurant/npc/BusinessController.hpp"

#include <algorithm>
#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"
#include "engine/text/Label.hpp"

#include "game/restaurant/npc/BusinessData.hpp"
#include "game/restaurant/npc/BusinessStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::BusinessData* BusinessController::data() const {
  HOTFIX_RETURN(Model::BusinessData*, this);
  return Model::RecordAs<Model::BusinessData>(dataBase.get());
}

void BusinessController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().Add<Engine::BoxCollider>();
  const auto labels = GetNode().GetInChildren<Engine::Label>();
  if (!labels.empty()) refreshLabel = labels.front();
}

void BusinessController::SetPatrolState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
  WalkTo(ConvertMapNode(mapPosList));
  stateHandle->SetNextState(std::make_shared<BusinessPatrol>(*this));
}

void BusinessController::SetPathReverse() {
  HOTFIX(this);
  dataBase->currentPathIndex = 0;
  std::ranges::reverse(dataBase->path);
  stateHandle->SetNextState(std::make_shared<BusinessPatrol>(*this));
}

}  // namespace Control
