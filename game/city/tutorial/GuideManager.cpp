#include "game/city/tutorial/GuideManager.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace Control {

GuideManager& GuideManager::Instance() {
  HOTFIX_RETURN(GuideManager&);
  static GuideManager instance;
  return instance;
}

void GuideManager::ResetData() {
  HOTFIX();
  Instance() = GuideManager();
}

void GuideManager::InitManager() { HOTFIX(this); }

bool GuideManager::CheckExecutingGuide() const {
  HOTFIX_RETURN(bool, this);
  return false;
}

}  // namespace Control
