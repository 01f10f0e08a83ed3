#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "game/adventure/arena/InfoArenaReplay.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The latest fights of the arena, to be watched again.
class ArenaReplayUIForm : public UIFW::BaseUIForm {
 public:
  /// Fills in the places before and after a fight; `rankList` is the list before it, as "[7,3,9]" or "7,3,9".
  static void FindRanks(Model::ArenaReplayData& replay, std::string_view rankList);

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnMsgGetArenaReplayListRequest(const std::string& message);
  void SendCatArenaReplace(std::int32_t replayId);
  void UpdateMyReplayUI(bool showsAll);
  void OnClickUserReplay();
  void OnClickUserReplayExit();

  Bound<> arenaReplayModule, replayRoot, userReplayPanel, empty;
  UIFW::RowList<InfoArenaReplay> infoArenaReplays{arenaReplayModule, replayRoot};
  Bound<Engine::Button> userReplayBtn{this, &ArenaReplayUIForm::OnClickUserReplay};
  Bound<Engine::Button> userReplayExitBtn{this, &ArenaReplayUIForm::OnClickUserReplayExit};
};

}  // namespace View
