#include "game/premises/buildings/BuildingDetailUIForm.hpp"

#include <algorithm>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Toggle.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::BuildingState;
using Model::Player;
using Model::Row;
using Network::Requests;

void BuildingDetailUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  whileAlive.Hear<Network::S2C_AccelerateBuild>({this, &BuildingDetailUIForm::OnMsgAccelerateBuild});
}

void BuildingDetailUIForm::Shown() {
  HOTFIX(this);
  for (const char* key : {SysDefine::MSG_COMPLETED_BUILDING, SysDefine::MSG_FINISH_SET_BUILDING,
                          SysDefine::MSG_FINSIH_UPGRADE_BUILDING})
    whileShown.Hear(key, {this, &BuildingDetailUIForm::OnMsgBuildingChanged});
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &BuildingDetailUIForm::UpdateUI});
}

void BuildingDetailUIForm::Opened() {
  HOTFIX(this);
  currentBuildingData = std::exchange(Global::BlackBoard::Instance().currentBuildingData, nullptr);
  settingPanel->SetActive(false);
  useItemPanel->SetActive(false);
  if (!currentBuildingData) return CloseUIForm();
  UpdateUI();
}

void BuildingDetailUIForm::UpdateUI() {
  HOTFIX(this);
  infoBuilding->Load(currentBuildingData);
  upgradeBtn->GetNode().SetActive(currentBuildingData->nextLevelData != nullptr);
  upgradeMaxBtn->SetActive(!currentBuildingData->nextLevelData);
  EachSecond({this, &BuildingDetailUIForm::ShowProgress});
}

bool BuildingDetailUIForm::ShowProgress() {
  HOTFIX_RETURN(bool, this);
  auto& building = *currentBuildingData;
  const bool isInWork =
      building.state == BuildingState::InWork && Player().Timestamp() < building.completeTime;
  if (building.state == BuildingState::InWork && !isInWork) building.state = BuildingState::Finish;
  infoBuilding->UpdateUI();
  if (!isInWork) useItemPanel->SetActive(false);
  return isInWork;
}

void BuildingDetailUIForm::OnMsgBuildingChanged(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  const auto building = kv ? kv->Values.As<std::shared_ptr<Model::BuildingData>>() : nullptr;
  if (!building || !currentBuildingData) return;
  if (building->staticData->type != currentBuildingData->staticData->type) return;
  currentBuildingData = building;
  settingPanel->SetActive(false);
  UpdateUI();
}

void BuildingDetailUIForm::OnClickUpgrade() {
  HOTFIX(this);
  Global::BlackBoard::Instance().currentBuildingData = currentBuildingData;
  OpenUIForm(SysDefine::UI_PRE_BUILDING_UPGRADE_UIFORM);
}

void BuildingDetailUIForm::OnClickReceive() {
  HOTFIX(this);
  if (currentBuildingData->state == BuildingState::Finish)
    Requests::SendOnce(Network::C2S_CompleteProduction{Player().Pid, currentBuildingData->staticData->id});
}

// Who is to work there.

void BuildingDetailUIForm::OnClickSet() {
  HOTFIX(this);
  settingPanel->SetActive(true);
  infoCardList.Clear();
  const auto work = Control::ManageHelper::GetCardWorkMap();
  std::vector<std::int32_t> cards;
  for (const auto& card : Player().OwnedCards()) cards.push_back(card.cardId);
  std::ranges::sort(cards, {}, [&](std::int32_t id) { return std::pair(work.contains(id), id); });
  for (const auto id : cards) {
    auto row = Row<Model::ICard>(id);
    if (!row) continue;
    auto& cell = infoCardList.Add();
    cell.RestInfo();
    cell.selectOffCallBack = nullptr;
    cell.selectToggle->SetOn(false);
    cell.ShowSelected(false);
    cell.Load(std::make_shared<Model::CardData>(Model::CardData{.staticData = std::move(row)}));
    cell.SetToggleGroup(cardToggleGroup);
    cell.selectCallBack = {this, &BuildingDetailUIForm::ShowChosen};
    cell.selectOffCallBack = {this, &BuildingDetailUIForm::ShowChosen};
  }
  ShowChosen();
}

Engine::Ref<InfoCard> BuildingDetailUIForm::GetChosen() const {
  HOTFIX_RETURN(Engine::Ref<InfoCard>, this);
  for (const auto& cell : infoCardList.rows)
    if (cell->selectToggle->IsOn()) return cell;
  return nullptr;
}

void BuildingDetailUIForm::ShowChosen() {
  HOTFIX(this);
  const auto chosen = GetChosen();
  selcetInfoCard->GetNode().SetActive(chosen != nullptr);
  if (chosen) selcetInfoCard->Load(chosen->data);
}

void BuildingDetailUIForm::OnClickSettingConfirm() {
  HOTFIX(this);
  const auto chosen = GetChosen();
  if (!chosen) return;
  const auto id = chosen->data->staticData->id;
  const auto texts = SysHelper::GetLanguage();
  const auto work = Control::ManageHelper::GetCardWorkMap();
  if (const auto* post = work.Find(id))
    return SysHelper::Tips(*post == Post::inBuilding ? texts->language4704 : texts->language4703);
  Requests::SendOnce(Network::C2S_SetBuildingCard{Player().Pid, currentBuildingData->staticData->id, id});
}

void BuildingDetailUIForm::OnClickSettingExit() {
  HOTFIX(this);
  settingPanel->SetActive(false);
}

// What makes it go faster.

void BuildingDetailUIForm::OnClickUseItem() {
  HOTFIX(this);
  useItemPanel->SetActive(true);
  itemInfoList.Clear();
  for (const auto& item : SysDefine::buildingSpeedUpList) {
    auto& cell = itemInfoList.Add();
    cell.Load(std::make_shared<Model::ItemData>(item, SysHelper::GetAppointPropNum(item->id)));
    cell.SetToggleGroup(itemToggleGroup);
    cell.selectToggele->SetOn(false);
  }
}

void BuildingDetailUIForm::OnClickUseItemConfirm() {
  HOTFIX(this);
  for (const auto& cell : itemInfoList.rows) {
    if (!cell->selectToggele->IsOn()) continue;
    if (cell->data->itemValue < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language4705);
    Requests::SendOnce(Network::C2S_AccelerateBuild{Player().Pid, currentBuildingData->staticData->id,
                                                    cell->data->staticData->id});
    return;
  }
}

void BuildingDetailUIForm::OnMsgAccelerateBuild(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_AccelerateBuild>();
  if (!Network::ReadOrTip<Network::S2C_AccelerateBuild>(message) || !request) return;
  const auto item = Row<Model::IItem>(request->itemId);
  const auto row = Row<Model::IBuilding>(request->id);
  const auto* building = row ? Player().buildInfoMap.Find(row->type) : nullptr;
  if (!item || !building) return;
  SysHelper::SetAppointPropNum(item->id, -1);
  SysHelper::Tips(Engine::Format(SysHelper::GetLanguage()->language4706, item->value / 60));
  (*building)->completeTime -= item->value;
  if (Player().Timestamp() >= (*building)->completeTime) (*building)->state = BuildingState::Finish;
  for (const auto& cell : itemInfoList.rows) {
    cell->data->itemValue = SysHelper::GetAppointPropNum(cell->data->staticData->id);
    cell->UpdateUI();
  }
  if ((*building)->state == BuildingState::Finish) useItemPanel->SetActive(false);
  infoBuilding->UpdateUI();
  SendMessage(SysDefine::MSG_USE_ITEM_BUILDING, {}, *building);
}

void BuildingDetailUIForm::OnClickUseItemExit() {
  HOTFIX(this);
  useItemPanel->SetActive(false);
}

}  // namespace View
