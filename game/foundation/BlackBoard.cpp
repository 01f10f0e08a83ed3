/*
 * Keeps the one shared board and resets it by assigning a freshly built one, which puts every
 * field back to its header default.
 */
#include "game/foundation/BlackBoard.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Node.hpp"

#include "game/ui/ScoreChangeUIForm.hpp"

namespace Global {

BlackBoard& BlackBoard::Instance() {
  HOTFIX_RETURN(BlackBoard&);
  static BlackBoard instance;
  return instance;
}

void BlackBoard::ResetData() {
  HOTFIX();
  if (const auto& popUp = Instance().scoreChangeUIForm) popUp->GetNode().Destroy();  // nobody else knows it
  Instance() = BlackBoard();
}

}  // namespace Global
