#include <algorithm>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/arena/ArenaReplayData.hpp"
#include "game/adventure/arena/ArenaUIForm.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IArenaStage.hpp"
#include "game/model/rows/ICamp_affect.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonster.hpp"
#include "game/network/records/Arena.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;
using UIFW::UIHelps;

// Opponents.

/// At the top of the ladder wins aren't counted.
bool ArenaUIForm::CheckStageMax() {
  HOTFIX_RETURN(bool);
  const auto& stage = Player().ArenaStage;
  return stage && stage->star == 0;
}

std::int32_t ArenaUIForm::ChallengeType() {
  HOTFIX_RETURN(std::int32_t);
  return CheckStageMax() ? 2 : 1;
}

std::int32_t ArenaUIForm::PlaceOf(std::int32_t pid, const std::vector<std::int32_t>& rankList) {
  HOTFIX_RETURN(std::int32_t, pid, rankList);
  const auto found = std::ranges::find(rankList, pid);
  return found == rankList.end() ? Model::ArenaReplayData::UNRANKED
                                 : static_cast<std::int32_t>(found - rankList.begin()) + 1;
}

ArenaUIForm::Enemy ArenaUIForm::GetArenaEnemyData(std::int32_t enemyId, Model::EnemyType enemyType,
                                                  const std::string& icon, const std::string& name,
                                                  std::int32_t combat, std::int32_t campId,
                                                  std::int32_t warrior, std::int32_t king,
                                                  std::int32_t wisdom) {
  HOTFIX_RETURN(Enemy, enemyId, enemyType, icon, name, combat, campId, warrior, king, wisdom);
  auto enemy = std::make_shared<Model::ArenaEnemyData>();
  enemy->enemyId = enemyId;
  enemy->enemyType = enemyType;
  enemy->combat = combat;
  if (enemyType == Model::EnemyType::Player) {
    const auto camp = Model::Row<Model::ICamp_affect>(campId);
    enemy->icon = icon;
    enemy->name = name;
    enemy->campName = camp ? camp->name : SysHelper::GetLanguage()->language1510;
    enemy->warrior = warrior;
    enemy->king = king;
    enemy->wisdom = wisdom;
  } else if (const auto monster = Model::Row<Model::IMonster>(enemyId)) {
    enemy->icon = monster->icon;
    enemy->name = monster->monster_name;
    enemy->campName = monster->camp;
    enemy->warrior = monster->warrior;
    enemy->king = monster->king;
    enemy->wisdom = monster->wisdom;
  }
  return enemy;
}

void ArenaUIForm::TakeOpponents(const Network::S2C_GET_ARENA_INFO& reply) {
  HOTFIX(this, reply);
  if (!CheckStageMax()) {
    if (const auto& enemy = reply.Enemy)
      stageEnemyData = GetArenaEnemyData(enemy->EnemyId, static_cast<Model::EnemyType>(enemy->EnemyType),
                                         enemy->HeadIcon, enemy->Name, enemy->Combat, enemy->CampId,
                                         enemy->Warrior, enemy->King, enemy->Wisdom);
    return;
  }
  userRank = PlaceOf(Player().Pid, reply.RankList);
  enemiesData.clear();
  for (const auto& other : reply.Enemies) {
    const auto& enemy = enemiesData.emplace_back(GetArenaEnemyData(
        other.Pid, Model::EnemyType::Player, other.HeadIcon, other.Name, other.Combat, 0, 0, 0, 0));
    enemy->rank = PlaceOf(other.Pid, reply.RankList);
    if (enemy->rank == Model::ArenaReplayData::UNRANKED)
      Global::Debugger::Log("排名列表数据异常 不存在pid:" + std::to_string(other.Pid) + "的排名");
  }
  UpdateUserRank(userRank);
}

void ArenaUIForm::UpdateEnemyUI() {
  HOTFIX(this);
  const bool isTop = CheckStageMax();
  enemyStagePanel->GetNode().SetActive(!isTop && stageEnemyData);
  enemiesPanel->SetActive(isTop);
  if (!isTop) {
    if (stageEnemyData) LoadEnemy(*enemyStagePanel, stageEnemyData);
    return;
  }
  infoArenaEnemies.Clear();
  for (const auto& enemy : enemiesData) {
    auto& row = infoArenaEnemies.Add();
    LoadEnemy(row, enemy);
    row.ShowBattleBtn(enemy->enemyId != Player().Pid);
  }
}

void ArenaUIForm::LoadEnemy(InfoArenaEnemy& row, const Enemy& enemy) {
  HOTFIX(this, row, enemy);
  row.Load(enemy);
  row.battleCallBack = [this, enemy] { OnClickBattle(enemy); };
  row.catCallBack = [this, enemy] { OnClickCat(enemy); };
}

// The player.

void ArenaUIForm::UpdateInfo() {
  HOTFIX(this);
  const bool isTop = CheckStageMax();
  starPanel->SetActive(!isTop);
  rankPanel->SetActive(isTop);
  UpdateStage();
  UpdateArenaCoin();
  challengeCountText->text = std::to_string(challengeCount);
  refreshCountText->text = std::to_string(refreshCount);
}

void ArenaUIForm::UpdateStage() {
  HOTFIX(this);
  infoStars.Clear();
  const auto& stage = Player().ArenaStage;
  if (!stage) return;
  stageText->text = titleStageText->text = stage->name;
  UIHelps::SetIcon(*stageIcon, stage->icon);
  for (std::int32_t i = 0; i < stage->star; ++i) infoStars.Add().Find("Display")->SetActive(i < stageStar);
}

void ArenaUIForm::UpdateUserRank(std::int32_t rank) {
  HOTFIX(this, rank);
  const auto& texts = *SysHelper::GetLanguage();
  userRankText->text = rank >= Model::ArenaReplayData::UNRANKED ? texts.language1502
                                                                : Engine::Format(texts.language1504, rank);
}

void ArenaUIForm::UpdateArenaCoin() {
  HOTFIX(this);
  arenaCoinText->text = std::to_string(Player().ArenaCoin);
}

// Times.

/// Both clocks stand still once the season is over.
bool ArenaUIForm::TickArenaEndTime() {
  HOTFIX_RETURN(bool, this);
  UpdateArenaColdTime();
  UpdateArenaEndTime();
  return arenaEndTime != 0 && arenaEndTime > Player().Timestamp();
}

void ArenaUIForm::UpdateArenaColdTime() {
  HOTFIX(this);
  const auto seconds = std::max<std::int64_t>(challengeColdEndTime - Player().Timestamp(), 0);
  const auto left = UIHelps::TimeFormatConvert(static_cast<std::int32_t>(seconds), "{0:D2}:{1:D2}:{2:D2} ");
  for (const auto& text : {&*challengeColdTimeText, &*challengeColdTimeText2})
    if (seconds > 0) text->text = left;
  challengeColdTimeRoot->SetActive(seconds > 0);
  challengeColdTimeRoot2->SetActive(seconds > 0);
}

void ArenaUIForm::UpdateArenaEndTime() {
  HOTFIX(this);
  constexpr std::int64_t day = 86400;
  const auto seconds = std::max<std::int64_t>(arenaEndTime - Player().Timestamp(), 0);
  arenaTimeText->text = UIHelps::TimeFormatConvert(static_cast<std::int32_t>(seconds),
                                                   SysHelper::GetLanguage(seconds < day ? 1552 : 1505));
}

}  // namespace View
