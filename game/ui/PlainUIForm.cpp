#include "game/ui/PlainUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/ui/UIHelps.hpp"

namespace View {

void PlainUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
}

/// It is listed under another name than its class's.
void PlainUIForm::OnClickExit() {
  HOTFIX(this);
  UIFW::UIHelps::ReturnUpPage();
}

}  // namespace View
