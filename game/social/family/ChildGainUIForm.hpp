#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ChildData;
}

namespace View {

/// Somebody new has followed a partner home.
class ChildGainUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  /// However it is closed, the next child may be waiting to be shown.
  void OnClickExit() override;

 private:
  void UpdateUI();
  void OnClickGoRaise();

  std::shared_ptr<Model::ChildData> childData;

  Bound<Engine::Label> childQualityText, childParentText, childParentNameText;
  Bound<Engine::Image> childImage;
  Bound<Engine::Button> goRaiseBtn{this, &ChildGainUIForm::OnClickGoRaise};
  Bound<Engine::Button> confirmBtn{this, &ChildGainUIForm::OnClickExit};
};

}  // namespace View
