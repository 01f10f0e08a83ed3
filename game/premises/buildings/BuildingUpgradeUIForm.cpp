#include "game/premises/buildings/BuildingUpgradeUIForm.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingHelper.hpp"

namespace View {

using Control::BuildingHelper;
using Global::SysDefine;
using Global::SysHelper;
using Model::BuildingState;
using Model::Config;
using Model::Player;
using Model::Row;

void BuildingUpgradeUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  whileAlive.Hear(SysDefine::MSG_CAUGHT_UP, {this, &BuildingUpgradeUIForm::UpdateUI});
  whileAlive.Hear<Network::S2C_BuildingLvUp>({this, &BuildingUpgradeUIForm::OnMsgBuildingLvUp});
}

void BuildingUpgradeUIForm::Opened() {
  HOTFIX(this);
  currentBuildingData = std::exchange(Global::BlackBoard::Instance().currentBuildingData, nullptr);
  UpdateUI();
}

void BuildingUpgradeUIForm::UpdateUI() {
  HOTFIX(this);
  if (!currentBuildingData || !currentBuildingData->nextLevelData) return;
  const auto texts = SysHelper::GetLanguage();
  const auto& next = currentBuildingData->nextLevelData;
  const bool isLocked = currentBuildingData->state == BuildingState::Lock;
  upgradeText->text = isLocked ? texts->language4708 : texts->language1014;
  lockBlock->SetActive(isLocked);
  upgradeBlock->SetActive(!isLocked);
  infoBuilding->Load(next);
  if (isLocked) {
    lockBuilding->Load(next);
  } else {
    currentBuilding->Load(currentBuildingData);
    nextBuilding->Load(next);
  }
  costInfoList.Clear();
  for (const auto& cost : next->costList) costInfoList.Add().Show(cost->staticData->id, cost->itemValue);
}

void BuildingUpgradeUIForm::OnClickUpgrade() {
  HOTFIX(this);
  const auto next = currentBuildingData ? currentBuildingData->nextLevelData : nullptr;
  if (!next) return CloseUIForm();
  if (!Player().isUnlockBulding) return SysHelper::Tips(SysHelper::GetLanguage()->language1013);
  if (Player().Level < next->staticData->condition)
    return SysHelper::Tips(SysHelper::GetLanguage()->language4707);
  for (const auto& cost : next->costList)
    if (!Control::CostHelper::CheckCost(this, cost->staticData->id, cost->itemValue)) return;
  Network::Requests::SendOnce(Network::C2S_BuildingLvUp{Player().Pid, currentBuildingData->staticData->id});
}

void BuildingUpgradeUIForm::OnMsgBuildingLvUp(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Network::Requests::Answered<Network::C2S_BuildingLvUp>();
  if (!Network::ReadOrTip<Network::S2C_BuildingLvUp>(message) || !request) return;
  const auto row = Row<Model::IBuilding>(request->id);
  const auto* found = row ? Player().buildInfoMap.Find(row->type) : nullptr;
  if (!found || !(*found)->nextLevelData) return;
  const auto building = *found;
  const bool wasLocked = building->state == BuildingState::Lock;
  const auto raised = BuildingHelper::CreateBuildingData(Config(), building->nextLevelData->staticData->id,
                                                         building->completeTime,
                                                         building->card ? building->card->staticData->id : 0);
  if (!raised) return;
  *building = std::move(*raised);  // open forms hold it
  SysHelper::Tips(SysHelper::GetLanguage(wasLocked ? 4720 : 118));
  Network::Net_Helps::SendMsgBackpack();
  if (currentBuildingData == building) {
    if (building->nextLevelData && !wasLocked) {
      UpdateUI();
    } else if (GetActiveSelf()) {
      CloseUIForm();
    }
  }
  SendMessage(SysDefine::MSG_FINSIH_UPGRADE_BUILDING, {}, building);
}

}  // namespace View
