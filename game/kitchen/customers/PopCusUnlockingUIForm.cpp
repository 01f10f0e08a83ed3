/*
 * Sets the form up as a pop-up when it wakes.
 */
#include "game/kitchen/customers/PopCusUnlockingUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

namespace View {

void PopCusUnlockingUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

}  // namespace View
