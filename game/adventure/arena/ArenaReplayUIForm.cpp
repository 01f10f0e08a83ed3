#include "game/adventure/arena/ArenaReplayUIForm.hpp"

#include <algorithm>
#include <charconv>

#include "engine/reflect/Hotfix.hpp"
#include "engine/ui/Button.hpp"

#include "game/model/Player.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Arena.hpp"

namespace View {

using Model::ArenaReplayData;
using Model::Player;
using Network::Requests;

namespace {

std::shared_ptr<ArenaReplayData> Replay(const Network::S2C_GET_ARENA_REPLAY_LIST_ReplayData& entry) {
  auto replay = std::make_shared<ArenaReplayData>();
  replay->replayId = entry.ReplayId;
  replay->timestamp = entry.Timestamp;
  replay->battleResult = static_cast<Model::BattleResult>(entry.BattleResult);
  replay->leftPid = entry.LeftPid;
  replay->leftName = entry.LeftPlayerName;
  replay->rightPid = entry.RightPid;
  replay->rightName = entry.RightPlayerName;
  return replay;
}

}  // namespace

void ArenaReplayUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<Network::S2C_GET_ARENA_REPLAY_LIST>(
      {this, &ArenaReplayUIForm::OnMsgGetArenaReplayListRequest});
}

void ArenaReplayUIForm::Opened() {
  HOTFIX(this);
  OnClickUserReplayExit();
  Requests::Send(Network::C2S_GET_ARENA_REPLAY_LIST{});
}

void ArenaReplayUIForm::OnMsgGetArenaReplayListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_ARENA_REPLAY_LIST>(message);
  if (!reply) return;
  infoArenaReplays.Clear();
  for (const auto& entry : reply->ReplayList) {
    const auto replay = Replay(entry);
    FindRanks(*replay, std::string_view(entry.RankListStr));
    auto& row = infoArenaReplays.Add();
    row.Load(replay);
    row.catCallBack = [this, id = entry.ReplayId] { SendCatArenaReplace(id); };
  }
  empty->SetActive(reply->ReplayList.empty());
}

/// Only who has won takes a place: that of the other, who moves down.
void ArenaReplayUIForm::FindRanks(ArenaReplayData& replay, std::string_view rankList) {
  HOTFIX(replay, rankList);
  replay.leftBeforeRank = replay.leftRank = replay.rightBeforeRank = replay.rightRank =
      ArenaReplayData::UNRANKED;
  if (replay.battleResult != Model::BattleResult::Win) return;
  std::int32_t place = 0;
  while (!rankList.empty()) {
    const auto piece = rankList.substr(0, rankList.find_first_of(",[]"));
    rankList.remove_prefix(std::min(piece.size() + 1, rankList.size()));
    const auto digits = piece.substr(std::min(piece.find_first_not_of(' '), piece.size()));
    std::int32_t pid = 0;
    if (std::from_chars(digits.data(), digits.data() + digits.size(), pid).ec != std::errc()) continue;
    ++place;
    if (pid == replay.leftPid) {
      replay.leftBeforeRank = place;
    } else if (pid == replay.rightPid) {
      replay.rightBeforeRank = place;
    }
  }
  const bool stoodHigher =
      replay.leftBeforeRank < std::min(ArenaReplayData::UNRANKED, replay.rightBeforeRank);
  replay.leftRank = stoodHigher ? replay.leftBeforeRank : replay.rightBeforeRank;
  replay.rightRank = replay.rightBeforeRank + (stoodHigher ? 0 : 1);
}

/// The arena itself shows the fight.
void ArenaReplayUIForm::SendCatArenaReplace(std::int32_t replayId) {
  HOTFIX(this, replayId);
  Requests::SendOnce(Network::C2S_CAT_ARENA_REPLAY{replayId});
}

void ArenaReplayUIForm::UpdateMyReplayUI(bool showsAll) {
  HOTFIX(this, showsAll);
  userReplayPanel->SetActive(!showsAll);
  for (const auto& row : infoArenaReplays.rows) {
    const auto pid = Player().Pid;
    row->GetNode().SetActive(showsAll || row->data->leftPid == pid || row->data->rightPid == pid);
  }
}

void ArenaReplayUIForm::OnClickUserReplay() {
  HOTFIX(this);
  UpdateMyReplayUI(false);
}

void ArenaReplayUIForm::OnClickUserReplayExit() {
  HOTFIX(this);
  UpdateMyReplayUI(true);
}

}  // namespace View
