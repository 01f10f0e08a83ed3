#include "game/kitchen/events/FeverExitConfirmUIForm.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/Question.hpp"

namespace View {

void FeverExitConfirmUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void FeverExitConfirmUIForm::Opened() {
  HOTFIX(this);
  UIFW::Question::Ask(GetNode(), [] {
    return std::ranges::any_of(Global::SysDefine::dicShops,
                               [](const auto& shop) { return shop.second->isFever; });
  });
}

void FeverExitConfirmUIForm::OnClickConfirm() {
  HOTFIX(this);
  CloseUIForm();
  SendMessage(Global::SysDefine::MSG_FORCE_STOP_FEVER);
}

}  // namespace View
