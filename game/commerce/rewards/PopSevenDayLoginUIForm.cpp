#include "game/commerce/rewards/PopSevenDayLoginUIForm.hpp"

#include <algorithm>

#include "engine/ui/Button.hpp"

#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/partners/cards/PopGetCardRewardUIForm.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Net_Helps;

void PopSevenDayLoginUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PopSevenDayLoginUIForm::IniPage});
  whileAlive.Hear(SysDefine::actStrHandle, {this, &PopSevenDayLoginUIForm::UpdatePage});
}

void PopSevenDayLoginUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &PopSevenDayLoginUIForm::OnMsgNewDay});
}

void PopSevenDayLoginUIForm::Opened() {
  HOTFIX(this);
  if (HasDayTurned()) {
    _dicRewardModule.Clear();
    for (const auto& state : {cardRedDot, available, received}) state->SetActive(false);
  }
  Net_Helps::SendMsgSevenDay();
}

void PopSevenDayLoginUIForm::OnMsgNewDay() {
  HOTFIX(this);
  Hidden();  // the next state that comes builds the page
  Net_Helps::SendMsgSevenDay();
}

void PopSevenDayLoginUIForm::Hidden() {
  HOTFIX(this);
  _dicRewardModule.LeavePicture();
  lis_sevenDayAwards.clear();
}

/// The state is kept whenever it comes; the page is built from the first after it was opened.
void PopSevenDayLoginUIForm::IniPage(const std::string& key, const std::string& json) {
  HOTFIX(this, key, json);
  if (key != SysDefine::DEL_SEVEN_DAY_PAGE_INI) return;
  sevenDay = Network::Read<Network::S2C_SevenDayLogin>(json);
  if (!IsShown() || !_dicRewardModule.rows.empty()) return;
  if (!Network::Succeeded(sevenDay)) return Global::Debugger::LogError("the seven days can't be shown");
  lis_sevenDayAwards.clear();
  if (sevenDay->counts >= CARD_DAY && !IsReceived(CARD_DAY)) lis_sevenDayAwards.push_back(CARD_DAY);
  for (const auto& award : Model::Rows<Model::ILogin_award>()) {
    if (award->id >= CARD_DAY) continue;
    using State = InfoLoginAward::State;
    auto& cell = _dicRewardModule.Add();
    cell.onReceive = {this, &PopSevenDayLoginUIForm::ReceiveDay};
    cell.Load(award);
    const bool hasCome = award->id <= sevenDay->counts;
    cell.SetState(!hasCome ? State::Coming : IsReceived(award->id) ? State::Received : State::Available);
    if (hasCome && !IsReceived(award->id)) lis_sevenDayAwards.push_back(award->id);
  }
  ShowCardState(!lis_sevenDayAwards.empty());
}

bool PopSevenDayLoginUIForm::IsReceived(std::int32_t day) const {
  HOTFIX_RETURN(bool, this, day);
  return std::ranges::find(sevenDay->getedAward, day) != sevenDay->getedAward.end();
}

void PopSevenDayLoginUIForm::ShowCardState(bool canReceive) {
  HOTFIX(this, canReceive);
  cardRedDot->SetActive(canReceive);
  available->SetActive(canReceive);
  received->SetActive(!canReceive);
}

// Taps.

/// The card takes whatever waits longest, but the partner first.
void PopSevenDayLoginUIForm::OnClickCard() {
  HOTFIX(this);
  if (!sevenDay || _dicRewardModule.rows.empty()) return;  // not yet told
  if (lis_sevenDayAwards.empty())
    return SysHelper::Tips(IsReceived(CARD_DAY) ? SysHelper::GetLanguage()->language3303
                                                : SysHelper::GetLanguage()->language3309);
  if (lis_sevenDayAwards[0] == CARD_DAY) return ReceiveCardReward();
  for (const auto& cell : _dicRewardModule.rows)
    if (cell->data->id == lis_sevenDayAwards[0]) return ReceiveDay(*cell);
}

void PopSevenDayLoginUIForm::OnClickFinalAward() {
  HOTFIX(this);
  if (!_dicRewardModule.rows.empty()) ReceiveCardReward();
}

void PopSevenDayLoginUIForm::ReceiveCardReward() {
  HOTFIX(this);
  if (sevenDay->counts < CARD_DAY) return SysHelper::Tips(SysHelper::GetLanguage()->language3302);
  if (IsReceived(CARD_DAY)) return SysHelper::Tips(SysHelper::GetLanguage()->language3303);
  Network::Requests::SendOnce(Network::C2S_GetLoginAward{Player().Pid, CARD_DAY});
}

void PopSevenDayLoginUIForm::ReceiveDay(InfoLoginAward& cell) {
  HOTFIX(this, cell);
  Network::Requests::SendOnce(Network::C2S_GetLoginAward{Player().Pid, cell.data->id});
}

// What was taken.

void PopSevenDayLoginUIForm::UpdatePage(const std::string& key, const std::string& json) {
  HOTFIX(this, key, json);
  if (key != SysDefine::DEL_SEVEN_DAY_PAGE_UPDATE) return;
  const auto reply = Network::Read<Network::S2C_GetLoginAward>(json);
  if (!Network::Succeeded(reply)) return Global::Debugger::Log(reply ? reply->msg : "");
  std::erase(lis_sevenDayAwards, reply->day);
  for (const auto& cell : _dicRewardModule.rows)
    if (cell->data->id == reply->day) cell->SetState(InfoLoginAward::State::Received);
  HandOut(reply->day);
  if (lis_sevenDayAwards.empty()) ShowCardState(false);
}

void PopSevenDayLoginUIForm::HandOut(std::int32_t day) {
  HOTFIX(this, day);
  const auto award = Model::Row<Model::ILogin_award>(day);
  if (!award || award->award.size() < 2) return;
  if (day != CARD_DAY || Player().DicCardLevel.contains(award->award[0]))
    return Control::RewardHelper::Grant({{award->award[0], award->award[1]}});
  Net_Helps::SendMsgUserCardInfo();  // or he would come with the next login
  Net_Helps::SendMsgForDevelopFoods();
  PopGetCardRewardUIForm::Announce(award->award[0]);
}

}  // namespace View
