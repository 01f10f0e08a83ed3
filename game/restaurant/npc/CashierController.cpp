// A stand-in until the role is built: it is made and stands where it was put.
#include "game/restaurant/npc/CashierController.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/sim/MapNode.hpp"

namespace Control {

Model::CashierData* CashierController::data() const {
  HOTFIX_RETURN(Model::CashierData*, this);
  return dynamic_cast<Model::CashierData*>(dataBase.get());
}

void CashierController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
}

void CashierController::SetIdleState() { HOTFIX(this); }

void CashierController::ShowRevenueDialgue(std::int64_t revenue) { HOTFIX(this, revenue); }

void CashierController::HideRevenueDialgue() { HOTFIX(this); }

void CashierController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
}

}  // namespace Control
