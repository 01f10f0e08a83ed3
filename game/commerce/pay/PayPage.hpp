#pragma once
#include "game/commerce/items/InfoItem.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace View {

/// What the pages about purchases have in common: the player's diamonds, the way to the prices, and the way
/// back to the restaurant. Nothing is bought on them: purchases come as pushes of the server.
class PayPage : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void OnClickExit() override;
  void OnClickGoto();
  /// What changes with a purchase.
  virtual void UpdateUI();

 private:
  void GotoFunction(const char* constId);

  Bound<> page;
  Bound<InfoItem> titleDiamond{Optional};
  Bound<Engine::Button> exitBtn{this, &PayPage::OnClickExit, "ExitBtn?"};
  Bound<Engine::Button> gotoBtn{this, &PayPage::OnClickGoto, "GotoBtn?"};
};

}  // namespace View
