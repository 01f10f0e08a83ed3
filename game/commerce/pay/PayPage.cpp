#include "game/commerce/pay/PayPage.hpp"

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

using Global::SysDefine;

void PayPage::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  UIFW::UIHelps::AdjustTopByNotch(*page);
  const auto diamond = Model::Config().NamedRow<Model::IItem>(SysDefine::CONST_ITEM_DIAMOND);
  if (!titleDiamond || !diamond) return;
  const auto owned = std::make_shared<Model::ItemData>(diamond);
  owned->isConversion = false;
  titleDiamond->Load(owned);
}

void PayPage::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_MAIN_ITEM_REFRESH, {this, &PayPage::UpdateUI});
}

void PayPage::UpdateUI() {
  HOTFIX(this);
  if (!titleDiamond || !titleDiamond->data) return;
  titleDiamond->data->itemValue = Model::Player().Diamonds;
  titleDiamond->UpdateUI();
}

void PayPage::OnClickExit() {
  HOTFIX(this);
  GotoFunction(SysDefine::CONST_FUNC_MAIN);
}

void PayPage::OnClickGoto() {
  HOTFIX(this);
  GotoFunction(SysDefine::CONST_FUNC_PAY);
}

void PayPage::GotoFunction(const char* constId) {
  HOTFIX(this, constId);
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction(constId));
}

}  // namespace View
