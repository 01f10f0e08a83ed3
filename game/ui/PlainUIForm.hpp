#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// The page of a feature that isn't built yet: its title, and a way back.
class PlainUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void OnClickExit() override;
};

}  // namespace View
