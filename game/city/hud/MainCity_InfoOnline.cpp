#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IComfortLevel.hpp"
#include "game/model/rows/IOnlineAward.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Account.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::ReadOrTip;
using Network::Requests;

// The day's time counts for awards. Between two replies the game counts by itself.

void MainCity_Info::SendOnlineTime() {
  HOTFIX(this);
  Requests::Send(Network::C2S_TodayOnlineTime{Player().Pid});
}

void MainCity_Info::OnMsgOnlineTime(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_TodayOnlineTime>(message);
  if (!reply) return;
  onlineTimeTotal = reply->time;
  onlineAwardMap.clear();
  for (const auto id : Network::ReadList(reply->received)) onlineAwardMap[id] = true;
  if (!CheckOnlineAwardFinish() && !CheckOnlineAward()) StartOnlineTick();
  UpdateOnlineAward();
}

void MainCity_Info::StartOnlineTick() {
  HOTFIX(this);
  if (!onlineTick.IsRunning()) onlineTick = StartRoutine(OnlineTick());
}

Engine::Routine MainCity_Info::OnlineTick() {
  HOTFIX_TASK(this);
  while (!CheckOnlineAwardFinish() && !CheckOnlineAward()) {
    co_await Engine::RealSeconds(1);
    ++onlineTimeTotal;
    UpdateOnlineAward();
  }
}

void MainCity_Info::StopOnlineTick() {
  HOTFIX(this);
  onlineTick.Stop();
}

bool MainCity_Info::CheckOnlineAward() const {
  HOTFIX_RETURN(bool, this);
  return std::ranges::any_of(onlineAwards, [this](const auto& award) {
    return !onlineAwardMap.contains(award->id) && award->time <= onlineTimeTotal;
  });
}

bool MainCity_Info::CheckOnlineAwardFinish() const {
  HOTFIX_RETURN(bool, this);
  return onlineAwardMap.size() >= onlineAwards.size();
}

std::shared_ptr<Model::IOnlineAward> MainCity_Info::GetNextOnlineAward() const {
  HOTFIX_RETURN(std::shared_ptr<Model::IOnlineAward>, this);
  const auto next = std::ranges::find_if(
      onlineAwards, [this](const auto& award) { return !onlineAwardMap.contains(award->id); });
  return next == onlineAwards.end() ? nullptr : *next;
}

void MainCity_Info::UpdateOnlineAward() {
  HOTFIX(this);
  const bool isReady = CheckOnlineAward();
  const auto texts = SysHelper::GetLanguage();
  onlineAwardText->text =
      isReady ? texts->language1011
      : CheckOnlineAwardFinish()
          ? texts->language1248
          : UIFW::UIHelps::TimeFormatConvert(std::max(GetNextOnlineAward()->time - onlineTimeTotal, 0),
                                             "{1:d2}:{2:d2}");
  onlineAwardRedDot->SetActive(isReady);
  UpdateTopCollectionRedDot();
}

void MainCity_Info::OnClickOnline() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  if (CheckOnlineAwardFinish()) return SysHelper::Tips(texts->language1246);
  if (!CheckOnlineAward()) return SysHelper::Tips(Engine::Format(texts->language1247, onlineAwardText->text));
  const auto award = GetNextOnlineAward();
  if (Requests::SendOnce(Network::C2S_OnlineAward{Player().Pid, award->id})) currentOnlineAward = award;
}

void MainCity_Info::OnMsgGetOnlineAward(const std::string& message) {
  HOTFIX(this, message);
  const auto award = std::exchange(currentOnlineAward, nullptr);
  if (!ReadOrTip<Network::S2C_OnlineAward>(message)) return;
  if (award && award->award.size() > 1) {
    onlineTimeTotal = award->time;
    onlineAwardMap[award->id] = true;
    Control::RewardHelper::Grant({{award->award[0], award->award[1]}});
  }
  SendOnlineTime();
}

// All time ever counts for what guests expect of the shop.

void MainCity_Info::StartTickAddOnlineTime() {
  HOTFIX(this);
  if (!addOnlineTick.IsRunning()) addOnlineTick = StartRoutine(TickAddOnlineTime());
}

void MainCity_Info::StopTickAddOnlineTime() {
  HOTFIX(this);
  addOnlineTick.Stop();
}

Engine::Routine MainCity_Info::TickAddOnlineTime() {
  HOTFIX_TASK(this);
  for (;;) {
    co_await Engine::RealSeconds(60);
    Requests::Send(Network::C2S_AddTodayOnline{Player().Pid});
  }
}

void MainCity_Info::OnMsgAddOnlineTime(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = ReadOrTip<Network::S2C_AddTodayOnline>(message);
  if (!reply) return;
  auto& player = Player();
  player.totalOnlineTime = reply->totalOnlineTime;
  const auto level = SysHelper::GetComfortLevel(player.totalOnlineTime);
  if (level && (!player.comfortLevel || level->id != player.comfortLevel->id)) {
    player.comfortLevel = level;
    UpdateLikeRiseValue();
  }
  Network::Net_Helps::SendOfflineRevenueRequest();
  // Dots tell when no more strength can come back.
  Network::Net_Helps::SendGetVimRequest();
  Network::Net_Helps::SendGetEnergyRequest();
  SendGetChildrenRequest();
}

}  // namespace View
