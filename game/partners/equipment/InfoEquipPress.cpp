#include "game/partners/equipment/InfoEquipPress.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/partners/equipment/InfoEquip.hpp"

namespace View {

void InfoEquipPress::OnPointerDown() {
  HOTFIX(this);
  if (const auto cell = GetNode().Get<InfoEquip>()) cell->OnPointerDown();
}

void InfoEquipPress::OnPointerUp() {
  HOTFIX(this);
  if (const auto cell = GetNode().Get<InfoEquip>()) cell->OnPointerUp();
}

void InfoEquipPress::OnPointerExit() { HOTFIX(this); }

}  // namespace View
