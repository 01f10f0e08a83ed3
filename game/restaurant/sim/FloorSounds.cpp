#include "game/restaurant/sim/FloorSounds.hpp"

#include "engine/core/Clock.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Global::SysDefine;

bool FloorSounds::IsHeard(std::int32_t shopId) {
  HOTFIX_RETURN(bool, shopId);
  return shopId == SysDefine::currShopPid && UIFW::UIHelps::IsInFront(SysDefine::UI_PREFABS_MAIN_CITY_INFO);
}

void FloorSounds::Play(std::int32_t shopId, const std::string& sound) {
  HOTFIX(shopId, sound);
  if (!IsHeard(shopId)) return;
  constexpr double betweenAny = 0.7, betweenSame = 4;  // seconds
  const double now = Engine::Clock::Shared().Real();
  double& last = lastOfEach.try_emplace(sound, -betweenSame).first->second;
  if (now - lastSound < betweenAny || now - last < betweenSame) return;
  lastSound = last = now;
  Global::AudioManager::PlayAudioSource_2(sound);
}

}  // namespace Control
