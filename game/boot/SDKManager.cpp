/*
 * Keeps the platform's answer about the notch, so later calls needn't ask again.
 */
#include "game/boot/SDKManager.hpp"

#include "engine/platform/Platform.hpp"
#include "engine/script/reflect/Hotfix.hpp"

namespace Control {

SDKManager& SDKManager::Instance() {
  HOTFIX_RETURN(SDKManager&);
  static SDKManager instance;
  return instance;
}

std::int32_t SDKManager::GetNotchHeight() {
  HOTFIX_RETURN(std::int32_t, this);
  // A height of 0 is kept as well.
  if (notchHeight < 0) notchHeight = Engine::Platform::Shared().NotchHeight();
  return notchHeight;
}

}  // namespace Control
