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
  /// A new partner shows up in person.
  void ShowPartner(std::int32_t cardId);
  void OnClickConfirm();

  Bound<> itemRoot, partner;
  Bound<Engine::Image> partnerImg;
  Bound<Engine::Label> partnerName;
  UIFW::RowList<InfoItem> rewards{itemModule, itemRoot};
  Bound<Engine::Button> confirmBtn{this, &ItemGainUIForm::OnClickConfirm};
  Engine::Delegate<void()> itemGainCallBack;
};

}  // namespace View
