#include "game/partners/equipment/EquipDetailUIForm.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"

namespace View {

using Global::BlackBoard;

void EquipDetailUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
}

void EquipDetailUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Global::SysDefine::MSG_CAUGHT_UP, {this, &EquipDetailUIForm::UpdateUI});
}

void EquipDetailUIForm::UpdateUI() {
  HOTFIX(this);
  infoEquip->Load(equipData);
}

void EquipDetailUIForm::Opened() {
  HOTFIX(this);
  auto& board = BlackBoard::Instance();
  equipData = std::exchange(board.equipDetailData, nullptr);
  recycleBtn->GetNode().SetActive(std::exchange(board.isShowRecycleBtn, false));
  if (!equipData) return CloseUIForm();
  UpdateUI();
}

void EquipDetailUIForm::OnClickRecycle() {
  HOTFIX(this);
  BlackBoard::Instance().equipRecycleList = {equipData};
  CloseUIForm();
  OpenUIForm("EquipRecycleConfirmUIForm");
}

}  // namespace View
