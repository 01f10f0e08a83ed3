// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/ThiefController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::ThiefData* ThiefController::data() const {
  HOTFIX_RETURN(Model::ThiefData*, this);
  return dynamic_cast<Model::ThiefData*>(dataBase.get());
}

void ThiefController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void ThiefController::SetEntryState() { HOTFIX(this); }

void ThiefController::SetPatrolState() { HOTFIX(this); }

void ThiefController::SetLeaveState() { HOTFIX(this); }

void ThiefController::SetMoveGoldSate(const Engine::Ref<Gold>& gold) { HOTFIX(this, gold); }

void ThiefController::SetPickUpState() { HOTFIX(this); }

void ThiefController::ShowSlider(std::int32_t value, std::int32_t valueMax) { HOTFIX(this, value, valueMax); }

void ThiefController::ChangeSlider(std::int32_t value) { HOTFIX(this, value); }

void ThiefController::HideSlider() { HOTFIX(this); }

bool ThiefController::CheckCanAttacked() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

void ThiefController::BeAttacked() { HOTFIX(this); }

void ThiefController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
}

}  // namespace Control
