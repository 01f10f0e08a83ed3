#include "game/commerce/pay/PopFirstChargeUIForm.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Net_Helps;

void PopFirstChargeUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  first_misc = SysHelper::Get_Misc_conf_Data("first_pay_award");
  if (first_misc && !first_misc->value.empty()) first_card = Model::Row<Model::ICard>(first_misc->value[0]);
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PopFirstChargeUIForm::OnMsgFirstCharge});
  whileAlive.Hear<Network::S2C_GetFirstPayAward>({this, &PopFirstChargeUIForm::OnMsgGetFirstPayAward});
  IniPage();
}

void PopFirstChargeUIForm::Opened() {
  HOTFIX(this);
  UpdateOwned();
  Net_Helps::SendMsgFirstPay();
}

// What is in it.

PopFirstChargeUIForm::Rewards PopFirstChargeUIForm::RewardRows() const {
  HOTFIX_RETURN(Rewards, this);
  Rewards rows;
  if (!first_misc) return rows;
  const auto& value = first_misc->value;
  for (std::size_t i = 0; i + 1 < value.size(); i += 2) rows.push_back({value[i], value[i + 1]});
  return rows;
}

void PopFirstChargeUIForm::IniPage() {
  HOTFIX(this);
  btn_recive->GetNode().SetActive(false);
  if (first_card) {
    tex_card_name->text = first_card->name;
    tex_solo->text = first_card->solo_talk;
    UIFW::UIHelps::SetIcon(*portrait, first_card->half_pic);
  }
  std::int32_t slot = 0;
  for (const auto& reward : RewardRows()) ShowSlot(++slot, reward);
}

void PopFirstChargeUIForm::ShowSlot(std::int32_t slot, const std::vector<std::int64_t>& reward) {
  HOTFIX(this, slot, reward);
  const std::string name = "charge_reward_" + std::to_string(slot);
  const auto item = Model::Row<Model::IItem>(static_cast<std::int32_t>(reward[0]));
  const auto icon = Find<Engine::Image>(name + "/Img_icon");
  const auto count = Find<Engine::Label>(name + "/Tex_reward_num");
  const auto button = Find<Engine::Button>(name);
  if (!item || !icon || !count || !button) return;
  UIFW::UIHelps::SetIcon(*icon, item->icon);
  count->text = std::to_string(reward[1]);
  button->onClick.Set([item] { SysHelper::ItemDetailsShow(item); });
}

bool PopFirstChargeUIForm::IsPartnerHere() const {
  HOTFIX_RETURN(bool, this);
  return first_card && Player().DicCardLevel.contains(first_card->id);
}

void PopFirstChargeUIForm::UpdateOwned() {
  HOTFIX(this);
  tex_owned->text = IsPartnerHere()
                        ? Engine::Format(SysHelper::GetLanguage(2308),
                                         Control::RewardHelper::Brought({{first_card->id, 1}})[0][1])
                        : std::string(SysHelper::GetLanguage()->language2307);
}

// Whether it waits.

void PopFirstChargeUIForm::OnMsgFirstCharge(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key != SysDefine::DEL_FIRST_CHARGE_UIFORM_UPDATE || !IsShown()) return;
  const auto reply = Network::Read<Network::S2C_FirstPay>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log("错误：");
  constexpr std::int32_t received = 1, waiting = 2;
  if (Network::ReadList(reply->BuyedPayids).empty()) return ShowState(Receive::GoTo);
  if (reply->ReceiveAward == waiting) ShowState(Receive::Claim);
  if (reply->ReceiveAward == received) ShowState(Receive::Received);
}

void PopFirstChargeUIForm::ShowState(Receive state) {
  HOTFIX(this, state);
  _btn_receive_func = state;
  btn_recive->GetNode().SetActive(true);
  tex_owned->GetNode().SetActive(state != Receive::Received);  // it tells what will come
  img_go_to->SetActive(state == Receive::GoTo);
  img_receive->SetActive(state == Receive::Claim);
  img_received->SetActive(state == Receive::Received);
}

void PopFirstChargeUIForm::ReceiveReward() {
  HOTFIX(this);
  if (_btn_receive_func == Receive::Received) return Debugger::Log("已经领取");
  if (_btn_receive_func == Receive::Claim) {
    Network::Requests::SendOnce(Network::C2S_GetFirstPayAward{Player().Pid});
    return;
  }
  UIFW::UIHelps::GotoTargetUIForm(this, Control::PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_PAY));
}

void PopFirstChargeUIForm::OnMsgGetFirstPayAward(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_GetFirstPayAward>(message);
  if (!Network::Succeeded(reply)) return Debugger::Log("错误：" + (reply ? reply->msg : std::string()));
  Net_Helps::SendMsgFirstPay();
  GetRewardShow();
}

/// Somebody who is here already leaves keepsakes. The server is asked for the bag, and the new partner.
void PopFirstChargeUIForm::GetRewardShow() {
  HOTFIX(this);
  const auto rewards = RewardRows();
  if (rewards.empty() || !first_card) return Net_Helps::SendMsgBackpack();
  const bool isHere = IsPartnerHere();
  Control::RewardHelper::Show(Control::RewardHelper::Brought(rewards));
  if (isHere) return Net_Helps::SendMsgBackpack();
  Control::ShopHelper::Welcome(first_card->id);
}

}  // namespace View
