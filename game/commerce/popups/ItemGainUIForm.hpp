#pragma once
#include "game/commerce/popups/RewardsUIForm.hpp"

namespace View {

/// Shows what a feature has just granted, from the board's `itemRewards`.
class ItemGainUIForm : public RewardsUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void OnClickExit() override;

 private:
  void UpdateUI();
  void OnClickConfirm();

  Bound<> itemRoot;
  UIFW::RowList<InfoItem> rewards{itemModule, itemRoot};
  Bound<Engine::Button> confirmBtn{this, &ItemGainUIForm::OnClickConfirm};
  Engine::Delegate<void()> itemGainCallBack;
};

}  // namespace View
