#include "game/adventure/arena/ArenaRankUIForm.hpp"

#include <vector>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IArenaRank.hpp"
#include "game/model/rows/IArenaStage.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Arena.hpp"

namespace View {

using Global::SysHelper;

namespace {

/// A line for each reward: what it is for, and what it is.
void AddLine(Engine::Label& names, Engine::Label& rewards, const std::string& name,
             const std::vector<std::int32_t>& award) {
  const auto item = award.size() < 2 ? nullptr : Model::Row<Model::IItem>(award[0]);
  names.text += name + "\n";
  rewards.text += (item ? item->name + "x" + std::to_string(award[1]) : "") + "\n";
}

}  // namespace

void ArenaRankUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp);
  whileAlive.Hear<Network::S2C_GET_ARENARANK_LIST>({this, &ArenaRankUIForm::OnMsgGetArenaRankList});
  CreateRewardDescription();
}

void ArenaRankUIForm::Opened() {
  HOTFIX(this);
  OnClickExitReward();
  Network::Requests::Send(Network::C2S_GET_ARENARANK_LIST{});
}

void ArenaRankUIForm::OnMsgGetArenaRankList(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_GET_ARENARANK_LIST>(message);
  if (!reply) return;
  const auto& texts = *SysHelper::GetLanguage();
  userRankText->text = texts.language1502;
  infoRanks.Clear();
  for (const auto& entry : reply->RankList) {
    auto place = std::make_shared<Model::RankData>();
    place->name = entry.Name;
    place->camp = Model::Row<Model::ICamp_affect>(entry.CampId);
    place->rank = static_cast<std::int32_t>(infoRanks.rows.size()) + 1;
    place->level = entry.Level;
    place->combat = entry.Combat;
    if (entry.Pid == Model::Player().Pid)
      userRankText->text = Engine::Format(texts.language1514, place->rank);
    infoRanks.Add().Load(place);
  }
}

void ArenaRankUIForm::CreateRewardDescription() {
  HOTFIX(this);
  for (const auto& row : Model::Rows<Model::IArenaRank>())
    AddLine(*rankDescription, *rankRewardDescription, row->name, row->award);
  std::int32_t stage = 0;
  for (const auto& row : Model::Rows<Model::IArenaStage>()) {
    if (row->stage == stage) continue;
    stage = row->stage;
    AddLine(*stageDescription, *stageRewardDescription, row->stage_name, row->award);
  }
}

void ArenaRankUIForm::OnClickReward() {
  HOTFIX(this);
  rewardPanelRoot->SetActive(true);
}

void ArenaRankUIForm::OnClickExitReward() {
  HOTFIX(this);
  rewardPanelRoot->SetActive(false);
}

}  // namespace View
