#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// The page of a form that only scripts or links name: its title, and a way back.
class PlainUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void OnClickExit() override;
};

}  // namespace View
