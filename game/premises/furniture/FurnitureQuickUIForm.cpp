#include "game/premises/furniture/FurnitureQuickUIForm.hpp"

#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/premises/furniture/FurnitureComp.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

namespace View {

void FurnitureQuickUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
}

void FurnitureQuickUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(Global::SysDefine::MSG_OPEN_UIFORM, {this, &FurnitureQuickUIForm::OnMsgOpenUIForm});
  for (const char* change : {Global::SysDefine::MSG_SHOP_SWITCH, Global::SysDefine::MSG_CHOICE_FEVER,
                             Global::SysDefine::MSG_UPGRADE_SHOP_FINISH})
    whileShown.Hear(change, {this, &FurnitureQuickUIForm::OnClickExit});
  whileShown.Hear(Global::SysDefine::MSG_UPDATE_AI_ITEM, {this, &FurnitureQuickUIForm::OnMsgUpdateAIItem});
}

/// Another piece takes its place. A page would lie below it, and the catalogue may replace the piece.
void FurnitureQuickUIForm::OnMsgOpenUIForm() {
  HOTFIX(this);
  if (furnitureComp && Global::BlackBoard::Instance().furnitureComp) return Opened();
  if (UIFW::UIHelps::IsInFront(Global::SysDefine::UI_PREFABS_FURNITURE_UIFORM)) return CloseUIForm();
  const auto page = UIFW::UIManager::GetInstance().GetBaseUIForm(UIFW::UI_Define::lisOpenedUIForm.front());
  if (page && page->CurrentUIType.UIForm_Type == Type::Normal) CloseUIForm();
}

/// What was bought just before may have taken the piece's place.
void FurnitureQuickUIForm::OnMsgUpdateAIItem() {
  HOTFIX(this);
  if (!furnitureComp && !Global::BlackBoard::Instance().furnitureComp) CloseUIForm();
}

void FurnitureQuickUIForm::Opened() {
  HOTFIX(this);
  furnitureComp = std::exchange(Global::BlackBoard::Instance().furnitureComp, nullptr);
  if (!furnitureComp || !furnitureComp->item) return;
  const auto texts = Global::SysHelper::GetLanguage();
  const auto& item = *furnitureComp->item;
  infoItem->Load(std::make_shared<Model::ItemData>(furnitureComp->item));
  nameText->text = item.name;
  descText->text = item.desc;
  expValueText->GetNode().SetActive(item.value > 0);
  expValueText->text = Engine::Format("<color=#6B564A>{0}</color>+{1}", texts->language1314, item.value);
  comfortValueText->GetNode().SetActive(item.beauty > 0);
  comfortValueText->text = texts->language1323 + "+" + std::to_string(item.beauty);
}

void FurnitureQuickUIForm::OnClickJump() {
  HOTFIX(this);
  if (!furnitureComp) return CloseUIForm();
  Global::BlackBoard::Instance().furnJumpMapPos = furnitureComp->mapPos;
  UIFW::UIHelps::GotoTargetUIForm(
      this, Control::PrivilegeHelper::FindFunction(Global::SysDefine::CONST_FUNC_FURNITURE));
}

}  // namespace View
