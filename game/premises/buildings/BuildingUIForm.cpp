#include "game/premises/buildings/BuildingUIForm.hpp"

#include <algorithm>

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IBuilding.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Premises.hpp"
#include "game/partners/cards/CardData.hpp"
#include "game/premises/buildings/BuildingArenaController.hpp"
#include "game/premises/buildings/BuildingComp.hpp"

namespace View {

using Global::SysDefine;
using Model::BuildingState;
using Model::Player;
using Model::Row;

void BuildingUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  const auto cost = Model::Settings(SysDefine::TABLE_BUILDING_UNLOCK_COST);
  if (cost.size() >= 2)
    unlockCostInfo->Load(std::make_shared<Model::ItemData>(Row<Model::IItem>(cost[0]), cost[1]));
  UIFW::UIHelps::MoveByNotch(oneKeyBtn->GetNode());
  // What the server has accepted counts, whatever is on screen by then.
  whileAlive.Hear<Network::S2C_CompleteProduction>({this, &BuildingUIForm::OnMsgCompleteProduction});
  whileAlive.Hear<Network::S2C_UnlockBuilding>({this, &BuildingUIForm::OnMsgUnlockBuilding});
  whileAlive.Hear<Network::S2C_SetBuildingCard>({this, &BuildingUIForm::OnMsgSetBuildingCard});
  whileAlive.Hear(SysDefine::MSG_FINISH_SET_BUILDING, {this, &BuildingUIForm::OnMsgFinishSetBuilding});
  whileAlive.Hear(SysDefine::MSG_USE_ITEM_BUILDING, {this, &BuildingUIForm::OnMsgUseItemBuilding});
  whileAlive.Hear(SysDefine::MSG_FINSIH_UPGRADE_BUILDING,
                  {this, &BuildingUIForm::OnMsgFinishUpgradeBuilding});
  whileAlive.Hear(SysDefine::MSG_GET_BUILDINGS, [this](const auto&...) {
    if (IsShown()) UpdateUI();
  });
}

void BuildingUIForm::Opened() {
  HOTFIX(this);
  UpdateUI();
  EachSecond({this, &BuildingUIForm::ShowProgress});
}

void BuildingUIForm::Hidden() {
  HOTFIX(this);
  oneKeySetBuildingQueue.clear();
  RemoveMap();
}

void BuildingUIForm::RemoveMap() {
  HOTFIX(this);
  buildingInfoList.Clear();
  world.Close();
  buildCompMap.clear();
}

void BuildingUIForm::UpdateUI() {
  HOTFIX(this);
  RemoveMap();
  world.Open();
  const auto buildingMap = world.Add(AssetBundleFW::AB_Define::AB_PRE_BUILDING, "BuildingMap");
  if (!buildingMap) return;
  buildingMapBG = UIFW::UIHelps::GetTheChildNodeComponentScripts<Engine::SpriteRenderer>(*buildingMap, "BG");
  const auto hour = UIFW::UIHelps::ConvertTimeStampToDateTime(Player().Timestamp()).hour;
  buildingMap->Find("Night")->SetActive(hour < SysDefine::SCENE_TIME_MORNING ||
                                        hour >= SysDefine::SCENE_TIME_MIDNIGHT);
  auto& arena = buildingMap->Find("BuildingArena")->Add<Control::BuildingArenaController>();
  if (Player().isUnlockBulding) arena.StartArenaTween(buildingMapBG);
  const auto slots = buildingMap->Find("BuildingRoot");
  for (int i = 0; i < slots->ChildCount(); ++i)
    buildCompMap[i + 1] = slots->Child(i).Add<Control::BuildingComp>();
  for (const auto& [type, building] : Player().buildInfoMap) AddInfo(building);
  unlockBtn->GetNode().SetActive(!Player().isUnlockBulding);
  UpdateOneKeyBtn();
}

void BuildingUIForm::AddInfo(const Building& building) {
  HOTFIX(this, building);
  const auto comp = CompOf(*building);
  if (!comp) return;
  if (building->state == BuildingState::InWork && Player().Timestamp() >= building->completeTime)
    building->state = BuildingState::Finish;
  if (building->state == BuildingState::InWork) SetBuildingCard(*building);
  comp->SetPicture(building->staticData->pic);
  comp->SetLockPic(building->state == BuildingState::Lock);
  auto& info = buildingInfoList.Add();
  info.GetNode().SetWorldPosition(comp->GetUIPos());
  info.Load(building);
  info.clickCallback = [this, &info] { OnClickBuilding(info); };
}

Engine::Ref<Control::BuildingComp> BuildingUIForm::CompOf(const Model::BuildingData& building) const {
  HOTFIX_RETURN(Engine::Ref<Control::BuildingComp>, this, building);
  const auto* comp = buildCompMap.Find(building.staticData->type);
  return comp ? *comp : nullptr;
}

Engine::Ref<InfoBuilding> BuildingUIForm::InfoOf(const Building& building) const {
  HOTFIX_RETURN(Engine::Ref<InfoBuilding>, this, building);
  for (const auto& info : buildingInfoList.rows)
    if (info->data->staticData->type == building->staticData->type) return info;
  return nullptr;
}

void BuildingUIForm::SetBuildingCard(const Model::BuildingData& building) {
  HOTFIX(this, building);
  const auto comp = CompOf(building);
  if (!comp || !building.card) return;
  const auto figure = Control::WorldWindow::AddFigure(*world.root, building.card->staticData->prefab,
                                                      buildingMapBG->sortingOrder + 1);
  if (!figure) return;
  comp->SetCard(*figure);
  comp->PlayCardAnim(building.staticData->anim);
}

void BuildingUIForm::UpdateOneKeyBtn() {
  HOTFIX(this);
  const auto built = std::ranges::count_if(
      Player().buildInfoMap, [](const auto& entry) { return entry.second->state != BuildingState::Lock; });
  oneKeyBtn->GetNode().SetActive(built > 1);
}

bool BuildingUIForm::ShowProgress() {
  HOTFIX_RETURN(bool, this);
  for (const auto& info : buildingInfoList.rows) {
    auto& building = *info->data;
    if (building.state == BuildingState::InWork && Player().Timestamp() >= building.completeTime) {
      building.state = BuildingState::Finish;
      if (const auto comp = CompOf(building)) comp->DestoryCard();
    }
    info->UpdateUI();
  }
  return true;
}

void BuildingUIForm::OnClickBuilding(InfoBuilding& info) {
  HOTFIX(this, info);
  if (info.data->state == BuildingState::Finish) {
    Network::Requests::SendOnce(Network::C2S_CompleteProduction{Player().Pid, info.data->staticData->id});
    return;
  }
  Global::BlackBoard::Instance().currentBuildingData = info.data;
  OpenUIForm(info.data->state == BuildingState::Lock ? SysDefine::UI_PRE_BUILDING_UPGRADE_UIFORM
                                                     : SysDefine::UI_PRE_BUILDING_DETAIL_UIFORM);
}

}  // namespace View
