/*
 * Shows one of four ranking boards at a time, with a daily present on three of them. A page toggle
 * stores its board in currentRankType and sends the request for that list. The reply comes back as
 * a message, is checked against currentRankType, turned into the common RankData rows and drawn by
 * CreateRankList. The present takes a separate path: the button sends a visit request, and its
 * reply leads to TakeVisit, which grants the reward and asks for the list again. Since
 * currentRankType also picks the texts, it must be set before a request goes out.
 */
#include "game/social/ranks/RankUIForm.hpp"

#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Customers.hpp"
#include "game/network/records/Social.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

namespace {

using RankData = RankUIForm::RankData;

// Each board names the same three things in its own way.
RankData Place(const Network::S2C_RANK_LIST_Ranking& one) { return {one.Pid, one.UserName, one.Value}; }
// The braces fill RankData by position, so pid, name and value must keep this order. A new board
// needs its own overload here before Own, Places or FromLast can take its entries.
RankData Place(const Network::PB_S2C_ScoreRanking_ranking& one) { return {one.pid, one.Name, one.Score}; }
RankData Place(const Network::S2C_FEVER_RANK_Ranking& one) { return {one.pid, one.name, one.value}; }
RankData Place(const Network::C2S_COMFORT_RANKING_Ranking& one) { return {one.pid, one.name, one.value}; }

/// The player's own entry, whoever the server thinks it is.
template <class Ranking>
RankData Own(const Ranking& own) {
  // A reply may come without an entry for the player, who then gets the local name and a value of
  // 0. The pid is overwritten in both cases, because CreateRankList finds the player's row by
  // comparing pids.
  RankData data = own ? Place(*own) : RankData{0, Player().PlayerName, 0};
  data.pid = Player().Pid;
  return data;
}

// Keeps the order of the reply. The type of the entries picks the Place overload.
template <class Rankings>
std::vector<RankData> Places(const Rankings& rankings) {
  std::vector<RankData> places;
  for (const auto& one : rankings) places.push_back(Place(one));
  return places;
}

// For lists that are shown from their last entry up. CreateRankList numbers rows from the front,
// so of A, B, C the entry C becomes the first row and gets place 1.
template <class Rankings>
std::vector<RankData> FromLast(const Rankings& rankings) {
  auto places = Places(rankings);
  std::ranges::reverse(places);
  return places;
}

}  // namespace

// The handlers must be in place before Opened runs, for StartInit relies on the toggle's onChanged
// to ask for the first list.
void RankUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence);
  rankForcePage->onChanged.Add({this, &RankUIForm::OnClickRankForcePage});
  rankScorePage->onChanged.Add({this, &RankUIForm::OnClickRankScorePage});
  rankFeverPage->onChanged.Add({this, &RankUIForm::OnClickRankFeverPage});
  rankComfortPage->onChanged.Add({this, &RankUIForm::OnClickRankComfortPage});
  whileAlive.Hear<Network::S2C_RANK_LIST>({this, &RankUIForm::OnMsgRankList});
  whileAlive.Hear<Network::S2C_ScoreRanking>({this, &RankUIForm::OnMsgRankScoreList});
  whileAlive.Hear<Network::S2C_GET_FEVER_RANK_LIST>({this, &RankUIForm::OnMsgGetFeverRankList});
  whileAlive.Hear<Network::S2C_COMFORT_RANKING>({this, &RankUIForm::OnMsgGetComfortRankList});
  whileAlive.Hear<Network::S2C_VISIT_RANK_PLAYER>({this, &RankUIForm::OnMsgVisit});
  whileAlive.Hear<Network::S2C_VisitScores>({this, &RankUIForm::OnMsgVisitScore});
  whileAlive.Hear<Network::S2C_VISIT_COMFORT>({this, &RankUIForm::OnMsgVisitComfort});
  rankDetailText->text = Control::PrivilegeHelper::Describe("rank");
}

void RankUIForm::Shown() {
  HOTFIX(this);
  // The board is read when the message arrives, so the page open at that moment is asked for
  // again. This goes round UpdateUI, and an open panel stays open.
  for (const char* change : {SysDefine::MSG_NEW_DAY, SysDefine::MSG_CAUGHT_UP})
    whileShown.Hear(change, [this](const auto&...) { SendBoard(currentRankType, this); });
}

void RankUIForm::Opened() {
  HOTFIX(this);
  StartInit();
}

void RankUIForm::StartInit() {
  HOTFIX(this);
  // A toggle that is on already has no change to report, so its handler is called directly.
  // Otherwise switching it on leads to the same handler.
  if (rankComfortPage->IsOn())
    OnClickRankComfortPage(true);
  else
    rankComfortPage->SetOn(true);
}

// The page that is left reports a change too, with false. Ignoring that keeps a switch of pages to
// one request; the other three handlers do the same.
void RankUIForm::OnClickRankForcePage(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateUI(RankType::Force);
}

void RankUIForm::OnClickRankScorePage(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateUI(RankType::Score);
}

void RankUIForm::OnClickRankFeverPage(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateUI(RankType::Fever);
}

void RankUIForm::OnClickRankComfortPage(bool isOn) {
  HOTFIX(this, isOn);
  if (isOn) UpdateUI(RankType::Comfort);
}

// The type is stored before the request is sent, or IsAwaited would turn the reply away. The rows
// of the board before stay until the new list arrives.
void RankUIForm::UpdateUI(RankType type) {
  HOTFIX(this, type);
  currentRankType = type;
  HideDetail();
  HideReward();
  SendBoard(type, this);
}

// The boards.

void RankUIForm::SendBoard(RankType type, Engine::Object* sender) {
  HOTFIX(this, type, sender);
  switch (type) {
    case RankType::Force:
      return SendRankList(sender);
    case RankType::Score:
      return SendRankScoreList(sender);
    case RankType::Fever:
      return SendFeverRankList(sender);
    case RankType::Comfort:
      return SendComfortRankList(sender);
  }
}

void RankUIForm::SendRankList(Engine::Object* sender) {
  HOTFIX(this, sender);
  Requests::Send(Network::C2S_GET_RANK_LIST{Player().Pid, static_cast<std::int32_t>(currentRankType)},
                 sender);
}

void RankUIForm::SendRankScoreList(Engine::Object* sender) {
  HOTFIX(this, sender);
  Requests::Send(Network::C2S_ScoreRanking{Player().Pid}, sender);
}

void RankUIForm::SendFeverRankList(Engine::Object* sender) {
  HOTFIX(this, sender);
  Requests::Send(Network::C2S_GET_FEVER_RANK_LIST{Player().Pid}, sender);
}

void RankUIForm::SendComfortRankList(Engine::Object* sender) {
  HOTFIX(this, sender);
  Requests::Send(Network::C2S_COMFORT_RANKING{Player().Pid}, sender);
}

// Both tests are needed. The first drops a late reply for a page that has been left, the second a
// reply to a request that was not this form's own.
bool RankUIForm::IsAwaited(RankType type) const {
  HOTFIX_RETURN(bool, this, type);
  return type == currentRankType && Requests::IsAnswerTo(*this);
}

void RankUIForm::OnMsgRankList(const std::string& message) {
  HOTFIX(this, message);
  if (!IsAwaited(RankType::Force)) return;
  const auto reply = Network::Read<Network::S2C_RANK_LIST>(message);
  // The entries are already in the order of display, so they are not turned round as on the other
  // boards. A failed reply leaves the rows as they were.
  if (Network::Succeeded(reply))
    CreateRankList(Own(reply->UserRanking), Places(reply->RankList), reply->VisitNum > 0, true);
}

void RankUIForm::OnMsgRankScoreList(const std::string& message) {
  HOTFIX(this, message);
  if (!IsAwaited(RankType::Score)) return;
  const auto reply = Network::ReadOrTip<Network::S2C_ScoreRanking>(message);
  if (!reply) return;
  // The list may be missing from the reply. An empty one is shown then, which still clears the old
  // rows and updates the player's own line.
  const auto places = reply->rankings ? FromLast(*reply->rankings) : std::vector<RankData>();
  CreateRankList(Own(reply->myranking), places, reply->visitNum > 0, true);
}

void RankUIForm::OnMsgGetFeverRankList(const std::string& message) {
  HOTFIX(this, message);
  if (!IsAwaited(RankType::Fever)) return;
  const auto reply = Network::Read<Network::S2C_GET_FEVER_RANK_LIST>(message);
  // This board has no present. With both flags false, neither the visit button nor the visited
  // mark appears.
  if (Network::Succeeded(reply))
    CreateRankList(Own(reply->userRank), FromLast(reply->rankList), false, false);
}

void RankUIForm::OnMsgGetComfortRankList(const std::string& message) {
  HOTFIX(this, message);
  if (!IsAwaited(RankType::Comfort)) return;
  const auto reply = Network::Read<Network::S2C_COMFORT_RANKING>(message);
  if (Network::Succeeded(reply))
    CreateRankList(Own(reply->myranking), FromLast(reply->rankings), reply->visitNum > 0, true);
}

// Rebuilds the whole board from one reply: title, rows, the player's own line and the state of the
// present. The own line is filled even when the player is not among the rows.
void RankUIForm::CreateRankList(const RankData& own, const std::vector<RankData>& shown, bool canVisit,
                                bool showVisit) {
  HOTFIX(this, own, shown, canVisit, showVisit);
  const auto texts = SysHelper::GetLanguage();
  // Indexed by RankType, as are the patterns below, so both must follow the order of the enum.
  // Fever is 2, for example, and takes language3120 here and language3121 there.
  const std::string heads[] = {texts->language3102, texts->language1608, texts->language3120,
                               texts->language3124};
  titleRankValueText->text = heads[static_cast<std::size_t>(currentRankType)];
  rankInfoList.Clear();
  // This text stands unless a row below carries the player's pid and replaces it with the place.
  userRankText->text = texts->language3103;
  std::int32_t place = 0;
  for (const auto& data : shown) {
    auto& row = rankInfoList.Add();
    // The place is counted up before use, so the first row gets 1. It comes from the position in
    // the list alone, and equal values still get different places.
    row.Load(data, ++place);
    row.onTap = {this, &RankUIForm::OnClickRank};
    if (data.pid == own.pid) userRankText->text = std::to_string(place);
  }
  const std::string patterns[] = {texts->language3104, texts->language3119, texts->language3121,
                                  texts->language3123};
  userNameText->text = own.userName + "：";
  userRankValueText->text = Engine::Format(patterns[static_cast<std::size_t>(currentRankType)], own.value);
  ChangVisitBtn(canVisit, showVisit);
}

void RankUIForm::OnClickRank(std::int32_t pid) {
  HOTFIX(this, pid);
  // The form is opened by name only, so the pid has to be on the blackboard before it opens.
  Global::BlackBoard::Instance().catUserPid = pid;
  OpenUIForm(SysDefine::UI_PRE_USER_INFO_DETAIL_UIFORM);
}

// The present.

void RankUIForm::OnClickVisit() {
  HOTFIX(this);
  // Only asks for the present. Nothing changes on the page until the reply has reached TakeVisit.
  switch (currentRankType) {
    case RankType::Force:
      Requests::SendOnce(Network::C2S_VISIT_RANK_PLAYER{Player().Pid});
      break;
    case RankType::Score:
      Requests::SendOnce(Network::C2S_VisitScores{Player().Pid});
      break;
    case RankType::Comfort:
      Requests::SendOnce(Network::C2S_VISIT_COMFORT{Player().Pid});
      break;
    // No present to ask for. The case keeps the switch complete.
    case RankType::Fever:
      break;
  }
}

// Unlike the lists, replies to a visit skip IsAwaited: the reward is due even when the player has
// turned to another page. Each handler therefore names its own board.
void RankUIForm::OnMsgVisit(const std::string& message) {
  HOTFIX(this, message);
  TakeVisit(RankType::Force, Network::Succeeded(Network::Read<Network::S2C_VISIT_RANK_PLAYER>(message)));
}

void RankUIForm::OnMsgVisitScore(const std::string& message) {
  HOTFIX(this, message);
  TakeVisit(RankType::Score, Network::Succeeded(Network::Read<Network::S2C_VisitScores>(message)));
}

void RankUIForm::OnMsgVisitComfort(const std::string& message) {
  HOTFIX(this, message);
  TakeVisit(RankType::Comfort, Network::Succeeded(Network::Read<Network::S2C_VISIT_COMFORT>(message)));
}

/// The hub hears of the list that is asked for again, and takes its dot away.
void RankUIForm::TakeVisit(RankType type, bool hasSucceeded) {
  HOTFIX(this, type, hasSucceeded);
  // A failure only shows a tip. The button stays as it is, and the player can try again.
  if (!hasSucceeded) return Network::TipFailure();
  ShowVisitReward();
  // The button belongs to the page on show. If the player has gone from Score to Fever meanwhile,
  // the reward is still granted, but the Fever page must not get a visited mark.
  if (type == currentRankType) ChangVisitBtn(false, true);
  // Sent without a sender, so it doesn't count as a request of this form.
  SendBoard(type, nullptr);
  SendMessage(SysDefine::MSG_RANK_VISIT);
}

void RankUIForm::ChangVisitBtn(bool canVisit, bool showVisit) {
  HOTFIX(this, canVisit, showVisit);
  // At most one of the two is active: with showVisit, canVisit chooses between the button and the
  // mark, and without it both are hidden.
  rankVisitBtn->GetNode().SetActive(canVisit && showVisit);
  rankVisitedBtn->SetActive(!canVisit && showVisit);
}

void RankUIForm::ShowVisitReward() {
  HOTFIX(this);
  const auto reward = Model::Settings(SysDefine::TABLE_RANK_VISIT_REWARD);
  // The first two numbers of the setting make up one reward. A shorter setting grants nothing, and
  // the check keeps the indexes within range.
  if (reward.size() > 1) Control::RewardHelper::Grant({{reward[0], reward[1]}});
}

// The rules.

void RankUIForm::OnClickDetail() {
  HOTFIX(this);
  rankDetailPanel->SetActive(true);
}

void RankUIForm::HideDetail() {
  HOTFIX(this);
  rankDetailPanel->SetActive(false);
}

void RankUIForm::HideReward() {
  HOTFIX(this);
  rankVisitRewardPanel->SetActive(false);
}

}  // namespace View
