/*
 * Puts a short text on a node and hides it when a wait in real seconds has run out. Each request
 * sets `time` and restarts the one routine kept in `wait`, so the latest request decides when the
 * text goes.
 */
#include "game/ui/TipsUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/EventTriggerListener.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using UIFW::UIHelps;

void TipsUIForm::Shown() {
  HOTFIX(this);
  ReTiming();
}

void TipsUIForm::Show(const std::string& text) {
  HOTFIX(this, text);
  time = Global::SysDefine::TIME_TIPS;
  // SetActive changes nothing on a node that is already active, so the wait is restarted here;
  // otherwise Shown does it.
  if (GetNode().IsActiveSelf()) ReTiming();
  GetNode().SetActive(true);
  if (tex_TipsInfo) tex_TipsInfo->text = text;
}

void TipsUIForm::Stay(float seconds) {
  HOTFIX(this, seconds);
  time = seconds;
  ReTiming();
}

void TipsUIForm::ReTiming() {
  HOTFIX(this);
  wait.Stop();
  wait = StartRoutine(HideLater());
}

Engine::Routine TipsUIForm::HideLater() {
  HOTFIX_TASK(this);
  Global::Debugger::Log("测试提示弹窗。。。。");
  co_await Engine::RealSeconds(time);
  if (tex_TipsInfo) tex_TipsInfo->text.clear();
  OnClickExit();
}

void TipsUIForm::OnClickExit() {
  HOTFIX(this);
  GetNode().SetActive(false);
}

}  // namespace View
