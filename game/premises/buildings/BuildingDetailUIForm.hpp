#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/partners/cards/InfoCard.hpp"
#include "game/premises/buildings/InfoBuilding.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// A building of the player: who works there, how long still, and what it brings.
class BuildingDetailUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void UpdateUI();
  bool ShowProgress();
  void OnClickUpgrade();
  void OnClickReceive();

  // Who is to work there.
  void OnClickSet();
  void OnClickSettingConfirm();
  void OnClickSettingExit();
  void ShowChosen();
  Engine::Ref<InfoCard> GetChosen() const;

  // What makes it go faster.
  void OnClickUseItem();
  void OnClickUseItemConfirm();
  void OnClickUseItemExit();
  void OnMsgAccelerateBuild(const std::string& message);

  void OnMsgBuildingChanged(const UIFW::Payload& kv);

  std::shared_ptr<Model::BuildingData> currentBuildingData;
  UIFW::RowList<InfoCard> infoCardList{cardModule, settingCardRoot};
  UIFW::RowList<InfoItem> itemInfoList{itemModule, itemRoot};

  Bound<InfoBuilding> infoBuilding;
  Bound<> settingPanel, settingCardRoot, cardModule, useItemPanel, itemRoot, itemModule, upgradeMaxBtn;
  Bound<Engine::ToggleGroup> cardToggleGroup, itemToggleGroup;
  Bound<InfoCard> selcetInfoCard;
  Bound<Engine::Button> blackMask{this, &BuildingDetailUIForm::OnClickExit};
  Bound<Engine::Button> upgradeBtn{this, &BuildingDetailUIForm::OnClickUpgrade};
  Bound<Engine::Button> setBtn{this, &BuildingDetailUIForm::OnClickSet};
  Bound<Engine::Button> useItemBtn{this, &BuildingDetailUIForm::OnClickUseItem};
  Bound<Engine::Button> receiveBtn{this, &BuildingDetailUIForm::OnClickReceive};
  Bound<Engine::Button> settingConfirmBtn{this, &BuildingDetailUIForm::OnClickSettingConfirm};
  Bound<Engine::Button> settingExitBtn{this, &BuildingDetailUIForm::OnClickSettingExit};
  Bound<Engine::Button> useItemConfirmBtn{this, &BuildingDetailUIForm::OnClickUseItemConfirm};
  Bound<Engine::Button> useItemExitBtn{this, &BuildingDetailUIForm::OnClickUseItemExit};
};

}  // namespace View
