#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"

#include "game/network/OneAtATime.hpp"
#include "game/social/family/InfoCouple.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"

namespace Engine {
class Toggle;
}

namespace View {

/// Where grown-up children look for somebody to marry: the player's own, and those whom others have offered.
/// Opened from another player's card, it offers a child to that player only.
class ChildMarriageUIForm : public UIFW::BaseUIForm {
 public:
  using ChildData = Model::ChildData;
  using Children = std::vector<std::shared_ptr<ChildData>>;

  void SendGetMarriageListRequest();

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void StartInit();
  void OnMsgGetMarriageListRequest(const std::string& message);
  /// A child of the lists; none when this version of the game doesn't know its kind.
  Engine::OrNone<std::shared_ptr<ChildData>> InitChildData(std::int32_t id, const std::string& name,
                                                           std::int32_t raiseId, std::int32_t qualityId,
                                                           std::int32_t adultResultId,
                                                           std::int32_t progressValue) const;
  template <class Entry>
  std::shared_ptr<ChildData> ChildOf(const Entry& entry) const;

  // The pages.
  void OnClickPage(bool isOn);
  void UpdateUI();
  void UpdateUnMarriedUI(bool isOn);
  void UpdateMarriedUI(bool isOn);
  void UpdateSingleUI(bool isOn);
  void UpdateRedDot();
  void ShowUnMarried(InfoChild& row, std::size_t place);
  void ShowMarried(InfoCouple& row, std::size_t place);
  void ShowSingle(InfoChild& row, std::size_t place);
  Engine::OrNone<std::shared_ptr<ChildData>> FindUnMarried(std::int32_t cid) const;

  // Offering a child, and taking it back.
  void OnClickMarry(const std::shared_ptr<ChildData>& child);
  void OnClickSetGlobal();
  void SendSetGlobalMarryRequest(std::int32_t targetPid);
  void OnMsgSetGlobalMarryRequest(const std::string& message);
  void SendCancelGlobalMarryRequest(const std::shared_ptr<ChildData>& child);
  void OnMsgCancelGlobalMarryRequest(const std::string& message);

  // Whom it may marry at once: ChildMarriageUIFormPartner.cpp.
  void ShowToMarryPanel();
  void HideToMarryPanel();
  void SendGetGlobalMarriageListRequest();
  void OnMsgGetGlobalMarriageListRequest(const std::string& message);
  void OnClickOffers(bool isOn);
  void UpdateToMarryPanel();
  const Children& ShownOffers() const;
  void ShowToMarry(InfoChild& row, std::size_t place);
  void OnClickMarryTarget(const std::shared_ptr<ChildData>& target);
  void SendMarryTargetRequest(const std::shared_ptr<ChildData>& target);
  void OnMsgMarryTargetRequest(const std::string& message);
  void OnMsgUpdateTotalScore();

  std::int32_t appointPid = 0;  // the player to whom children are offered; 0: to everybody
  Children unMarriedList, marriedList, singleList;
  Children globalMarryList, appointList;           // offered to everybody, and to this player
  std::shared_ptr<ChildData> currentToMarryChild;  // for whom somebody is chosen
  std::shared_ptr<ChildData> currentTarget;        // whom it asked last
  bool isInit = true;                              // it waits for the lists
  std::int32_t lastTotalScore = 0;                 // before the last wedding
  std::int32_t childSaleTime = 0, raiseProcLimit = 0, raiseProgAddAttrSpace = 0, childAtrAddPeriod = 0;
  Network::OneAtATime requests{this};

  Bound<Engine::Button> blackMask{this, &ChildMarriageUIForm::OnClickExit};
  Bound<Engine::Toggle> unMarriedToggle, marriedToggle, singleToggle;
  Bound<> unMarriedRedDot, unMarriedEmpty, marriedEmpty, singleEmpty;
  Bound<> childUnMarriedModule, unMarriedRoot, childMarriedModule, marriedRoot, childSingleModule, singleRoot;
  UIFW::LongList<InfoChild> unMarriedInfoList{childUnMarriedModule, unMarriedRoot};
  UIFW::LongList<InfoCouple> marriedInfoList{childMarriedModule, marriedRoot};
  UIFW::LongList<InfoChild> singleInfoList{childSingleModule, singleRoot};

  Bound<> toMarryPanel, toMarryEmpty, childToMarryModule, toMarryRoot;
  UIFW::LongList<InfoChild> toMarryInfoList{childToMarryModule, toMarryRoot};
  Bound<Engine::Toggle> globalToggle, friendToggle;
  Bound<Engine::Button> setGlobalBtn{this, &ChildMarriageUIForm::OnClickSetGlobal};
  Bound<Engine::Button> toMarryExitBtn{this, &ChildMarriageUIForm::HideToMarryPanel};
};

}  // namespace View
