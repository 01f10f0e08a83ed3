#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IChild;
}

namespace View {

/// What is known about a kind of child.
class ChildDetailUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickGoDate();

  std::shared_ptr<Model::IChild> child;

  Bound<Engine::Image> childImage;
  Bound<Engine::Label> childRaceNameText, childDescriptionText, childConditionText;
  Bound<Engine::Label> childAttribute, childAttributeText;
  Bound<Engine::Button> goDateBtn{this, &ChildDetailUIForm::OnClickGoDate};
};

}  // namespace View
