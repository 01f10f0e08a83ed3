#pragma once
#include <memory>

#include "game/partners/equipment/InfoEquip.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// One piece of equipment. Opened from the bag, it can be given away here.
class EquipDetailUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickRecycle();

  std::shared_ptr<Model::EquipData> equipData;
  Bound<InfoEquip> infoEquip;
  Bound<Engine::Button> recycleBtn{this, &EquipDetailUIForm::OnClickRecycle};
};

}  // namespace View
