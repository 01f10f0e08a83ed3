#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/adventure/arena/InfoArenaEnemy.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/PlaceMusic.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Network {
struct S2C_ARENA_BATTLE;
struct S2C_GET_ARENA_INFO;
}  // namespace Network

namespace View {

/// The arena at the bridge. One climbs its ladder from opponent to opponent; at the top, places count.
class ArenaUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  using Enemy = std::shared_ptr<Model::ArenaEnemyData>;

  // What the player does, and what the server answers.
  void SendGetArenaInfoRequest();
  void SendRefreshArenaListRequest(bool isManual);
  void SendArenaBattleRequest(const Model::ArenaEnemyData& enemy);
  void OnMsgGetArenaInfoRequest(const std::string& message);
  void OnMsgRefreshArenaListRequest(const std::string& message);
  void OnMsgArenaBattleRequest(const std::string& message);
  void TakeResult(const Network::S2C_ARENA_BATTLE& reply);
  void OnMsgLineupAttributes(const std::string& message);
  void OnMsgBattleFinish();
  void OnClickRefreshEnemy();
  void OnClickBattle(const Enemy& enemy);
  void OnClickCat(const Enemy& enemy);
  void OnClickShop();
  void OnClickRank();
  void OnClickReplay();
  void OnClickTeam();
  void OnClickSkill();
  void OnClickDetail();
  void OnClickDetailExit();

  // What is shown: ArenaUIFormShow.cpp.
  static bool CheckStageMax();
  static std::int32_t ChallengeType();
  static Enemy GetArenaEnemyData(std::int32_t enemyId, Model::EnemyType enemyType, const std::string& icon,
                                 const std::string& name, std::int32_t combat, std::int32_t campId,
                                 std::int32_t warrior, std::int32_t king, std::int32_t wisdom);
  static std::int32_t PlaceOf(std::int32_t pid, const std::vector<std::int32_t>& rankList);
  void TakeOpponents(const Network::S2C_GET_ARENA_INFO& reply);
  void UpdateInfo();
  void UpdateStage();
  void UpdateEnemyUI();
  void LoadEnemy(InfoArenaEnemy& row, const Enemy& enemy);
  void UpdateUserRank(std::int32_t rank);
  void UpdateArenaCoin();
  void UpdateArenaColdTime();
  void UpdateArenaEndTime();
  bool TickArenaEndTime();

  std::int32_t arenaEndTime = 0, challengeColdEndTime = 0;  // Unix seconds
  std::int32_t stageStar = 0, challengeCount = 0, refreshCount = 0;
  std::int32_t userRank = -1;                        // none on the ladder
  Enemy stageEnemyData;                              // on the ladder
  std::vector<Enemy> enemiesData;                    // at the top
  Control::RewardHelper::Rewards arenaBattleReward;  // shown once the fight has been watched
  Global::PlaceMusic music;

  Bound<Engine::Image> stageIcon;
  Bound<Engine::Label> challengeCountText, arenaTimeText, arenaCoinText, titleStageText, stageText,
      arenaDetailText, ownCombatText, userRankText, refreshCountText, challengeColdTimeText,
      challengeColdTimeText2;
  Bound<> starPanel, rankPanel, enemiesPanel, challengeColdTimeRoot, challengeColdTimeRoot2, arenaDetailPanel;
  Bound<> starModule, starRoot, enemyModule, enemiesRoot;
  UIFW::RowList<> infoStars{starModule, starRoot};
  UIFW::RowList<InfoArenaEnemy> infoArenaEnemies{enemyModule, enemiesRoot};
  Bound<InfoArenaEnemy> enemyStagePanel;
  Bound<Engine::Button> refreshEnemyBtn{this, &ArenaUIForm::OnClickRefreshEnemy};
  Bound<Engine::Button> shopBtn{this, &ArenaUIForm::OnClickShop}, rankBtn{this, &ArenaUIForm::OnClickRank};
  Bound<Engine::Button> replayBtn{this, &ArenaUIForm::OnClickReplay},
      teamBtn{this, &ArenaUIForm::OnClickTeam};
  Bound<Engine::Button> skillBtn{this, &ArenaUIForm::OnClickSkill};
  Bound<Engine::Button> arenaDetailBtn{this, &ArenaUIForm::OnClickDetail};
  Bound<Engine::Button> arenaDetailExitBtn{this, &ArenaUIForm::OnClickDetailExit};
};

}  // namespace View
