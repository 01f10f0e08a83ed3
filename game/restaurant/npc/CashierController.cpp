#include "game/restaurant/npc/CashierController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/npc/CashierData.hpp"
#include "game/restaurant/npc/CashierStates.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NPCRevenueDialogue.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

Model::CashierData* CashierController::data() const {
  HOTFIX_RETURN(Model::CashierData*, this);
  return Model::RecordAs<Model::CashierData>(dataBase.get());
}

void CashierController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_CASHIER;
  GetNode().Add<Engine::BoxCollider>();
}

void CashierController::SetIdleState() {
  HOTFIX(this);
  stateHandle->SetNextState(std::make_shared<CashierIdle>(*this));
}

void CashierController::ShowRevenueDialgue(std::int64_t revenue) {
  HOTFIX(this, revenue);
  if (!revenueDialogue) {
    const auto bubble = NpcStatus::CreateStatus("AI_RevenueDialogue", UIFW::UI_Define::AI_DialogueRoot);
    if (!bubble) return;
    revenueDialogue = bubble->Add<NPCRevenueDialogue>();
    revenueDialogue->SetStatus(GetNode(), 0, 90, "");
  }
  revenueDialogue->ShowRevenueDialgue(revenue);
}

void CashierController::HideRevenueDialgue() {
  HOTFIX(this);
  if (revenueDialogue) revenueDialogue->HideRevenueDialgue();
}

bool CashierController::IsShowingRevenue() const {
  HOTFIX_RETURN(bool, this);
  return revenueDialogue && revenueDialogue->GetNode().IsActiveSelf();
}

void CashierController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
  if (revenueDialogue) revenueDialogue->GetNode().Destroy();
}

}  // namespace Control
