/*
 * Shows an item with its icon, name, description and first source. Opened takes the item from the
 * board and keeps it, and GetSource works from that kept item, both for the label and for the
 * button. If the form opens with nothing on the board, it goes on showing the item it had.
 */
#include "game/commerce/popups/ItemSourceUIForm.hpp"

#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

void ItemSourceUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void ItemSourceUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
}

void ItemSourceUIForm::UpdateUI() {
  HOTFIX(this);
  auto& handed = Global::BlackBoard::Instance().itemSource;
  if (!handed) return;
  // Must be set before GetSource is called, which reads this member and not the board.
  itemSource = std::exchange(handed, nullptr);
  const auto source = GetSource();
  UIFW::UIHelps::SetIcon(*itemIcon, itemSource->icon);
  // These labels are optional, so a layout may leave any of them out.
  if (itemName) itemName->text = itemSource->name;
  if (itemDescription) itemDescription->text = itemSource->desc;
  if (itemSourceName) itemSourceName->text = source ? source->name : "";
}

std::shared_ptr<Model::IFunction> ItemSourceUIForm::GetSource() const {
  HOTFIX_RETURN(std::shared_ptr<Model::IFunction>, this);
  // Null when no item has been handed over yet or the item names no source; the label is then
  // emptied.
  if (!itemSource || itemSource->souce.empty()) return nullptr;
  return Model::Row<Model::IFunction>(itemSource->souce.front());
}

void ItemSourceUIForm::OnClickSource() {
  HOTFIX(this);
  if (const auto source = GetSource()) Global::Debugger::Log("(暂无实现)跳转至" + source->jump_to);
}

}  // namespace View
