#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <string>

#include "engine/animation/Tween.hpp"
#include "engine/core/Random.hpp"

#include "game/model/IdMap.hpp"
#include "game/social/family/InfoChild.hpp"
#include "game/social/family/InfoChildRaise.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/ObjectPool.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class InputField;
class Slider;
class Toggle;
}  // namespace Engine
namespace Model {
struct IChild;
struct IFunction;
struct IItem;
struct IRole_grow;
struct IShop;
}  // namespace Model

namespace View {

/// The hearth at which the player's children are named and fed until they have grown up. Each place there has
/// its own energy, which the server gives back with time.
class ChildRaiseUIForm : public UIFW::BaseUIForm {
 public:
  using ChildData = Model::ChildData;

  void AskForChildren();
  void SendGetChildrenRequest();
  void SendGetMarriageListRequest();
  void SendChildRaiseRequest(std::int32_t count);

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void OnClickExit() override;

 private:
  // The places and who is chosen.
  void CreateSlots();
  void UpdateUI();
  void UpdateTopUI();
  void UpdateRedDot();
  void UpdateChildUI();
  void UpdateUIChildRaiseProgress();
  void UpdateUIChildAttribute();
  void ShowPicture(const std::string& mood = {});
  void SelectSlot(std::int32_t slot);
  void OnMsgGetChildrenRequest(const std::string& message);

  // Energy.
  bool IsFullOfEnergy(std::int32_t slot) const;
  void SetEnergyData(const std::string& energyStr);
  void UpdateEnergyUI();
  bool CheckRefreshEnergy() const;
  void OnMsgGetEnergy();
  bool EnergyTick();
  void OnClickAddEnergyBtn();

  // Raising.
  std::int32_t RaiseCount() const;
  void OnClickRaise();
  void OnMsgChildRaiseRequest(const std::string& message);

  // Coming of age, and what flies about: ChildRaiseUIFormGrown.cpp.
  void GrowUp(const std::shared_ptr<ChildData>& child);
  void CreateChildAdultEffect(InfoChild& origin, const std::shared_ptr<ChildData>& child);
  void StartChildAdultEffect();
  void OnMsgGoMarry();
  void OnClickMarry();
  void OnClickHandBook();
  void OnMsgGetMarriageListRequest(const std::string& message);
  void StartRaiseRewardEffect();
  void OnMsgUpdateTotalScore();

  // Naming, what makes raising quicker, and explanations: ChildRaiseUIFormPanels.cpp.
  void OnClickSetName();
  void ShowSetNamePanel();
  void ChoiceRaise(std::int32_t plan);
  void OnClickRandomName();
  std::string RandomChildName(const Model::IChild& child);
  void OnClickRaiseConfirm();
  void OnClickExitSetName();
  void OnMsgSetNameRequest(const std::string& message);
  void UpdatePrivilegeUI();
  void RestoreOption(Engine::Toggle& toggle, const std::shared_ptr<Model::IFunction>& function,
                     const char* key);
  void ChooseOption(Engine::Toggle& toggle, const std::shared_ptr<Model::IFunction>& function,
                    const char* key, bool isOn);
  void OnClickOneKeyRaise(bool isOn);
  void OnClickRaiseFast(bool isOn);
  void OnClickCatAttribution();
  void OnMsgGetChildAttributionTotal(const std::string& message);
  void ShowChildAttributionTotal(std::int32_t attribution, std::int32_t score);
  void OnClickExitAttributionPanel();
  void WriteDescription();
  void OnClickRaiseDescription();
  void OnClickExitDescription();

  static constexpr const char* CHILD_RAISE_ONE_KEY = "ChildRaiseOneKey";
  static constexpr const char* CHILD_RAISE_FAST_KEY = "ChildRaiseFastKey";

  Model::IdMap<std::int32_t> adoptUnlockMap;              // the level that opens each place
  Model::IdMap<std::shared_ptr<ChildData>> childDataMap;  // by place
  std::shared_ptr<ChildData> currentChildData;            // none while an empty place is chosen
  std::int32_t currentAdoptIndex = 1;
  std::int32_t childRaiseProgressMax = 0, childRaiseAdultMax = 0;
  std::int32_t raiseProgAddAttrSpace = 0, childAtrAddPeriod = 0;
  std::int32_t energyRecoverTime = 0, energyHeardAt = 0;
  std::int32_t lastTotalScore = 0;  // before the last meal
  bool isInit = false;              // it waits for the list of children
  std::shared_ptr<Model::IItem> energyPill, cardExpItem;
  std::shared_ptr<Model::IShop> energyPillShopItem;
  std::shared_ptr<Model::IRole_grow> roleGrow;
  std::shared_ptr<Model::IFunction> oneKeyRaiseFunc, raiseFastFunc;
  std::deque<Engine::Tween> childAdultEffectQueue;  // of those whose pop-up is still open
  UIFW::ObjectPool raiseRewardEffectPool;
  Engine::Tween fedMood;
  Engine::Random random;

  Bound<> childModule, childRoot, raiseModule, raiseRoot, raiseRewardEffectModule;
  UIFW::RowList<InfoChild> childInfos{childModule, childRoot};  // row i is place i + 1
  UIFW::RowList<InfoChildRaise> raiseInfos{raiseModule, raiseRoot};
  Bound<Engine::Label> topGoldText, topCardExpText;
  Bound<> nobody, childPanelRoot, childRaiseProgressRoot, raiseRedDot, marryRedDot;
  Bound<Engine::Label> childQualityNameText, childNameText, childAttributeNameText, childAttributeText;
  Bound<Engine::Label> childRaiseProgressValueText, childRaiseProgressValueMaxText;
  Bound<Engine::Label> raiseCostValueText, energyText;
  Bound<Engine::Slider> childRaiseProgressSlider;
  Bound<Engine::Image> childImage, raiseCostIcon;
  Bound<> raiseButton;
  Bound<Engine::Button> setNameButton{this, &ChildRaiseUIForm::OnClickSetName};
  Bound<Engine::Button> marryButton{this, &ChildRaiseUIForm::OnClickMarry};
  Bound<Engine::Button> handBookBtn{this, &ChildRaiseUIForm::OnClickHandBook};
  Bound<Engine::Button> exitButton{this, &ChildRaiseUIForm::OnClickExit};
  Bound<Engine::Button> addEnergyBtn{this, &ChildRaiseUIForm::OnClickAddEnergyBtn};
  Bound<Engine::Toggle> oneKeyEnergyToggle, raiseFastToggle;

  Bound<> setNamePanel;
  Bound<Engine::InputField> inputChildName;
  Bound<Engine::Button> randomNameBtn{this, &ChildRaiseUIForm::OnClickRandomName};
  Bound<Engine::Button> raiseConfirmBtn{this, &ChildRaiseUIForm::OnClickRaiseConfirm,
                                        "SetNamePanel/ConfirmBtn"};
  Bound<Engine::Button> exitSetNameBtn{this, &ChildRaiseUIForm::OnClickExitSetName, "SetNamePanel/ExitBtn"};

  Bound<> attributionPanel, childRaiseDescriptionPanel;
  Bound<Engine::Label> attributionText, scoreText;
  Bound<Engine::Label> childRaiseDescriptionContent{"ChildRaiseDescriptionPanel/Content"};
  Bound<Engine::Button> catAttributionBtn{this, &ChildRaiseUIForm::OnClickCatAttribution};
  Bound<Engine::Button> exitAttributionBtn{this, &ChildRaiseUIForm::OnClickExitAttributionPanel,
                                           "AttributionPanel/ExitBtn"};
  Bound<Engine::Button> confirmAttributionBtn{this, &ChildRaiseUIForm::OnClickExitAttributionPanel,
                                              "AttributionPanel/ConfirmBtn"};
  Bound<Engine::Button> childRaiseDescriptionBtn{this, &ChildRaiseUIForm::OnClickRaiseDescription};
  Bound<Engine::Button> exitDescriptionBtn{this, &ChildRaiseUIForm::OnClickExitDescription,
                                           "ChildRaiseDescriptionPanel/ExitBtn"};
};

}  // namespace View
