#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/items/AmountPicker.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/network/records/Player.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The bag: what the player owns, what partners can wear, and what can be made of something else. Its lists
/// come from the server each time. PopBackpackSysUIFormUse.cpp uses items, PopBackpackSysUIFormConvert.cpp
/// turns them into others.
class PopBackpackSysUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;
  void FinishUp() override;

 private:
  enum Tab : std::int32_t { Props, Equipment, Synthesis };

  // Lists.
  void SendMsgBackpackSys();
  void OnMsgBackpackSys(const std::string& message);
  void IniBackpackSys(std::int32_t tab);
  void OnClickProp(const std::shared_ptr<Model::IItem>& item, std::int64_t owned);
  void ShowEquipments();
  void LoadEquipment(InfoItem& cell, const Network::PB_Equipment& piece);
  std::int64_t OwnedNum(std::int32_t itemId) const;
  void OnClickExitBar();
  void OnClickProps();
  void OnClickEquipment();
  void OnClickSynthesis();

  // The panel of one item.
  void PropPanel(const std::shared_ptr<Model::IItem>& item, std::int64_t ownNum);
  void HidePropRecoveryAndUse();
  void EquipmentsPanel(const Network::PB_Equipment& piece);
  void ShowCounts();
  static std::string CountText(std::int64_t count, std::int64_t most);
  /// A word and its value, as all panels write them.
  static std::string Line(const std::string& word, const std::string& value);

  // Use.
  void PropUse();
  void CardSoreForm(const std::string& key);
  void ChooseCard();
  void ShowUseChoice(const std::string& effect);
  void ShowFoodUsesLeft();
  void AddCard(std::int32_t cardId, std::int32_t value, const std::string& word);
  void OnClickCard(std::int32_t cardId, std::int32_t value);
  void SendMsgPropUse(std::int32_t itemId, std::int32_t count, std::int32_t cardId);
  void UseCardItem();
  void SendMsgPropUseCard();
  void ConfirmCardItem();
  void HideCardConfirm();
  void SendMsgUseDrop();
  void OnMsgPropUse(const std::string& key, const std::string& message);
  void OnMsgPropUseCard(const std::string& message);
  void OnMsgPropUseDrop(const std::string& message);
  void TakeMonthCards(const std::string& monthCardMap);
  void UserEffectShow();
  void UseEffectConfirm();
  void HideUseChoice();
  void OnMsgTotalScore();
  std::int32_t FoodUsesLeft() const;
  static bool IsAnyShopShortOfStaff();

  // Recycling and making.
  void PropRecycle();
  void PropRecoveryCancel();
  void PropRecoveryConfirm();
  void SendMsgPropRecycling(std::int32_t itemId, std::int32_t count);
  void OnMsgPropRecycling(const std::string& message);
  void CombinePanel(const std::shared_ptr<Model::IItem>& item, std::int64_t ownNum);
  void HidePropSynthesis();
  void PropSynthesis();
  void SendMsgPropSynthesis(std::int32_t itemId, std::int32_t count);
  void OnMsgPropSynthesis(const std::string& message);

  std::shared_ptr<Network::S2C_BackpackSystem> backpackSystem;  // none until the server told
  std::int32_t _iniPropType = Props;
  std::vector<std::shared_ptr<Model::IItem>> _lisComblineItem;  // what can be made
  std::shared_ptr<Model::IItem> _selectPropItem, _combineItem;
  // A use on a partner whose effect is still to be shown.
  std::int32_t _lastUseCardId = 0, _lastCardFavors = 0, lastTotalScore = 0;
  bool isEffectDue = false;
  bool isUseAsked = false;  // the partners' values are awaited for it

  Bound<> propModule, equipmentModule, contents{"Empty_DetailContents"}, emptyPanel;
  UIFW::LongList<InfoItem> props{propModule, contents}, equipments{equipmentModule, contents};
  Bound<Engine::Button> exitBar{this, &PopBackpackSysUIForm::OnClickExitBar, "Exit_bg"};
  Bound<Engine::Button> propsBtn{this, &PopBackpackSysUIForm::OnClickProps, "Btn_PropBg"};
  Bound<Engine::Button> equipmentBtn{this, &PopBackpackSysUIForm::OnClickEquipment, "Btn_EquipmentBg"};
  Bound<Engine::Button> synthesisBtn{this, &PopBackpackSysUIForm::OnClickSynthesis, "Btn_SynthesisFBg"};

  Bound<> propPanel{"PropRecoveryAndUse"}, choicePropNum{"PropRecoveryAndUse/ChoicePropNumBg"};
  Bound<Engine::Label> propName{"PropRecoveryAndUse/Tex_PropName"}, propNum{"PropRecoveryAndUse/Tex_PropNum"},
      propDesc{"PropRecoveryAndUse/Tex_PropDesc"}, propTitle{"PropRecoveryAndUse/Tex_title"},
      propNumber{"PropRecoveryAndUse/Tex_PropNumber"};
  Bound<Engine::Image> propQuality{"PropRecoveryAndUse/PropIconQuality"},
      propIcon{"PropRecoveryAndUse/Img_PropIcon"};
  Bound<AmountPicker> propAmount{"PropRecoveryAndUse/Amount"};
  Bound<Engine::Button> exitBtn{this, &PopBackpackSysUIForm::HidePropRecoveryAndUse,
                                "PropRecoveryAndUse/ExitBtn"};
  Bound<Engine::Button> propBeside{this, &PopBackpackSysUIForm::HidePropRecoveryAndUse,
                                   "PropRecoveryAndUse/Beside"};
  Bound<Engine::Button> determineBtn{this, &PopBackpackSysUIForm::HidePropRecoveryAndUse, "Btn_determine"};
  Bound<Engine::Button> useBtn{this, &PopBackpackSysUIForm::PropUse, "Btn_use"};
  Bound<Engine::Button> recoveryBtn{this, &PopBackpackSysUIForm::PropRecycle, "Btn_recovery"};

  Bound<> recoveryConfirm;
  Bound<Engine::Label> recoveryTitle{"RecoveryConfirm/Tex_title"}, benefitNum{"Tex_benefitNum"},
      benefitTips{"Tex_benefitTips"};
  Bound<Engine::Image> benefitIcon{"Img_benefitIcon"};
  Bound<Engine::Button> recoveryCancelBtn{this, &PopBackpackSysUIForm::PropRecoveryCancel,
                                          "Btn_recoveryCancel"};
  Bound<Engine::Button> recoveryConfirmBtn{this, &PopBackpackSysUIForm::PropRecoveryConfirm,
                                           "Btn_recoveryConfirm"};

  Bound<> propSynthesis;
  Bound<Engine::Label> synthesisTitle{"PropSynthesis/Tex_title"}, targetName{"Tex_targetName"},
      haveTargetNum{"Tex_HaveTargetNum"}, stuffNum{"Tex_strffNum"},
      combineNumber{"PropSynthesis/Tex_PropNumber"};
  Bound<Engine::Image> targetQuality, targetIcon{"Img_targetIcon"}, stuffQuality, stuffIcon{"Img_stuffIcon"};
  Bound<AmountPicker> combineAmount{"PropSynthesis/Amount"};
  Bound<Engine::Button> synthesisExitBtn{this, &PopBackpackSysUIForm::HidePropSynthesis};
  Bound<Engine::Button> synthesisBeside{this, &PopBackpackSysUIForm::HidePropSynthesis,
                                        "PropSynthesis/Beside"};
  Bound<Engine::Button> makeBtn{this, &PopBackpackSysUIForm::PropSynthesis, "Btn_synthesis"};

  Bound<> propUseChoice, cardUseModule, cardRoot{"Empty_CardChoice"};
  Bound<Engine::Label> choiceTitle{"PropUseChoice/Tex_title"}, choiceName{"PropUseChoice/Tex_PropName"},
      useNum{"Tex_useNum"}, attributeEffect{"Tex_attributeEffect"}, foodUseCountText;
  Bound<Engine::Image> choiceQuality{"PropUseChoice/PropIconQuality"},
      choiceIcon{"PropUseChoice/Img_PropIcon"};
  Bound<Engine::Button> choiceExitBtn{this, &PopBackpackSysUIForm::HideUseChoice};
  UIFW::RowList<> cards{cardUseModule, cardRoot};

  Bound<> usePropCardConfirmPanel;
  Bound<Engine::Button> cancelBtn{this, &PopBackpackSysUIForm::HideCardConfirm,
                                  "UsePropCardConfirmPanel/CancelBtn"};
  Bound<Engine::Button> confirmBtn{this, &PopBackpackSysUIForm::ConfirmCardItem,
                                   "UsePropCardConfirmPanel/ConfirmBtn"};
};

}  // namespace View
