#include "game/restaurant/npc/RichManController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/RichManData.hpp"
#include "game/restaurant/npc/RichManStates.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;

Model::RichManData* RichManController::data() const {
  HOTFIX_RETURN(Model::RichManData*, this);
  return Model::RecordAs<Model::RichManData>(dataBase.get());
}

void RichManController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = SysDefine::TAG_RICHMAN;
  GetNode().Add<Engine::BoxCollider>();
}

void RichManController::SetEntryState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(data()->npc->staticData->enter_path));
  stateHandle->SetNextState(std::make_shared<RichManEntry>(*this));
}

void RichManController::SetPatrolState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(data()->npc->staticData->path));
  stateHandle->SetNextState(std::make_shared<RichManPatrol>(*this));
}

void RichManController::SetLeaveState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(data()->npc->staticData->exit_path));
  stateHandle->SetNextState(std::make_shared<RichManLeave>(*this));
}

void RichManController::ShowHandGuide(bool isShow) {
  HOTFIX(this, isShow);
  if (!npcHandGuide) {
    if (!isShow) return;
    const auto hand = NpcStatus::CreateStatus("AI_HandGuide", UIFW::UI_Define::AI_ItemRoot);
    if (!hand) return;
    npcHandGuide = hand->Add<NpcStatus>();
    npcHandGuide->SetStatus(GetNode(), 0, 75, "");
  }
  npcHandGuide->ShowHandTween(isShow);
}

bool RichManController::CheckCanAttacked() const {
  HOTFIX_RETURN(bool, this);
  return data()->canAttacked && data()->dropCount > 0;
}

void RichManController::BeAttacked() {
  HOTFIX(this);
  --data()->dropCount;
  message->Emit(AI_Define::MSG_RICHMAN_BE_ATTACKED, this);
  if (!UIFW::UIHelps::CheckInBattle())  // in place of a single coin's sound
    Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_RICHMAN_DROP);
  if (data()->dropCount <= 0) message->Emit(AI_Define::MSG_RICHMAN_LEAVE, this);
}

void RichManController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
  if (npcHandGuide) npcHandGuide->GetNode().Destroy();
}

}  // namespace Control
