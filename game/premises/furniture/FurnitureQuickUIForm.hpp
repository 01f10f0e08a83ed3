#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Control {
class FurnitureComp;
}

namespace View {

/// A piece of furniture that was tapped in the restaurant.
class FurnitureQuickUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void OnMsgOpenUIForm();
  void OnMsgUpdateAIItem();
  void OnClickJump();

  Engine::Ref<Control::FurnitureComp> furnitureComp;
  Bound<InfoItem> infoItem;
  Bound<Engine::Label> nameText, descText, expValueText, comfortValueText;
  Bound<Engine::Button> jumpBtn{this, &FurnitureQuickUIForm::OnClickJump};
};

}  // namespace View
