#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// Takes every touch while something runs that mustn't be disturbed.
class BlockUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
};

}  // namespace View
