#include "game/foundation/BlackBoard.hpp"

#include "engine/script/reflect/Hotfix.hpp"

namespace Global {

BlackBoard& BlackBoard::Instance() {
  HOTFIX_RETURN(BlackBoard&);
  static BlackBoard instance;
  return instance;
}

void BlackBoard::ResetData() {
  HOTFIX();
  Instance() = BlackBoard();
}

}  // namespace Global
