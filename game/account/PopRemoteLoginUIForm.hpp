#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// For scripts that want to say more than the toast about a login elsewhere. The game never opens it.
class PopRemoteLoginUIForm : public UIFW::BaseUIForm {};

}  // namespace View
