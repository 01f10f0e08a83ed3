#include "game/city/hud/FreshDot.hpp"

#include <sstream>

#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using UIFW::UIHelps;

void FreshDot::Wake() {
  HOTFIX(this);
  std::istringstream keys(features);
  for (std::string key; keys >> key;)
    if (const auto function = Control::PrivilegeHelper::FindFunction(key)) functions.push_back(function);
  for (const char* change :
       {SysDefine::MSG_OPEN_UIFORM, SysDefine::MSG_JUMP_UI, SysDefine::MSG_UPGRADE_LEVEL})
    whileAlive.Hear(change, {this, &FreshDot::Follow});
}

void FreshDot::Shown() {
  HOTFIX(this);
  Follow();
}

void FreshDot::Follow() {
  HOTFIX(this);
  bool isFresh = false;
  for (const auto& function : functions) {
    if (function->lvl_limit < 2 || Model::Player().Level < function->lvl_limit) continue;
    const auto key = "LookedInto" + std::to_string(Model::Player().Pid) + "_" + std::to_string(function->id);
    if (Engine::Preferences::HasKey(key)) continue;
    if (UIHelps::IsInFront(function->jump_to)) {
      Engine::Preferences::SetInt(key, 1);
    } else {
      isFresh = true;
    }
  }
  dot->SetActive(isFresh);
}

}  // namespace View
