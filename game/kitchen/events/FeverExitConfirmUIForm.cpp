#include "game/kitchen/events/FeverExitConfirmUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"

namespace View {

void FeverExitConfirmUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void FeverExitConfirmUIForm::OnClickConfirm() {
  HOTFIX(this);
  CloseUIForm();
  SendMessage(Global::SysDefine::MSG_FORCE_STOP_FEVER);
}

}  // namespace View
