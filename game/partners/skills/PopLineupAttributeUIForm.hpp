#pragma once
#include <string>

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// What all partners are worth together in duels.
class PopLineupAttributeUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  void OnMsgLineupAttributes(const std::string& message);

  Bound<Engine::Label> fightPower, warrior, king, wisdom;
  Bound<Engine::Image> warriorIcon, kingIcon, wisdomIcon;
  Bound<> attributeModule, attributeRoot;
  UIFW::RowList<> attributes{attributeModule, attributeRoot};
  Bound<Engine::Button> confirmBtn{this, &PopLineupAttributeUIForm::OnClickExit};
};

}  // namespace View
