#pragma once
#include "game/commerce/items/InfoCost.hpp"
#include "game/premises/buildings/InfoBuilding.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// Builds a building, or raises it.
class BuildingUpgradeUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickUpgrade();
  void OnMsgBuildingLvUp(const std::string& message);

  std::shared_ptr<Model::BuildingData> currentBuildingData;
  UIFW::RowList<InfoCost> costInfoList{itemModule, costItemRoot};
  Bound<InfoBuilding> infoBuilding, lockBuilding, currentBuilding, nextBuilding;
  Bound<> lockBlock, upgradeBlock, costItemRoot, itemModule;
  Bound<Engine::Label> upgradeText{"UpgradeBtn/Text"};
  Bound<Engine::Button> blackMask{this, &BuildingUpgradeUIForm::OnClickExit};
  Bound<Engine::Button> upgradeBtn{this, &BuildingUpgradeUIForm::OnClickUpgrade};
};

}  // namespace View
