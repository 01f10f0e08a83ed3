#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Label;
}  // namespace Engine
namespace Model {
struct IFunction;
}

namespace View {

/// Tells how to get a privilege, the board's `privilege`, and leads to the month cards.
class PrivilegeConfirmUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void OnClickConfirm();

  Bound<Engine::Button> cancelBtn{this, &PrivilegeConfirmUIForm::OnClickExit};
  Bound<Engine::Button> confirmBtn{this, &PrivilegeConfirmUIForm::OnClickConfirm};
  Bound<Engine::Label> descriptionText;
  Bound<> title, cover;
  std::shared_ptr<Model::IFunction> monthCardFunc;
  bool isJump = false;
};

}  // namespace View
