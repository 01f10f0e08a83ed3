/*
 * Fills the page of diamond prices from the pay table. Wake looks up the item for sale and starts
 * to listen; Opened and the messages it hears lead to IniPage, which builds the rows and the
 * balance anew. The item found in Wake is shared by the other methods, and without it the page
 * stays empty. Hiding drops the rows, so the next opening has to build them again.
 */
#include "game/commerce/pay/PopRechargeSysUIForm.hpp"

#include <algorithm>

#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"

namespace View {

using Global::SysDefine;

void PopRechargeSysUIForm::Wake() {
  HOTFIX(this);
  PayPage::Wake();
  const auto funcPay = Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_PAY);
  // The first product of the pay feature is what the page sells. When the feature or its products
  // are missing, the item stays null, and IniPage and UpdateUI then show nothing.
  if (funcPay && !funcPay->production.empty()) diamonItem = Model::Row<Model::IItem>(funcPay->production[0]);
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopRechargeSysUIForm::IniPage});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PopRechargeSysUIForm::OnMsgFirstPay});
}

void PopRechargeSysUIForm::Opened() {
  HOTFIX(this);
  IniPage(SysDefine::DEL_UPDATE_PAY_PAGE);
}

void PopRechargeSysUIForm::Hidden() {
  HOTFIX(this);
  _lisIniRecharges.Clear();
}

void PopRechargeSysUIForm::IniPage(const std::string& key) {
  HOTFIX(this, key);
  // Messages with other keys can arrive here too, and so can the right one while the page is
  // hidden; Opened catches up on that.
  if (key != SysDefine::DEL_UPDATE_PAY_PAGE || !IsShown() || !diamonItem) return;
  constexpr std::int32_t diamonds = 1;  // the pay_type
  CoinAssi();
  _lisIniRecharges.Clear();
  std::int32_t index = -1;
  for (const auto& pay : Model::Rows<Model::IPay>()) {
    // Goes up before the type is checked: if the first two rows are of another type, the first one
    // shown has index 2 and gets pay_icon_103.
    ++index;
    if (pay->pay_type != diamonds) continue;
    auto& row = _lisIniRecharges.Add();
    row.Load(pay);
    row.ShowIcons(diamonItem->icon, RechargeIcon(index));
    // Captured by value, since the button is pressed after the loop variable is gone.
    row.onBuy = [this, pay] { CarrierPopup(*pay); };
  }
}

/// What was bought is known only a moment after the purchase, and the next one brings less.
void PopRechargeSysUIForm::OnMsgFirstPay(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key == SysDefine::DEL_FIRST_CHARGE_UIFORM_UPDATE) IniPage(SysDefine::DEL_UPDATE_PAY_PAGE);
}

void PopRechargeSysUIForm::UpdateUI() {
  HOTFIX(this);
  if (diamonItem) CoinAssi();
}

// Uses the item without a check, so a caller must know that it is set.
void PopRechargeSysUIForm::CoinAssi() {
  HOTFIX(this);
  UIFW::UIHelps::SetIcon(*img_coinIcon, diamonItem->icon);
  tex_coinNum->text = std::to_string(Global::SysHelper::GetAppointPropNum(diamonItem->id));
}

/// More and more, by the place in the whole table.
std::string PopRechargeSysUIForm::RechargeIcon(std::int32_t index) const {
  HOTFIX_RETURN(std::string, this, index);
  // Index 0 gives pay_icon_101, and 5 gives pay_icon_106, which all later rows share.
  return "pay_icon_" + std::to_string(101 + std::min(index, 5));
}

/// Where the publisher's way to pay begins.
void PopRechargeSysUIForm::CarrierPopup(const Model::IPay& pay) {
  HOTFIX(this, pay);
  Global::Debugger::Log("跳转运营付费。。。");
}

}  // namespace View
