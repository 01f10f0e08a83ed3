#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
}

namespace View {

/// Introduces a new kind of guest. The city fills it in.
class PopCusUnlockingUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;

 private:
  Bound<Engine::Button> btn_Define{this, &PopCusUnlockingUIForm::OnClickExit};
  Bound<Engine::Button> blackMask{this, &PopCusUnlockingUIForm::OnClickExit};
};

}  // namespace View
