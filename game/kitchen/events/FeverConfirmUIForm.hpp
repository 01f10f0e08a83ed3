#pragma once
#include <memory>

#include "engine/animation/Tween.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Model {
struct IMisc_conf;
}

namespace View {

/// Asks whether the rush is to begin, and how often it still may today.
class FeverConfirmUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  void UpdateUI();
  void OnMsgFeverCount();
  void OnClickConfirm();

  bool isToldAgain = false;  // what the last rush earned
  std::shared_ptr<Model::IMisc_conf> feverCountMaxMisc;
  Engine::Tween effect;
  Bound<> root, effectRoot, rainbow{"rainbow"}, leftCloud, rightCloud;
  Bound<Engine::Label> feverCountText;
  Bound<Engine::Button> blackBlock{this, &FeverConfirmUIForm::OnClickExit};
  Bound<Engine::Button> exitBtn{this, &FeverConfirmUIForm::OnClickExit};
  Bound<Engine::Button> confirmBtn{this, &FeverConfirmUIForm::OnClickConfirm};
};

}  // namespace View
