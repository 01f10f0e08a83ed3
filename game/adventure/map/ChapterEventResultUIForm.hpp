#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

class InfoItem;

/// What came of the player's choice on the way upriver, the board's `choiceEventData`.
class ChapterEventResultUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  Bound<Engine::Label> titleText, description;
  Bound<Engine::Image> card;
  Bound<InfoItem> rewardInfo;
  Bound<Engine::Button> confirmBtn{this, &ChapterEventResultUIForm::OnClickExit};
};

}  // namespace View
