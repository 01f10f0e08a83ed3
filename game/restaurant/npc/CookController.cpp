#include "game/restaurant/npc/CookController.hpp"

#include <utility>

#include "engine/picking/BoxCollider.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IFood.hpp"
#include "game/restaurant/npc/CookData.hpp"
#include "game/restaurant/npc/CookStates.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/NpcStatus.hpp"

namespace Control {

Model::CookData* CookController::data() const {
  HOTFIX_RETURN(Model::CookData*, this);
  return Model::RecordAs<Model::CookData>(dataBase.get());
}

void CookController::Init(std::shared_ptr<Model::AIDataBase> _data, std::shared_ptr<AIMessage> _message) {
  HOTFIX(this, _data, _message);
  AIController::Init(std::move(_data), std::move(_message));
  GetNode().tag = Global::SysDefine::TAG_COOK;
  GetNode().Add<Engine::BoxCollider>();
}

void CookController::SetIdleState() {
  HOTFIX(this);
  data()->food = nullptr;
  stateHandle->SetNextState(std::make_shared<CookIdle>(*this));
}

void CookController::SetWorkState(const std::shared_ptr<Model::IFood>& food) {
  HOTFIX(this, food);
  data()->food = food;
  stateHandle->SetNextState(std::make_shared<CookWork>(*this));
}

void CookController::ShowWorkAnim(bool isShow) {
  HOTFIX(this, isShow);
  if (!workAnim && !isShow) return;
  using namespace AssetBundleFW;
  if (!workAnim) {
    workAnim = AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
        AB_Define::AB_PRE_Q_ROLE_ANI, "CookStatus", false, &AI_Helper::LoadAssetReportErrors);
    if (!workAnim) return;
    workAnim->SetParent(&GetNode());
  }
  workAnim->SetActive(isShow);
}

void CookController::ShowEventIcon(bool isShow) {
  HOTFIX(this, isShow);
  if (!cookEvent && isShow) cookEvent = NpcStatus::CreateIcon(GetNode(), 75, "AI_cook_event");
  if (cookEvent) cookEvent->GetNode().SetActive(isShow);
}

void CookController::Destroyed() {
  HOTFIX(this);
  AIController::Destroyed();
  if (workAnim) workAnim->Destroy();
  if (cookEvent) cookEvent->GetNode().Destroy();
}

}  // namespace Control
