/*
 * Reports a gain in score, favour or comfort: the old value and the gain are left on the
 * blackboard, then the one shared pop-up is shown. The three entry points differ in the blackboard
 * field that takes the old value.
 */
#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/ui/ScoreChangeUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {

using Global::BlackBoard;

namespace {

// `request` names the field to fill: an old value of 100 with a gain of 20 stores 100 there and 20
// in originAddValue.
void ShowChange(std::int32_t BlackBoard::*request, int oldValue, int gain) {
  if (gain <= 0)
    return Global::Debugger::Log(
        Engine::Format("不显示分数下降或无变化:{0} => {1}", oldValue, oldValue + gain));
  auto& board = BlackBoard::Instance();
  board.*request = oldValue;
  board.originAddValue = gain;
  UIHelps::ShowScoreChangeUIForm();
}

}  // namespace

void UIHelps::ShowScoreChange(const BaseUIForm* form, int oldValue, int gain) {
  HOTFIX(form, oldValue, gain);
  ShowChange(&BlackBoard::originScoreValue, oldValue, gain);
}

void UIHelps::ShowLikeChange(const BaseUIForm* form, int oldValue, int gain) {
  HOTFIX(form, oldValue, gain);
  ShowChange(&BlackBoard::originLikeValue, oldValue, gain);
}

void UIHelps::ShowComfortChange(const BaseUIForm* form, int oldValue, int gain) {
  HOTFIX(form, oldValue, gain);
  ShowChange(&BlackBoard::originComfortValue, oldValue, gain);
}

void UIHelps::ShowScoreChangeUIForm() {
  HOTFIX();
  auto& popUp = BlackBoard::Instance().scoreChangeUIForm;
  // Made on first use, and again when the kept reference is empty.
  if (!popUp) popUp = Global::SysHelper::AddTip<View::ScoreChangeUIForm>("ScoreChangeUIForm.prefab");
  if (!popUp) return;
  // Off and on again, so that a pop-up still in sight is shown anew for this request.
  popUp->GetNode().SetActive(false);
  popUp->GetNode().SetActive(true);
}

}  // namespace UIFW
