/*
 * Shows what the restaurant earned while the player was away and collects it. Opened fills in the
 * time and the gold from the player's OfflineReward. Confirming sends a request, and only its
 * reply clears the amount, tells the other views and closes the form.
 */
#include "game/premises/shops/PopOfflineRevenueUIForm.hpp"

#include <algorithm>

#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

void PopOfflineRevenueUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  whileAlive.Hear<Network::S2C_GetOfflineRevenue>({this, &PopOfflineRevenueUIForm::OnMsgGetOfflineRevenue});
  tex_tips->text = Control::PrivilegeHelper::Describe(SysDefine::CONST_FUNC_OFFLINE);
}

void PopOfflineRevenueUIForm::Opened() {
  HOTFIX(this);
  constexpr std::size_t cashierPost = 4;
  const auto texts = SysHelper::GetLanguage();
  const auto& reward = Player().OfflineReward;
  const auto& staff = Player().LisCard;
  // The cashier's post is entry 4 of the staff list. If the list is shorter or the entry is empty,
  // a fixed text takes the place of the time.
  const bool isManned = staff.size() > cashierPost && !staff[cashierPost].empty();
  tips_bg->SetActive(false);
  maxText->SetActive(isManned && reward.timeMax < reward.offlineTime);
  // The time shown is capped: 36000 away with a limit of 28800 shows 28800, and the note about the
  // maximum appears. When both are equal the note stays hidden.
  tex_OfflineTime->text = isManned
                              ? texts->language1018 + "：" +
                                    UIFW::UIHelps::TimeFormatConvert(
                                        std::min(reward.offlineTime, reward.timeMax), texts->language1037)
                              : texts->language1039;
  tex_gold->text = SysHelper::NumericalConversion(reward.revenue, SysDefine::strUnits);
}

void PopOfflineRevenueUIForm::OnClickTips() {
  HOTFIX(this);
  tips_bg->SetActive(!tips_bg->IsActiveSelf());
}

void PopOfflineRevenueUIForm::OnClickConfirm() {
  HOTFIX(this);
  if (Network::Requests::IsUnderWay<Network::C2S_GetOfflineRevenue>())
    return;  // there may be more in it by now
  // With nothing earned no request goes out, and the form stays open.
  if (const auto gold = Player().OfflineReward.revenue; gold > 0)
    Network::Requests::SendOnce(Network::C2S_GetOfflineRevenue{Player().Pid, gold});
}

void PopOfflineRevenueUIForm::OnMsgGetOfflineRevenue(const std::string& message) {
  HOTFIX(this, message);
  // A failed reply leaves the revenue untouched, so the player can confirm again.
  if (!Network::ReadOrTip<Network::S2C_GetOfflineRevenue>(message)) return;
  auto& revenue = Player().OfflineReward.revenue;
  // The tip needs the amount, so it comes before the reset; revenue refers to the player's own
  // record, not to a copy.
  SysHelper::GainItemTip(SysDefine::goldItem, revenue);
  revenue = 0;
  // Sent after the reset, so that listeners who read the player's revenue find 0.
  SendMessage(SysDefine::MSG_UPDATE_OFFLINE_REVENUE);
  SendMessage(SysDefine::MSG_GAIN_OFFLINE_REVENUE);
  Network::Net_Helps::SendOfflineRevenueRequest();
  // The form listens as long as it lives, so the reply may come when it is no longer showing.
  if (GetActiveSelf()) CloseUIForm();
}

}  // namespace View
