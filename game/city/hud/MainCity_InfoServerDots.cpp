#include <algorithm>

#include "engine/core/Contains.hpp"
#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/pay/PayHelper.hpp"
#include "game/commerce/rewards/PopSignUIForm.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IExpression.hpp"
#include "game/model/rows/IFund.hpp"
#include "game/model/rows/IMail.hpp"
#include "game/model/rows/IPayActivity.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Commerce.hpp"
#include "game/network/records/Family.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Social.hpp"
#include "game/social/chat/ChatText.hpp"
#include "game/social/mail/MailData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::ChatText;
using Global::SysDefine;
using Global::SysHelper;
using Model::PayActivityType;
using Model::Player;
using Network::Read;
using Network::ReadList;
using Network::ReadOrTip;
using Network::Requests;
using UIFW::UIHelps;

// Mail.

void MainCity_Info::SendGetMailList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_MAIL_LIST{Player().Pid});
}

/// A mail waits while it is unread, or has something to take.
void MainCity_Info::OnMsgGetMailList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_GET_MAIL_LIST>(message);
  if (!reply) return;
  UpdateMailRedDot(std::ranges::any_of(reply->MailDataList, [this](const auto& mail) {
    const auto state = static_cast<Model::MailState>(mail.State);
    if (state != Model::MailState::Read) return state == Model::MailState::UnRead;
    const auto row = luaEnv->Row<Model::IMail>(mail.Id);
    return row && !row->items.empty();
  }));
}

// The day's signature.

void MainCity_Info::SendMsgSignInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_SignInfo{Player().Pid});
}

void MainCity_Info::OnMsgSignInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Read<Network::S2C_SignInfo>(message);
  if (!reply) return;
  // Dots wait for the morning; whoever has signed before that has nothing left to sign.
  UpdateSignRedDot(UIHelps::NextDay(reply->SignTime) < Player().Timestamp() &&
                   !PopSignUIForm::IsToday(reply->SignTime));
}

// Pay activities and funds.

void MainCity_Info::SendGetPayDailyInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_DAILY_INFO{Player().Pid});
}

void MainCity_Info::SendGetPayContinuedInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_CONTINUED_INFO{Player().Pid});
}

void MainCity_Info::SendGetPayTotalInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_PAY_TOTAL_INFO{Player().Pid});
}

void MainCity_Info::OnMsgGetPayDailyInfo(const std::string& message) {
  HOTFIX(this, message);
  if (const auto reply = ReadOrTip<Network::S2C_GET_PAY_DAILY_INFO>(message))
    TakePayActivity(PayActivityType::PayDaily, reply->payValue,
                    reply->receivedList.value_or(std::vector<int>()));
}

void MainCity_Info::OnMsgGetPayContinuedInfo(const std::string& message) {
  HOTFIX(this, message);
  if (const auto reply = ReadOrTip<Network::S2C_GET_PAY_CONTINUED_INFO>(message))
    TakePayActivity(PayActivityType::PayContinued, reply->payDayCount,
                    reply->receivedList.value_or(std::vector<int>()));
}

void MainCity_Info::OnMsgGetPayTotalInfo(const std::string& message) {
  HOTFIX(this, message);
  if (const auto reply = ReadOrTip<Network::S2C_GET_PAY_TOTAL_INFO>(message))
    TakePayActivity(PayActivityType::PayTotal, reply->payValue,
                    reply->receivedList.value_or(std::vector<int>()));
}

void MainCity_Info::TakePayActivity(PayActivityType type, std::int32_t value,
                                    const std::vector<std::int32_t>& received) {
  HOTFIX(this, type, value, received);
  const auto kind = static_cast<std::int32_t>(type);
  payActivityReceiveMap[kind] = Control::PayHelper::CheckPayActivity(kind, value, received, payActivityMap);
  UpdatePayActivityRedDot();
}

void MainCity_Info::SendMsgFundInfo() {
  HOTFIX(this);
  Requests::Send(Network::C2S_FundInfo{Player().Pid});
}

void MainCity_Info::OnMsgFundInfo(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_FundInfo>(message);
  if (!reply) return;
  const auto bought = ReadList(reply->buyed);
  const auto waits = [&](std::int32_t type, std::int32_t score, const auto& freeText, const auto& paidText) {
    const auto* steps = SysDefine::fundMap.Find(type);
    if (!steps) return false;
    const auto free = ReadList(freeText), paid = ReadList(paidText);
    for (const auto& step : *steps) {
      if (step->conditon > score) return false;
      if (!Engine::Contains(free, step->id) ||
          (!Engine::Contains(paid, step->id) && Engine::Contains(bought, step->pay_id)))
        return true;
    }
    return false;
  };
  UpdateFundRedDot(waits(1, reply->history_score, reply->free_grow_up, reply->fund_grow_up) ||
                   waits(2, reply->educate_score, reply->free_upbring, reply->fund_upbring) ||
                   waits(3, reply->comfort, reply->free_comfort, reply->fund_comfort));
}

// Talents, ranks and children.

void MainCity_Info::SendMsgTalentTree() {
  HOTFIX(this);
  Requests::Send(Network::C2S_TalentTree{Player().Pid});
}

void MainCity_Info::OnMsgTalentTree(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_TalentTree>(message);
  if (!reply) return;
  talentMap.clear();
  for (const auto part : Network::Parts(reply->SkillPoints))
    if (const auto pair = ReadList(part); pair.size() > 1) talentMap[pair[0]] = pair[1];
  UpdateTalentRedDot();
  UpdateMainRedDot();
}

void MainCity_Info::SendRankList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_RANK_LIST{Player().Pid});
}

/// Of a failure nobody needs to know.
void MainCity_Info::OnMsgRankList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Read<Network::S2C_RANK_LIST>(message);
  if (!Network::Succeeded(reply)) return;
  canVisitRankForce = reply->VisitNum > 0;
  UpdateRankRedDot();
  UpdateMainRedDot();
}

void MainCity_Info::SendGetComfortRankList() {
  HOTFIX(this);
  Requests::Send(Network::C2S_COMFORT_RANKING{Player().Pid});
}

void MainCity_Info::OnMsgGetComfortRankList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_COMFORT_RANKING>(message);
  if (!reply) return;
  canVisitRankScore = reply->visitNum > 0;
  UpdateRankRedDot();
  UpdateMainRedDot();
}

void MainCity_Info::SendGetChildrenRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_CHILDREN{Player().Pid});
}

void MainCity_Info::OnMsgGetChildrenRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_GET_CHILDREN>(message);
  if (!reply) return;
  const auto growth = luaEnv->Row<Model::IRole_grow>(Player().Level);
  const auto isNew = [](const auto& child) { return child.Raise == 0; };
  const auto isFullOfEnergy = [&](const auto& child) {
    const auto* energy = Player().EnergyMap.Find(child.adoptIndex);
    return !isNew(child) && energy && growth && *energy >= growth->energy;
  };
  hasNoNameChildren = std::ranges::any_of(reply->Children, isNew);
  hasChildrenAndFullEnergy = std::ranges::any_of(reply->Children, isFullOfEnergy);
  UpdateChildRaiseRedDot();
  UpdateMainRedDot();
}

void MainCity_Info::SendGetMarriageListRequest() {
  HOTFIX(this);
  Requests::Send(Network::C2S_GET_MARRIAGE_LIST{Player().Pid});
}

void MainCity_Info::OnMsgGetMarriageListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_GET_MARRIAGE_LIST>(message);
  if (!reply) return;
  hasUnMarriedChildren =
      std::ranges::any_of(reply->UnMarriedList, [](const auto& child) { return child.GlobalMarryTime == 0; });
  UpdateChildRaiseRedDot();
  UpdateMainRedDot();
}

// Gifts. Their replies come by a hook, and count only while the hub is seen.

void MainCity_Info::OnMsgSevenDay(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key != SysDefine::DEL_MAIN_CITY_SEVEN_DAY_RED_DOT || !IsShown() ||
      !Btn_SevenDay->GetNode().IsActiveSelf())
    return;
  const auto reply = Read<Network::S2C_SevenDayLogin>(message);
  if (!reply) return;
  if (Player().sevenDayGainRewards.size() == SysDefine::loginAwardIds.size())
    Btn_SevenDay->GetNode().SetActive(false);
  SevenRedDot->SetActive(reply->hasRedDot == 1);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::OnMsgFirstCharge(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key != SysDefine::DEL_MAIN_CITY_FIRST_PAY_RED_DOT || !IsShown()) return;
  const auto reply = Read<Network::S2C_FirstPay>(message);
  if (!Network::Succeeded(reply)) return Global::Debugger::Log("错误：");
  hasFirstCharge = reply->ReceiveAward == 1;
  if (hasFirstCharge) return Btn_FirstCharge->GetNode().SetActive(false);
  FirstChargeRedDot->SetActive(iniLogin || !ReadList(reply->BuyedPayids).empty());
}

// Chat: the last line is shown on the button.

void MainCity_Info::OnMsgWorldChatOne(const std::string& message) {
  HOTFIX(this, message);
  const auto line = Read<Network::S2C_WorldChatOne>(message);
  if (!line || !CheckHeard(line->Pid, line->Msg)) return;
  ShowChat(SysHelper::GetLanguage()->language4824, line->Name, line->Msg, line->IsEmoji == 1);
  TakeNewChat();
}

void MainCity_Info::OnMsgGuildChatOne(const std::string& message) {
  HOTFIX(this, message);
  const auto line = Read<Network::S2C_GuildChatOne>(message);
  if (!line || !CheckHeard(line->Pid, line->Msg)) return;
  ShowChat(SysHelper::GetLanguage()->language5020, line->Name, line->Msg, line->IsEmoji == 1);
  TakeNewChat();
}

/// What the server refused comes back without its writer.
bool MainCity_Info::CheckHeard(std::int32_t writer, const std::string& text) {
  HOTFIX_RETURN(bool, writer, text);
  if (writer == 0) SysHelper::Tips(SysHelper::GetLanguage()->language4005);
  return writer != 0 && !text.empty();
}

void MainCity_Info::OnMsgNewFriendChat(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto* push = kv ? kv->Values.Find<Network::S2C_ReceiveFriendChat>() : nullptr;
  if (push && push->multipleChat) {
    const auto& line = *push->multipleChat;
    ShowChat(SysHelper::GetLanguage()->language4825, line.name, line.msg, line.isEmoji == 1);
  }
  if (!UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_WORLD_CHAT_UIFORM))
    UpdateRedDot(SysDefine::MSG_NEW_FRIEND_CHAT);
}

void MainCity_Info::TakeNewChat() {
  HOTFIX(this);
  if (UIHelps::CheckOpenUIForm(SysDefine::UI_PRE_WORLD_CHAT_UIFORM)) return;
  Player().hasNewChat = true;
  UpdateChatRedDot();
}

/// An emoji travels as its number in the table.
void MainCity_Info::ShowChat(const std::string& pattern, const std::string& name, const std::string& text,
                             bool isEmoji) {
  HOTFIX(this, pattern, name, text, isEmoji);
  const auto emoji = isEmoji ? ChatText::BigEmoji(text) : nullptr;
  const std::string shown = isEmoji ? (emoji ? emoji->desc : "") : ChatText::Marked(ChatText::Received(text));
  worldChatContent->pictures = ChatText::Pictures();
  worldChatContent->text = Engine::Format(pattern, ChatText::Plain(name), shown);
  PlaceChat(chatPlace->GetRect()->AnchoredPosition().y != 0);  // where it is
}

}  // namespace View
