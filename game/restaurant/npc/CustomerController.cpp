// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/CustomerController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/CustomerData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::CustomerData* CustomerController::data() const {
  HOTFIX_RETURN(Model::CustomerData*, this);
  return dynamic_cast<Model::CustomerData*>(dataBase.get());
}

void CustomerController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void CustomerController::SetPatrolState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
}

void CustomerController::SetConsumeState() { HOTFIX(this); }

void CustomerController::SetLineUpState(const std::shared_ptr<Model::MapNode>& node) { HOTFIX(this, node); }

void CustomerController::SetDequeueState(const std::shared_ptr<Model::MapNode>& node) { HOTFIX(this, node); }

void CustomerController::SetToFurnitureState(const std::string& furniturePos) { HOTFIX(this, furniturePos); }

void CustomerController::SetCheckoutState() { HOTFIX(this); }

void CustomerController::SetLeaveState(const std::vector<std::string>& mapPosList) {
  HOTFIX(this, mapPosList);
}

void CustomerController::SetFollowState(const Nodes& path) { HOTFIX(this, path); }

void CustomerController::SetIdleState(const std::shared_ptr<Model::MapNode>& node) { HOTFIX(this, node); }

void CustomerController::SetIdleState(Model::AIDirection direction) { HOTFIX(this, direction); }

void CustomerController::SetIdleState() { HOTFIX(this); }

void CustomerController::SetSitState() { HOTFIX(this); }

void CustomerController::SetOrderState() { HOTFIX(this); }

void CustomerController::SetHaveMealState() { HOTFIX(this); }

void CustomerController::SetMapPos(const std::shared_ptr<Model::MapNode>& node) { HOTFIX(this, node); }

void CustomerController::ShowCustomerDialogue() { HOTFIX(this); }

void CustomerController::ShowCustomerDialogue(const std::string& content) { HOTFIX(this, content); }

bool CustomerController::CheckConsume() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

void CustomerController::SetToConsume() { HOTFIX(this); }

void CustomerController::ShowModel(bool show) { HOTFIX(this, show); }

bool CustomerController::IsShowModel() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

}  // namespace Control
