#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
}

namespace View {

/// Asks before the rush is broken off, for its gold is lost then.
class FeverExitConfirmUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnClickConfirm();

  Bound<Engine::Button> cancelBtn{this, &FeverExitConfirmUIForm::OnClickExit};
  Bound<Engine::Button> confirmBtn{this, &FeverExitConfirmUIForm::OnClickConfirm};
};

}  // namespace View
