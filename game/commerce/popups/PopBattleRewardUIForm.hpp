#pragma once
#include "game/commerce/popups/RewardsUIForm.hpp"

namespace View {

/// Shows the rewards of a battle, a draw or a purchase, from SysDefine's `dicRewardProp`.
class PopBattleRewardUIForm : public RewardsUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  void IniReward();

  Bound<> _Empty_DetailsContent;
  UIFW::RowList<InfoItem> rewards{itemModule, _Empty_DetailsContent};
  Bound<Engine::Button> btn_define{this, &PopBattleRewardUIForm::OnClickExit};
};

}  // namespace View
