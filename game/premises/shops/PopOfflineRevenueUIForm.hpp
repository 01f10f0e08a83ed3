#pragma once
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine

namespace View {

/// What the restaurants earned while the player was away.
class PopOfflineRevenueUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnClickConfirm();
  void OnClickTips();
  void OnMsgGetOfflineRevenue(const std::string& message);

  Bound<Engine::Label> tex_OfflineTime, tex_gold, tex_tips{"Tips_bg/Tex_tips"};
  Bound<> maxText, tips_bg;
  Bound<Engine::Button> btn_Confirm{this, &PopOfflineRevenueUIForm::OnClickConfirm};
  Bound<Engine::Button> btn_tiops{this, &PopOfflineRevenueUIForm::OnClickTips};
};

}  // namespace View
