#include "game/commerce/raffle/PopLotterySysUIForm.hpp"

#include <algorithm>

#include "engine/core/Random.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/raffle/LotteryHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Player.hpp"

namespace View {

using Control::LotteryHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

void PopLotterySysUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  lotteryItem = Model::Config().NamedRow<Model::IItem>("lottery");
  function = Control::PrivilegeHelper::FindFunction("lottery_sys");
  raffle_cost = SysHelper::Get_Misc_conf_Data("raffle_cost");
  raffle_cost_ten = SysHelper::Get_Misc_conf_Data("raffle_cost_ten");
  skipToggle->SetOn(Engine::Preferences::GetInt(SkipKey()) != 0);
  skipToggle->onChanged.Add([](bool isOn) { Engine::Preferences::SetInt(SkipKey(), isOn ? 1 : 0); });
  whileAlive.Hear<Network::S2C_LotteryDraw>({this, &PopLotterySysUIForm::OnMsgLotteryDraw});
  whileAlive.Hear<Network::S2C_LotteryBestReward>({this, &PopLotterySysUIForm::OnMsgLotteryBestReward});
  InitUI();
}

void PopLotterySysUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPDATE_BACKPACK, {this, &PopLotterySysUIForm::OnMsgUpdateBackpack});
}

void PopLotterySysUIForm::Opened() {
  HOTFIX(this);
  HideProbability();
  SendMsgLotteryBestReward();
  UpdateUI();
}

void PopLotterySysUIForm::Hidden() {
  HOTFIX(this);
  lotteryCostValue = nullptr;
}

std::string PopLotterySysUIForm::SkipKey() {
  HOTFIX_RETURN(std::string);
  return std::to_string(Player().Pid) + LOTTERY_SKIP_KEY;
}

// Taps.

/// The star of a draw that was left goes on running.
bool PopLotterySysUIForm::IsBusy() const {
  HOTFIX_RETURN(bool, this);
  const bool isBusy = lotteryCostValue || run || Requests::IsUnderWay<Network::C2S_LotteryDraw>();
  if (isBusy) SysHelper::Tips(SysHelper::GetLanguage()->language2522);
  return isBusy;
}

void PopLotterySysUIForm::OnClickExitBg() {
  HOTFIX(this);
  if (!IsBusy()) CloseUIForm();
}

void PopLotterySysUIForm::OnClickBuy() {
  HOTFIX(this);
  if (IsBusy() || !lotteryItem) return;
  SysDefine::propExchangeId = lotteryItem->id;
  OpenUIForm("PopPropPurchaseUIForm");
}

void PopLotterySysUIForm::OnClickExchange() {
  HOTFIX(this);
  if (!IsBusy()) OpenUIForm("PopExchangeShopUIForm");
}

void PopLotterySysUIForm::OnClickDraw() {
  HOTFIX(this);
  Draw(raffle_cost, 0);
}

void PopLotterySysUIForm::OnClickTenDraw() {
  HOTFIX(this);
  Draw(raffle_cost_ten, Model::Setting("raffle_free"));
}

void PopLotterySysUIForm::Draw(const std::shared_ptr<Model::IMisc_conf>& price, std::int32_t more) {
  HOTFIX(this, price, more);
  if (IsBusy() || !price || price->value.size() < 2) return;
  if (!Control::CostHelper::CheckCost(this, price->value[0], price->value[1])) return;
  if (SendMsgLotteryDraw(price->value[1] + more)) lotteryCostValue = price;
}

bool PopLotterySysUIForm::SendMsgLotteryDraw(std::int32_t drawNum) {
  HOTFIX_RETURN(bool, this, drawNum);
  return Requests::SendOnce(Network::C2S_LotteryDraw{Player().Pid, drawNum});
}

void PopLotterySysUIForm::OnMsgUpdateBackpack() {
  HOTFIX(this);
  UpdateTitleUI();
}

// What the server drew.

void PopLotterySysUIForm::OnMsgLotteryDraw(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_LotteryDraw>(message);
  if (!reply) {
    lotteryCostValue = nullptr;
    return;
  }
  UpdateUI();
  Rewards rewards;
  for (const auto& prize : reply->Prizes) rewards.push_back({prize.PropId, prize.PropNum});
  SysHelper::SetAppointPropNum(rewards);
  for (std::size_t i = rewards.size(); i > 1; --i)
    std::swap(rewards[i - 1], rewards[SysHelper::GetRandomNext(0, static_cast<int>(i))]);
  SendMsgLotteryBestReward();
  SendMessage(SysDefine::MSG_FINISH_LOTTERY);
  Network::Net_Helps::SendMsgUserCardInfo();  // somebody may have come
  Network::Net_Helps::SendGetTotalScore();
  if (!lotteryCostValue) return Network::Net_Helps::SendMsgBackpack();  // the stall was left meanwhile
  SysHelper::SetAppointPropNum(lotteryCostValue->value[0], -lotteryCostValue->value[1]);
  UpdateTitleUI();
  PlayLotteryAnim(rewards, skipToggle->IsOn());
}

void PopLotterySysUIForm::SendMsgLotteryBestReward() {
  HOTFIX(this);
  Requests::Send(Network::C2S_LotteryBestReward{Player().Pid});
}

void PopLotterySysUIForm::OnMsgLotteryBestReward(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_LotteryBestReward>(message);
  if (!reply) return;
  bestRewardNum = reply->BestRewardNum;
  UpdateBestRewardTips();
}

void PopLotterySysUIForm::UpdateBestRewardTips() {
  HOTFIX(this);
  bestRewardTips->text =
      "<color=#83FF46>" + std::to_string(bestRewardNum) + "</color>" + SysHelper::GetLanguage()->language2503;
}

void PopLotterySysUIForm::UpdateTitleUI() {
  HOTFIX(this);
  if (lotteryItem) lotteryNum->text = std::to_string(SysHelper::GetAppointPropNum(lotteryItem->id));
  UpdateRedDot();
}

void PopLotterySysUIForm::UpdateRedDot() {
  HOTFIX(this);
  tenLuckDrawRedDot->SetActive(LotteryHelper::CheckLotteryFast(Model::Config()));
  exchangeRedDot->SetActive(LotteryHelper::CheckExchangeCard(Model::Config()));
}

void PopLotterySysUIForm::ProbabilityDisplay() {
  HOTFIX(this);
  if (IsBusy()) return;
  probabilityTipsMask->SetActive(true);
  if (!function || function->induce.size() < 2) return;
  rule->text = function->induce[0].at(0);
  probability->text = function->induce[1].at(0);
}

void PopLotterySysUIForm::HideProbability() {
  HOTFIX(this);
  probabilityTipsMask->SetActive(false);
}

}  // namespace View
