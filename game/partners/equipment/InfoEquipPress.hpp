#pragma once
#include "game/foundation/PressListener.hpp"

namespace View {

/// Tells the piece of equipment on its object of fingers.
class InfoEquipPress : public Global::PressListener {
 protected:
  void OnPointerDown() override;
  void OnPointerUp() override;
  void OnPointerExit() override;
};

}  // namespace View
