#include "game/restaurant/npc/BusinessEvent.hpp"

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

void BusinessEvent::Start() {
  HOTFIX(this);
  GetNode().Add<Engine::BoxCollider>();
}

void BusinessEvent::Destroyed() {
  HOTFIX(this);
  if (statuObj) statuObj->Destroy();
}

void BusinessEvent::DisplayEventIcon() {
  HOTFIX(this);
  if (statuObj) return statuObj->SetActive(true);
  if (const auto icon = NpcStatus::CreateIcon(GetNode(), 75, "AI_business_event")) statuObj = icon->GetNode();
}

void BusinessEvent::HideEventIcon() {
  HOTFIX(this);
  if (statuObj) statuObj->SetActive(false);
}

void BusinessEvent::Quit() {
  HOTFIX(this);
  Global::Debugger::LogWarning("----------- 经营事件开始离职");
  GetNode().Destroy();
}

void BusinessEvent::SetBusinessBehavior(BusinissEventBehavior eventBehavior, const std::string& bornEndPos,
                                        const std::string& startPos) {
  HOTFIX(this, eventBehavior, bornEndPos, startPos);
}

Engine::Routine BusinessEvent::ArriveTargetBehavior() {
  HOTFIX_TASK(this);
  co_return;
}

}  // namespace Control
