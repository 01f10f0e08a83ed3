#include "game/kitchen/staff/InfoStaffSlot.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIManager.hpp"

namespace View {

using UIFW::UIHelps;

void InfoStaffSlot::Load(std::shared_ptr<Model::ICard> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  img_base_color->GetNode().SetActive(data != nullptr);
  img_role_icon->GetNode().SetActive(data != nullptr);
  upgradeCardBtn->GetNode().SetActive(data != nullptr);
  if (!data) return;
  UIHelps::SetIcon(*img_role_icon, data->icon);
  if (data->color < 1 || data->color > 5)
    return Global::Debugger::Log("未定义当前品质：" + std::to_string(data->color));
  UIHelps::SetIcon(*img_base_color, UIHelps::GetIconCardFrame(data->color));
}

void InfoStaffSlot::ShowState(bool unlocked, bool canBeFilled) {
  HOTFIX(this, unlocked, canBeFilled);
  isUnlocked = unlocked;
  img_not_unlock->SetActive(!unlocked);
  img_unlock_null->SetActive(unlocked && !data);
  redDot->SetActive(unlocked && !data && canBeFilled);
}

void InfoStaffSlot::OnClick() {
  HOTFIX(this);
  onSelect(*this);
}

void InfoStaffSlot::OnClickUpgrade() {
  HOTFIX(this);
  Global::BlackBoard::Instance().quickCardUpgrade = data;
  UIFW::UIManager::GetInstance().ShowUIForm_(Global::SysDefine::UI_PRE_CARD_QUICK_UPGRADE_UIFORM);
}

}  // namespace View
