#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <utility>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/model/IdMap.hpp"
#include "game/premises/buildings/InfoBuilding.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Control {
class BuildingArenaController;
class BuildingComp;
}  // namespace Control
namespace Engine {
class SpriteRenderer;
}

namespace View {

/// The map of the quarter, where partners earn things in its buildings.
class BuildingUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  using Building = std::shared_ptr<Model::BuildingData>;

  // The map: BuildingUIForm.cpp.
  void UpdateUI();
  void AddInfo(const Building& building);
  void RemoveMap();
  void SetBuildingCard(const Model::BuildingData& building);
  Engine::Ref<Control::BuildingComp> CompOf(const Model::BuildingData& building) const;
  Engine::Ref<InfoBuilding> InfoOf(const Building& building) const;
  void UpdateOneKeyBtn();
  bool ShowProgress();
  void OnClickBuilding(InfoBuilding& info);

  // What the server says, and what the pop-ups have changed: BuildingUIFormReplies.cpp.
  void OnClickUnlock();
  void OnMsgUnlockBuilding(const std::string& message);
  void OnMsgCompleteProduction(const std::string& message);
  /// Gives idle partners work in all idle buildings, one after the other.
  void OnClickOneKey();
  void SendNext();
  void FinishOneKey();
  void OnMsgSetBuildingCard(const std::string& message);
  void OnMsgFinishSetBuilding(const UIFW::Payload& kv);
  void OnMsgUseItemBuilding(const UIFW::Payload& kv);
  void OnMsgFinishUpgradeBuilding(const UIFW::Payload& kv);

  Model::IdMap<Engine::Ref<Control::BuildingComp>> buildCompMap;  // by type
  Control::WorldWindow world;
  Engine::Ref<Engine::SpriteRenderer> buildingMapBG;
  UIFW::RowList<InfoBuilding> buildingInfoList{buildingModule, infoRoot};
  std::deque<std::pair<Building, std::int32_t>> oneKeySetBuildingQueue;  // with the partner for each

  Bound<> buildingModule, infoRoot;
  Bound<InfoItem> unlockCostInfo;
  Bound<Engine::Button> unlockBtn{this, &BuildingUIForm::OnClickUnlock};
  Bound<Engine::Button> oneKeyBtn{this, &BuildingUIForm::OnClickOneKey};
};

}  // namespace View
