#pragma once
#include <cstdint>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/reflect/OrNone.hpp"
#include "engine/reflect/Property.hpp"

#include "game/partners/equipment/InfoEquip.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"

namespace Engine {
class Toggle;
}

namespace View {

/// What a partner wears, what he could wear instead, and what can be given away.
class EquipUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  using Piece = std::shared_ptr<Model::EquipData>;

  /// None when the partner wears nothing.
  Engine::Property<Engine::OrNone<Piece>> currentEquip() const;
  void HidePanels();
  /// The piece that is worn; without one, those that could be.
  void ShowBase();
  void UpdateDetail();
  void ShowReplace();
  void UpdateReplace();
  void ShowRecycle();
  /// For recycling.
  void Choose(std::int32_t eid, bool on);
  void AutoSelect(bool on);
  void ShowPiece(const Piece& piece);
  void OpenRecycleConfirm(std::vector<Piece> pieces);
  bool IsChanging() const;

  // Taps.
  void OnClickPutOn(std::int32_t eid);
  void OnClickPutOff();
  void OnClickPutOffConfirm();
  void OnClickPutOffCancel();
  void OnClickRaise();
  void OnClickRecycle();
  void OnClickRecycleConfirm();
  void OnClickRecycleExit();
  void OnClickReplaceExit();

  // What comes in.
  void OnMsgPutOn(const std::string& message);
  void OnMsgPutOff(const std::string& message);
  void OnWearerChanged(std::vector<std::int32_t> cards);
  void OnMsgEquipRecycle(UIFW::Payload recycled);
  void OnMsgGetAllEquip();
  void OnMsgRaised();
  void OnMsgUpdateTotalScore();
  void OnMsgGetCardScore();

  std::int32_t currentCard = 0;
  std::int32_t lastTotalScore = 0;
  std::vector<std::int32_t> changedCards;  // whose new attributes are awaited
  std::vector<Piece> spare;                // what could be recycled
  std::set<std::int32_t> chosen;           // of it, by eid

  Bound<> detailPanel, replacePanel, recyclePanel, putOffPanel;

  Bound<InfoEquip> detailEquip;
  Bound<> raiseRedDot;
  Bound<Engine::Button> detailExitBtn{this, &EquipUIForm::OnClickExit};
  Bound<Engine::Button> detailMask{this, &EquipUIForm::OnClickExit};
  Bound<Engine::Button> putOffBtn{this, &EquipUIForm::OnClickPutOff};
  Bound<Engine::Button> raiseBtn{this, &EquipUIForm::OnClickRaise};
  Bound<Engine::Button> replaceBtn{this, &EquipUIForm::ShowReplace};
  Bound<Engine::Button> recycleBtn{this, &EquipUIForm::OnClickRecycle};

  Bound<InfoEquip> replaceEquip;
  Bound<> replaceEquipModule, replaceRoot, replaceEmpty;
  Bound<Engine::Button> replaceExitBtn{this, &EquipUIForm::OnClickReplaceExit};
  Bound<Engine::Button> replaceMask{this, &EquipUIForm::OnClickReplaceExit};
  Bound<Engine::Button> replaceRecycleBtn{this, &EquipUIForm::ShowRecycle};
  UIFW::LongList<InfoEquip> replaceRows{replaceEquipModule, replaceRoot};

  Bound<> recycleEquipModule, recycleRoot, recycleEmpty;
  Bound<Engine::Toggle> autoSelectToggle;
  Bound<Engine::Button> recycleExitBtn{this, &EquipUIForm::OnClickRecycleExit};
  Bound<Engine::Button> recycleMask{this, &EquipUIForm::OnClickRecycleExit};
  Bound<Engine::Button> recycleConfirmBtn{this, &EquipUIForm::OnClickRecycleConfirm};
  UIFW::LongList<InfoEquip> recycleRows{recycleEquipModule, recycleRoot};

  Bound<Engine::Button> putOffCancelBtn{this, &EquipUIForm::OnClickPutOffCancel};
  Bound<Engine::Button> putOffConfirmBtn{this, &EquipUIForm::OnClickPutOffConfirm};
};

}  // namespace View
