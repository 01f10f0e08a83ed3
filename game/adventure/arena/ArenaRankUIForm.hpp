#pragma once
#include <string>

#include "game/adventure/arena/InfoArenaRank.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
}

namespace View {

/// The best of the arena, and what the season's end brings.
class ArenaRankUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnMsgGetArenaRankList(const std::string& message);
  void CreateRewardDescription();
  void OnClickReward();
  void OnClickExitReward();

  Bound<> arenaRankModule, rankRoot, rewardPanelRoot;
  UIFW::RowList<InfoArenaRank> infoRanks{arenaRankModule, rankRoot};
  Bound<Engine::Label> userRankText, rankDescription, rankRewardDescription, stageDescription,
      stageRewardDescription;
  Bound<Engine::Button> rewardBtn{this, &ArenaRankUIForm::OnClickReward};
  Bound<Engine::Button> exitRewardBtn{this, &ArenaRankUIForm::OnClickExitReward};
};

}  // namespace View
