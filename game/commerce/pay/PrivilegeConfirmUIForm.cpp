/*
 * Shows the text of one privilege in either of two layouts: a question with two buttons, or a lone
 * notice with one. The caller leaves the privilege and the choice on the board before the form
 * opens; Opened takes both away and arranges the form. The choice is kept in isJump, which later
 * decides what the confirm button does.
 */
#include "game/commerce/pay/PrivilegeConfirmUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

void PrivilegeConfirmUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  monthCardFunc = Control::PrivilegeHelper::FindFunction(Global::SysDefine::CONST_FUNC_MONTH_CARD);
}

void PrivilegeConfirmUIForm::Opened() {
  HOTFIX(this);
  auto& board = Global::BlackBoard::Instance();
  // Taken off the board, so that a request is served once and doesn't come back at the next
  // opening.
  const auto privilege = std::exchange(board.privilege, nullptr);
  isJump = std::exchange(board.privilegeJump, false);
  // Where nothing is offered, there is nothing to decide, and what goes on above stays in view.
  constexpr float aside = 190, low = -600;
  for (const auto& part : {title, cover}) part->SetActive(isJump);
  cancelBtn->GetNode().SetActive(isJump);
  // Without the cancel button beside it, the confirm button moves to the middle; its height stays.
  confirmBtn->GetNode().GetRect()->SetAnchoredPosition(
      {isJump ? aside : 0, confirmBtn->GetNode().GetRect()->AnchoredPosition().y});
  GetNode().GetRect()->SetAnchoredPosition({0, isJump ? 0 : low});
  if (!privilege || privilege->induce.empty() || privilege->induce.front().empty()) return;
  // The first induce text is a pattern, and the level limit fills its gap.
  descriptionText->text = Engine::Format(privilege->induce.front().front(), privilege->lvl_limit);
}

void PrivilegeConfirmUIForm::OnClickConfirm() {
  HOTFIX(this);
  CloseUIForm();
  // As a notice the button only closes the form.
  if (isJump && monthCardFunc) UIFW::UIHelps::GotoTargetUIForm(this, monthCardFunc);
}

}  // namespace View
