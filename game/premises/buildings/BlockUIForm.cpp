#include "game/premises/buildings/BlockUIForm.hpp"

#include "engine/reflect/Hotfix.hpp"

namespace View {

void BlockUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

}  // namespace View
