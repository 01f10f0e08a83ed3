#include "game/adventure/map/AttackEffectHideHandle.hpp"

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"

namespace Control {

void AttackEffectHideHandle::Wake() {
  HOTFIX(this);
  whileAlive.Hear(Global::SysDefine::actNormalHandle, {this, &AttackEffectHideHandle::StartTime});
}

void AttackEffectHideHandle::StartTime(const std::string& key) {
  HOTFIX(this, key);
  if (key != Global::SysDefine::DEL_UNIT_TIME_HIDE) return;
  StopRoutines("UnitTimeHide");
  StartRoutine(UnitTimeHide(), "UnitTimeHide");
}

Engine::Routine AttackEffectHideHandle::UnitTimeHide() {
  HOTFIX_TASK(this);
  const auto sprite = GetNode().Get<Engine::SpriteRenderer>();
  for (ani_time = 10; ani_time > 0; ani_time -= 5) {
    for (const char* icon : {"attack_icon_01", "attack_icon_02", "attack_icon_03"}) {
      sprite->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
          AssetBundleFW::AB_Define::AB_TEXTURES_COMBAT, icon, false, &AI_Helper::LoadAssetReportErrors);
      co_await Engine::Seconds(frame_time);
    }
  }
  GetNode().SetActive(false);
}

}  // namespace Control
