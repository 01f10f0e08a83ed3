/*
 * Gives a thief his orders and takes the player's taps. The Set methods lay a path where one is
 * needed and hand a new state to stateHandle; the state then does the walking and reports back
 * with messages. Controller and states share the record: the drop he is after, whether he can be
 * tapped, and how many taps he has left. The slider shows that last number.
 */
#include "game/restaurant/npc/ThiefController.hpp"

#include <utility>

#include "engine/animation/Tween.hpp"
#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/INPC.hpp"
#include "game/restaurant/npc/NPCData.hpp"
#include "game/restaurant/npc/ThiefData.hpp"
#include "game/restaurant/npc/ThiefStates.hpp"
#include "game/restaurant/sim/AI_Define.hpp"
#include "game/restaurant/sim/Gold.hpp"
#include "game/restaurant/sim/MapNode.hpp"
#include "game/restaurant/sim/NPCSlider.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UI_Define.hpp"

namespace Control {

using Global::SysDefine;

Model::ThiefData* ThiefController::data() const {
  HOTFIX_RETURN(Model::ThiefData*, this);
  return Model::RecordAs<Model::ThiefData>(dataBase.get());
}

void ThiefController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = SysDefine::TAG_THIEF;
  GetNode().Add<Engine::BoxCollider>();
}

void ThiefController::SetEntryState() {
  HOTFIX(this);
  // The path is laid before the state is set, so that the state's first Move already has it.
  WalkTo(ConvertMapNode(data()->npc->staticData->enter_path));
  stateHandle->SetNextState(std::make_shared<ThiefEntry>(*this));
}

void ThiefController::SetPatrolState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(data()->npc->staticData->path));
  stateHandle->SetNextState(std::make_shared<ThiefPatrol>(*this));
}

void ThiefController::SetLeaveState() {
  HOTFIX(this);
  WalkTo(ConvertMapNode(data()->npc->staticData->exit_path));
  stateHandle->SetNextState(std::make_shared<ThiefLeave>(*this));
}

void ThiefController::SetMoveGoldSate(const Engine::Ref<Gold>& gold) {
  HOTFIX(this, gold);
  // ThiefAfterGold compares clicked drops with this, and ThiefPickUp takes the drop from here, so
  // it must be stored before either state runs. The drop can't be null, as its position is read
  // next.
  data()->pickGold = gold;
  WalkTo({ConvertMapNode(gold->mapPos)});
  stateHandle->SetNextState(std::make_shared<ThiefMoveGold>(*this));
}

void ThiefController::SetPickUpState() {
  HOTFIX(this);
  // No path is laid, because ThiefMoveGold has brought him to the drop. pickGold stays as it was.
  stateHandle->SetNextState(std::make_shared<ThiefPickUp>(*this));
}

// What is left of his courage.

void ThiefController::ShowSlider(std::int32_t value, std::int32_t valueMax) {
  HOTFIX(this, value, valueMax);
  // The bar is made on the first call and reused later. If it can't be made, npcSlider stays
  // empty, the next call tries again, and ChangeSlider and HideSlider do nothing.
  if (!npcSlider) {
    const auto bar = NpcStatus::CreateStatus("AI_Sidler", UIFW::UI_Define::AI_ItemRoot);
    if (!bar) return;
    npcSlider = bar->Add<NPCSlider>();
    npcSlider->SetStatus(GetNode(), 0, 75, "");
  }
  npcSlider->SetSlider(value, valueMax);
}

void ThiefController::ChangeSlider(std::int32_t value) {
  HOTFIX(this, value);
  if (npcSlider) npcSlider->ChangeSlider(value);
}

void ThiefController::HideSlider() {
  HOTFIX(this);
  if (npcSlider) npcSlider->Hide();
}

// Taps.

bool ThiefController::CheckCanAttacked() const {
  HOTFIX_RETURN(bool, this);
  // The states raise and lower the flag. The count is needed too: after the last tap he may still
  // be in a state that has the flag up.
  return data()->canAttacked && data()->beAttackCount > 0;
}

void ThiefController::BeAttacked() {
  HOTFIX(this);
  // Expects CheckCanAttacked to have been true. With 3 taps left this gives 2, and the slider goes
  // to 2; with 1 left it gives 0, and he is told to leave.
  const std::int32_t left = --data()->beAttackCount;
  if (!UIFW::UIHelps::CheckInBattle())
    Global::AudioManager::PlayAudioSource_1(SysDefine::MUSIC_EF_THEIF_BEATTACK);
  if (sprite) {
    // Turns reddish at once and fades back to white, which is no tint, in 0.35 seconds.
    sprite->color = {1, 0.5f, 0.45f, 1};
    Engine::Tween(*sprite).Tint({1, 1, 1, 1}, 0.35f);
  }
  if (left <= 0) return message->Emit(AI_Define::MSG_THIEF_LEAVE, this);
  ChangeSlider(left);
}

void ThiefController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
  // The bar was created under AI_ItemRoot and not under the thief, so it needs destroying
  // separately.
  if (npcSlider) npcSlider->GetNode().Destroy();
}

}  // namespace Control
