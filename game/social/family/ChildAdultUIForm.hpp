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

/// A child has grown up: first what became of it, then the particulars.
class ChildAdultUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void ShowChildAdultDescription(bool isOn);
  void OnClickContinue();
  void OnClickDescription();
  void OnClickConfirm();
  void OnClickGoMarry();

  std::shared_ptr<Model::ChildData> adultChild;

  Bound<Engine::Image> childImage;
  Bound<> childAdultDescriptionRoot, childAdultDetail;
  Bound<Engine::Label> childQualityNameText, childAdultDescriptionText, childNameText, childParentNameText;
  Bound<Engine::Label> childJobNameText, childAttributeNameText, childAttributeText;
  Bound<Engine::Button> confirmBtn{this, &ChildAdultUIForm::OnClickConfirm};
  Bound<Engine::Button> goMarryBtn{this, &ChildAdultUIForm::OnClickGoMarry};
  Bound<Engine::Button> continueBtn{this, &ChildAdultUIForm::OnClickContinue};
  Bound<Engine::Button> descriptionBtn{this, &ChildAdultUIForm::OnClickDescription};
};

}  // namespace View
